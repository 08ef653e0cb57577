/*
 * Runs TCP links on asio without blocking, one step for each turn of the event loop's polling. An
 * attempt goes from a look-up to a race between the addresses found and then to an open link,
 * which is flushed and read from then on. What goes wrong is kept in the link's error until the
 * polling closes the link and announces it. Links enter themselves in a common list, by which
 * answerIsDue() and quiet() judge the whole process.
 */
#include "engine/tcp/systemSockets.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "engine/tcp/AddressRace.h"

#include <algorithm>
#include <future>
#include <thread>

namespace {

using asio::ip::tcp;
using Addresses = AddressRace::Addresses;

constexpr Millis attemptLimit = 10'000;
constexpr Millis quickAnswer = 250;         // a later one may as well wait for the next frame
constexpr Millis nextAnswer = 30;           // after the last one
constexpr std::size_t readLimit = 1u << 20; // in one turn, so that a flood cannot hold the loop

Addresses resolve(const std::string& host, std::uint16_t port) {
    asio::io_context context;
    asio::error_code error;
    Addresses found;
    for (const auto& entry : tcp::resolver(context).resolve(host, {}, tcp::resolver::flags(), error))
        found.emplace_back(entry.endpoint().address(), port);
    return found;
}

// A look-up cannot be interrupted, so it gets a thread that nobody has to wait for.
std::future<Addresses> lookUp(const std::string& host, int port) {
    // The thread owns the promise and copies of the rest, so the link may be gone before the
    // answer comes.
    std::promise<Addresses> promise;
    std::future<Addresses> result = promise.get_future();
    asio::error_code notNumeric;
    const asio::ip::address address = asio::ip::make_address(host, notNumeric);
    const auto shortPort = static_cast<std::uint16_t>(port);
    // Answered at once, without a thread: a numeric address, and an empty host or a port out of
    // range with an empty list. Port 70000 becomes 4464 in 16 bits and so differs.
    if (host.empty() || port != shortPort)
        promise.set_value({});
    else if (!notNumeric)
        promise.set_value({{address, shortPort}});
    else
        std::thread([=, promise = std::move(promise)]() mutable {
            promise.set_value(resolve(host, shortPort));
        }).detach();
    return result;
}

using Context = std::unique_ptr<asio::io_context>;

// Everything that belongs to one link or attempt, so that destroying it is all that closing takes.
struct Link {
    explicit Link(Context ownContext = std::make_unique<asio::io_context>())
        : context(std::move(ownContext)), socket(*context) {
        all().push_back(this);
    }
    ~Link() { std::erase(all(), this); }

    static std::vector<const Link*>& all() {
        static auto& links = forever(new std::vector<const Link*>);
        return links;
    }

    void advanceAttempt();
    void open();
    void flush();
    Bytes read();

    // Declared before the socket and the race, which use it, so that it is destroyed after them.
    const Context context;
    tcp::socket socket;
    bool isOpen = false;
    asio::error_code error; // once set, the link is over

    std::future<Addresses> lookup;
    std::optional<AddressRace> race;
    // Counted from the making of the link, so the look-up and the race share the limit.
    const Millis deadline = EventLoop::getInstance().now() + attemptLimit;

    Bytes unsent;
    tcp::endpoint here, there;
    std::size_t bytesWritten = 0, bytesRead = 0;
    std::optional<Millis> answerDueUntil; // never on an accepted link, whose other end asks
};

void Link::advanceAttempt() {
    // A context that has run out of work stays stopped, and poll() would do nothing without this.
    context->restart();
    context->poll();
    // Comes first, so an attempt that wins too late still fails.
    if (EventLoop::getInstance().now() >= deadline) {
        error = asio::error::timed_out;
    } else if (!race) {
        if (lookup.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
            return;
        const Addresses found = lookup.get();
        if (found.empty())
            error = asio::error::host_not_found;
        else
            race.emplace(*context, found);
    } else if (tcp::socket* winner = race->winner()) {
        socket = std::move(*winner);
        race.reset();
        open();
    } else {
        error = race->failure();
    }
}

void Link::open() {
    asio::error_code ignored;
    // Small writes go out at once instead of being gathered. Only the switch to non-blocking
    // decides whether the link opens, as a blocking read would hold up the loop.
    socket.set_option(tcp::no_delay(true), ignored);
    here = socket.local_endpoint(ignored);
    there = socket.remote_endpoint(ignored);
    socket.non_blocking(true, error);
    isOpen = !error;
}

void Link::flush() {
    if (unsent.empty() || error)
        return;
    // The system may take a part: of 100 bytes with 60 taken, 40 stay queued. A full buffer is no
    // failure, so would_block is cleared below.
    const std::size_t taken = socket.write_some(asio::buffer(unsent), error);
    unsent.erase(unsent.begin(), unsent.begin() + static_cast<std::ptrdiff_t>(taken));
    if (error == asio::error::would_block)
        error.clear();
}

// Also after a failed write: what the peer said before it left still counts.
Bytes Link::read() {
    Bytes bytes;
    std::array<std::uint8_t, 16384> chunk;
    asio::error_code result;
    // The limit is checked before each chunk, so a turn can exceed it by up to 16383 bytes. What
    // was read before an error is still returned.
    while (!result && bytes.size() < readLimit) {
        const std::size_t count = socket.read_some(asio::buffer(chunk), result);
        bytes.insert(bytes.end(), chunk.data(), chunk.data() + count);
    }
    if (result && result != asio::error::would_block)
        error = result;
    bytesRead += bytes.size();
    if (answerDueUntil && !bytes.empty())
        answerDueUntil = EventLoop::getInstance().now() + nextAnswer;
    return bytes;
}

class SystemSocket : public TcpSocket {
public:
    explicit SystemSocket(std::unique_ptr<Link> accepted = {}) : link(std::move(accepted)) {}

    void connect(std::string_view host, int port) override {
        link = std::make_unique<Link>();
        link->lookup = lookUp(std::string(host), port);
        link->answerDueUntil = EventLoop::getInstance().now() + quickAnswer;
    }

    bool connecting() const override { return link && !link->isOpen; }
    bool connected() const override { return link && link->isOpen; }

    void write(ByteView bytes) override {
        if (!connected())
            return;
        link->unsent.insert(link->unsent.end(), bytes.begin(), bytes.end());
        link->bytesWritten += bytes.size();
        if (link->answerDueUntil)
            link->answerDueUntil = EventLoop::getInstance().now() + quickAnswer;
        // Tried without waiting for the poll; a failure stays in the link's error until the next
        // poll announces it.
        link->flush();
    }

    void close() override { link.reset(); }

private:
    void init() override {
        EventLoop::getInstance().polling.add({this, [this] { EventLoop::getInstance().runEvent([this] { poll(); }); }});
    }

    void poll() {
        if (connecting())
            pollAttempt();
        else if (connected())
            pollLink();
    }

    void pollAttempt() {
        link->advanceAttempt();
        if (link->error)
            end();
        else if (link->isOpen)
            established.send();
    }

    // A handler may close the link or make another, so the end is announced in a turn without data.
    void pollLink() {
        link->flush();
        // Data goes before the end: an error met in the same turn stays in the link for a turn
        // that reads nothing.
        if (const Bytes bytes = link->read(); !bytes.empty())
            received.send(bytes);
        else if (link->error)
            end();
    }

    void end() {
        // Copied, because close() destroys the link. Closing comes before the signals, so a
        // handler finds the socket closed and may connect again at once.
        const asio::error_code error = link->error;
        close();
        if (error == asio::error::eof)
            closedByPeer.send();
        else if (error == asio::error::access_denied || error == asio::error::no_permission)
            failed.send(TcpError::NotPermitted);
        else
            failed.send(TcpError::Other);
    }

    std::unique_ptr<Link> link;
};

} // namespace

namespace systemSockets {

Ref<TcpSocket> create() {
    return make<SystemSocket>();
}

bool answerIsDue() {
    const Millis now = EventLoop::getInstance().now();
    return std::ranges::any_of(Link::all(), [now](const Link* link) { return link->answerDueUntil > now; });
}

// Each open end must find its counterpart, with the addresses swapped, that has read as much as
// this end has written. With 50 bytes written and 30 read it is false, as it is during an attempt;
// without links it is true.
bool quiet() {
    const auto isHeard = [](const Link* link) {
        return link->isOpen && !link->error && std::ranges::any_of(Link::all(), [link](const Link* other) {
                   return other->here == link->there && other->there == link->here &&
                          other->bytesRead == link->bytesWritten;
               });
    };
    return std::ranges::all_of(Link::all(), isHeard);
}

struct Listener::Acceptor {
    explicit Acceptor(int port) {
        // setRefusing() binds the same port again, which links lately closed could otherwise
        // prevent.
        socket.set_option(tcp::acceptor::reuse_address(true));
        socket.bind({asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(port)});
        socket.non_blocking(true);
    }

    asio::io_context context;
    tcp::acceptor socket{context, tcp::v4()};
    Context nextContext = std::make_unique<asio::io_context>(); // of the next link: it can't move to another later
    bool listening = false;
};

// The port is read from the bound socket, so 0 turns into the number that the system chose.
Listener::Listener(int port)
    : acceptor(std::make_unique<Acceptor>(port)), port_(acceptor->socket.local_endpoint().port()) {
    setRefusing(false);
    EventLoop::getInstance().polling.add({this, &Listener::poll});
}

Listener::~Listener() = default;

void Listener::setRefusing(bool refusing) {
    if (refusing) {
        // The old socket must let go of the port before another can bind it. The new one doesn't
        // listen, so links are refused.
        acceptor->socket.close();
        acceptor = std::make_unique<Acceptor>(port_);
    } else {
        acceptor->socket.listen();
        acceptor->listening = true;
    }
}

void Listener::poll() {
    // Looked up anew in each round, as a handler may call setRefusing() and so replace the
    // acceptor.
    while (acceptor->listening) {
        asio::error_code error;
        tcp::socket socket = acceptor->socket.accept(*acceptor->nextContext, error);
        if (error)
            return;
        // The socket was accepted on this context, so the link must own it; the next link gets a
        // fresh one.
        auto link = std::make_unique<Link>(std::exchange(acceptor->nextContext, std::make_unique<asio::io_context>()));
        link->socket = std::move(socket);
        link->open();
        accepted.send(make<SystemSocket>(std::move(link)));
    }
}

} // namespace systemSockets

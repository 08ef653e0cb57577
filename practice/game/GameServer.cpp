/*
 * Accepts clients and gives each link its own reader, outbox and session, while all sessions share
 * one world. Received bytes become requests, which are noted first and then pass the script, the
 * silence and the intercept before the session serves them. Answers go through the link's outbox.
 * The poll on the event loop keeps the sessions up to date, writes out what is due and removes the
 * links whose sockets have closed.
 */
#include "practice/game/GameServer.h"

#include "engine/loop/EventLoop.h"
#include "net/wire/FrameReader.h"
#include "practice/dataFiles.h"
#include "practice/game/Outbox.h"
#include "practice/game/Rule.h"
#include "practice/game/Script.h"
#include "practice/game/servingTime.h"

#include <algorithm>
#include <chrono>
#include <thread>

namespace {

constexpr int keepAlive = 106;

} // namespace

// The order of the members matters: the outbox is built on the socket, and the session on the
// outbox.
struct GameServer::Link {
    Link(World& world, Ref<TcpSocket> accepted)
        : socket(std::move(accepted)), outbox(*socket), session(world, outbox) {}

    // A link that is about to close no longer counts, even while its socket is still connected.
    bool inUse() const { return socket->connected() && !outbox.isClosing(); }

    Ref<TcpSocket> socket;
    FrameReader reader;
    Outbox outbox;
    Session session;
    std::vector<Request> owed; // the keep-alives of a silence, which is a long pause to the client
};

GameServer::GameServer(int port) : listener(port) {
    listener.accepted.add({this, &GameServer::onAccepted});
    EventLoop::getInstance().polling.add({this, &GameServer::poll});
}

GameServer::~GameServer() = default;

void GameServer::settle() {
    using namespace std::chrono;
    // Real time, not the loop's clock, so that the limit also works while a test holds that clock
    // still.
    const auto limit = steady_clock::now() + 1min;
    for (EventLoop::getInstance().turn(); busy(); EventLoop::getInstance().turn()) {
        if (steady_clock::now() > limit)
            throw std::runtime_error("the links do not come to rest");
        std::this_thread::yield();
    }
}

Session& GameServer::session() {
    return newestLink().session;
}

std::size_t GameServer::linkCount() const {
    return std::ranges::count_if(links, &Link::inUse);
}

std::vector<int> GameServer::traffic() const {
    std::vector<int> numbers;
    for (const Request& request : requests)
        numbers.push_back(request.cmd);
    return numbers;
}

std::vector<int> GameServer::commands() const {
    std::vector<int> numbers = traffic();
    std::erase(numbers, keepAlive);
    return numbers;
}

const Request& GameServer::last(int cmd) const {
    const auto found = std::ranges::find(requests.rbegin(), requests.rend(), cmd, &Request::cmd);
    if (found == requests.rend())
        throw std::out_of_range("the client has not sent " + std::to_string(cmd));
    return *found;
}

void GameServer::replaceAnswer(int cmd, std::string_view repliesJson) {
    world.answers.set(std::to_string(cmd), dataFiles::parse(repliesJson));
}

void GameServer::setDelay(Millis value) {
    delay = value;
    // Links that come later get the same delay in onAccepted.
    for (const auto& link : links)
        link->outbox.setDelay(delay);
}

void GameServer::drop() {
    for (const auto& link : links)
        link->outbox.close();
}

void GameServer::dropInSilence() {
    // The listeners on the socket refer to the link, which dies at the end of this loop, so they
    // are cleared first. Keeping the socket in deadLinks leaves it open, and the client notices
    // nothing.
    for (const auto& link : std::exchange(links, {})) {
        link->socket->received.clear();
        deadLinks.push_back(link->socket);
    }
}

void GameServer::sendBytes(ByteView bytes) {
    newestLink().outbox.write(bytes);
}

// Goes past the outbox, and so also past its splits and withholding.
void GameServer::sendAhead(ByteView bytes) {
    newestLink().socket->write(bytes);
}

std::vector<Bytes> GameServer::withhold(const std::function<void()>& work) {
    return newestLink().outbox.withhold(work);
}

void GameServer::splitNext(std::vector<std::size_t> offsets) {
    newestLink().outbox.splitNext(std::move(offsets));
}

void GameServer::play(std::string_view text) {
    // Stored before it runs, because onReceived looks for the script in this member while the
    // script is at work.
    script = std::make_unique<Script>(*this, text);
    script->run();
}

void GameServer::onAccepted(const Ref<TcpSocket>& socket) {
    // Each link is allocated on its own, so the reference in the listener below stays valid when
    // the vector grows.
    Link& link = *links.emplace_back(std::make_unique<Link>(world, socket));
    link.outbox.setDelay(delay);
    socket->received.add({this, [this, &link](ByteView bytes) { onReceived(link, bytes); }});
}

void GameServer::onReceived(Link& link, ByteView bytes) {
    const servingTime::Span serving;
    link.reader.append(bytes);
    // One delivery may hold several frames or only part of one; the reader keeps the rest for the
    // next.
    while (const std::optional<Packet> packet = link.reader.next()) {
        const ByteView body = packet->body.bytes();
        const Request request{packet->cmd, {body.begin(), body.end()}};
        requests.push_back(request);
        // The work refers to locals of this iteration, so it has to run before runEvent returns.
        EventLoop::getInstance().runEvent([&] {
            // The script is asked first, even in silence, so it can wait for requests that nobody
            // answers.
            const bool scripted = script && script->take(request.cmd);
            if (silent && request.cmd == keepAlive)
                link.owed.push_back(request);
            if (scripted || silent || !link.inUse())
                return;
            // The signal only reports the command; the request still goes on to the intercept and
            // the session.
            if (Rule::of(request.cmd).empty() && !world.answers.find(std::to_string(request.cmd)))
                unknownCommand.send(request.cmd);
            if (!intercept || !intercept(link.session, request))
                link.session.serve(request);
        });
    }
    if (link.reader.broken())
        link.socket->close();
}

void GameServer::poll() {
    const servingTime::Span serving;
    for (const auto& link : links) {
        if (link->inUse() && !silent) {
            link->session.keepUpWithTheDay();
            OnTurn::run(link->session);
            // Served once the silence is over. They were noted on arrival, so they are not added
            // to the requests again.
            for (const Request& request : std::exchange(link->owed, {}))
                link->session.serve(request);
        }
        // Outside the condition, since a closing or silent link must still write what waits, and
        // the close itself happens in this call.
        link->outbox.poll();
    }
    // Links are removed only after the loop, which would otherwise lose its place.
    std::erase_if(links, [](const auto& link) { return !link->socket->connected(); });
    std::erase_if(deadLinks, [](const auto& socket) { return !socket->connected(); });
}

bool GameServer::busy() const {
    return !systemSockets::quiet() || std::ranges::any_of(links, [](const auto& link) { return link->outbox.busy(); });
}

// Searches from the back and skips links that are closing, so after a reconnection the new link is
// found even if the old one lingers.
GameServer::Link& GameServer::newestLink() {
    const auto found = std::ranges::find_if(links.rbegin(), links.rend(), &Link::inUse);
    if (found == links.rend())
        throw std::runtime_error("no client is connected");
    return **found;
}

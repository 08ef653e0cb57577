/*
 * Runs one TCP link to the server and carries commands over it in both directions. Received bytes
 * go into the FrameReader and come out as packets, and dispatch decodes each body once for all
 * listeners of its command. Outgoing records are checked against CommandMap before they are framed
 * and written. A broken stream, a socket error and a close by the server all go through fail,
 * which closes the link before it announces the error.
 */
#include "net/CustomSingleSocket.h"

#include "core/log/Log.h"
#include "core/log/SLOG.h"
#include "engine/loop/EventLoop.h"
#include "engine/system/console.h"
#include "engine/tcp/TcpSocket.h"
#include "net/CommandMap.h"
#include "net/wire/FrameReader.h"

#include <algorithm>
#include <random>

namespace {

using std::to_string;

// Bounds what a compressed body may grow to: 4 * 1024 * 1024 is 4,194,304 bytes.
constexpr std::size_t inflatedBodyLimit = 4 * 1024 * 1024;
// Added to the body for the logged length, so a body of 10 bytes is logged as 14.
constexpr std::size_t frameHeadSize = 4;

// Too frequent to be logged.
constexpr int quietSends[] = {12001, 12008};
// Both quiet lists are searched by halves and must stay in ascending order.
constexpr int quietArrivals[] = {12001, 12008, 12011, 12081, 13016};

void logTraffic(const std::string& line) {
    SLOG::DEBUG(line);
    console::write(line);
}

// A bare value may stand in for a command's record; another record is a slip.
void requireSentType(const CommandMap& map, int cmd, const ValueType& given) {
    // Commands without a known sent type pass unchecked.
    const ValueType* known = map.sentType(cmd);
    if (known && given.kind == FieldKind::Record && *known != given)
        throw std::logic_error("command " + to_string(cmd) + " takes " + known->record().name + ", not " +
                               given.record().name);
}

} // namespace

struct CustomSingleSocket::State {
    using Listeners = std::vector<std::shared_ptr<const CommandHandler>>;

    // Without those whose owners are gone.
    Listeners& listenersOf(int cmd) {
        // A std::map keeps references to its values valid while other keys are inserted, so
        // dispatch can hold this list while handlers add listeners for other commands.
        Listeners& found = listeners[cmd];
        std::erase_if(found, [](const auto& handler) { return !*handler; });
        return found;
    }

    std::map<int, Listeners> listeners;
    FrameReader reader;
};

int CustomSingleSocket::token = 0;

CustomSingleSocket::CustomSingleSocket(int socketSN)
    : socketSN(socketSN), state(std::make_unique<State>()), commandMap(&CommandMap::getInstance()) {
    // Between 0 and 999,999. It is shared by all sockets, so the log shows the number drawn by the
    // newest one.
    token = static_cast<int>(std::random_device()() % 1'000'000);
}

CustomSingleSocket::~CustomSingleSocket() = default;

void CustomSingleSocket::start(std::string_view ip, int port) {
    // Ends the earlier link and empties the reader, so half a frame from the old stream can't run
    // into the new one.
    close();
    socket = TcpSocket::create();
    socket->established.add({this, &CustomSingleSocket::onEstablished});
    socket->received.add({this, &CustomSingleSocket::onReceived});
    socket->closedByPeer.add({this, &CustomSingleSocket::onClosedByServer});
    socket->failed.add({this, [this](TcpError error) {
                            fail(error == TcpError::NotPermitted ? SocketError::NotPermitted : SocketError::LinkFailed);
                        }});
    socket->connect(ip, port);
}

void CustomSingleSocket::close() {
    resetData();
    // The member is null before the old socket closes, so whatever runs during the close already
    // finds no link.
    if (socket)
        std::exchange(socket, nullptr)->close();
}

void CustomSingleSocket::resetData() {
    state->reader.reset();
}

bool CustomSingleSocket::connecting() const {
    return socket && socket->connecting();
}

bool CustomSingleSocket::connected() const {
    return socket && socket->connected();
}

void CustomSingleSocket::sendMessage(int cmd, const Message& value) {
    // Checked ahead of the connection, so a wrong record throws even while offline.
    if (value)
        requireSentType(*commandMap, cmd, value.view().type());
    // Nothing is queued: without a link the message is dropped and the error announced. Unlike
    // fail, this leaves a socket that is still connecting alone.
    if (!connected()) {
        Log::Add("还未建立连接");
        return announce(SOCKET_ERROR, SocketError{SocketError::NotConnected});
    }
    if (!std::ranges::binary_search(quietSends, cmd))
        logTraffic("<--Send: " + to_string(cmd) + "-->|SocketSN:" + to_string(socketSN) + "|Token:" + to_string(token));
    socket->write(frameOf(cmd, value));
}

void CustomSingleSocket::addCmdListener(int cmd, const CommandHandler& handler) {
    // A handler of the wrong type throws here, when it is added, and not at the first packet.
    // Where no record is known, any handler is accepted.
    if (const ValueType* type = commandMap->receivedType(cmd))
        handler.require(cmd, *type);
    // Duplicates are kept: a handler added twice is called twice.
    state->listenersOf(cmd).push_back(std::make_shared<CommandHandler>(handler));
}

void CustomSingleSocket::removeCmdListener(int cmd, const CommandHandler& handler) {
    // Takes out every equal entry, however often it was added.
    std::erase_if(state->listenersOf(cmd), [&](const auto& added) { return *added == handler; });
}

void CustomSingleSocket::onEstablished() {
    console::write("SOCKET " + to_string(socketSN) + "连接成功！");
    announce(CONNECT);
}

// A handler that closes the link or starts another empties the reader, which ends the cutting.
void CustomSingleSocket::onReceived(ByteView bytes) {
    state->reader.append(bytes);
    announce(SOCKET_DATA);
    // One chunk may bring several packets or only part of one; an unfinished frame waits in the
    // reader for the next bytes.
    while (std::optional<Packet> packet = state->reader.next()) {
        if (!std::ranges::binary_search(quietArrivals, packet->cmd))
            logTraffic("<--Receive: " + to_string(packet->cmd) + "-->总长度:" +
                       to_string(packet->body.bytes().size() + frameHeadSize) + "|socketSN:" + to_string(socketSN));
        // Sent before dispatch and outside the try, so an arrival is noticed even if nobody
        // listens to the command or its body can't be decoded. AwaitedAnswer relies on this
        // signal.
        arrived.send(packet->cmd);
        // A body that fails to inflate or decode costs only its own packet; the loop goes on with
        // the next.
        try {
            dispatch(*packet);
        } catch (const std::exception& error) {
            SLOG::ERROR("command " + to_string(packet->cmd) + " dropped: " + error.what());
        }
    }
    if (state->reader.broken()) {
        SLOG::ERROR("the stream from the server is broken");
        fail(SocketError::LinkFailed);
    }
}

void CustomSingleSocket::onClosedByServer() {
    console::write("socket" + to_string(socketSN) + "已关闭:close");
    fail(SocketError::ClosedByServer);
}

void CustomSingleSocket::fail(SocketError::Code code) {
    if (code == SocketError::NotPermitted)
        Log::Add("socket 安全沙箱错误");
    // Closed before the announcement, so a listener may call start at once without its new link
    // being closed here afterwards.
    close();
    announce(SOCKET_ERROR, SocketError{code});
}

void CustomSingleSocket::announce(std::string_view event, Payload data) {
    EventLoop::getInstance().runEvent([&] { dispatchEventWith(event, std::move(data)); });
}

void CustomSingleSocket::dispatch(Packet& packet) {
    if (CommandMap::isNeedUnCompress(packet.cmd))
        packet.body.uncompress(inflatedBodyLimit);
    const State::Listeners& listeners = state->listenersOf(packet.cmd);
    if (listeners.empty())
        return;

    // Placed after the check for listeners, so a command that nobody hears is never decoded.
    const Message record = decode(packet);
    // Walks a copy, because a handler may add or remove listeners. Each one is looked up again in
    // the live list: one removed earlier in the round is skipped, and one added meanwhile waits
    // for the next packet. The lookup compares pointers, so a handler removed and added again
    // counts as new.
    for (const auto& handler : State::Listeners(listeners)) {
        if (!*handler || std::ranges::find(listeners, handler) == listeners.end())
            continue;
        EventLoop::getInstance().runEvent([&] { (*handler)(packet.cmd, record); });
        // Announced once per listener called, so three listeners make three announcements for one
        // packet.
        announce(SOCKET_PAGE_REACH, packet.cmd);
    }
}

Message CustomSingleSocket::decode(Packet& packet) const {
    if (!commandMap->receivedType(packet.cmd)) {
        Log::Add("没有配置协议(" + to_string(packet.cmd) + ")对应的类");
        return {};
    }
    // An empty body brings no record: a handler that takes a pointer gets null, and one that takes
    // a reference makes CommandHandler throw.
    if (packet.body.bytesAvailable() == 0)
        return {};
    Message record = commandMap->decode(packet.cmd, packet.body);
    // Surplus bytes are only reported. If a body of 12 bytes has a record that reads 8, the log
    // names 4 and the record is still delivered.
    if (const std::size_t left = packet.body.bytesAvailable(); left > 0) {
        console::write("[WARNING] 消息数据多余（" + to_string(packet.cmd) + ":" + to_string(left) + "字节）");
        SLOG::ERROR("the body of command " + to_string(packet.cmd) + " is longer than its record");
    }
    return record;
}

/*
 * Serves canned answers over plain non-blocking sockets, a little in each turn of the event loop,
 * so client and server can share one thread. A connection first gathers its request until it is
 * whole, then gets its own copy of the answer and sends it piece by piece. What happens after the
 * last byte is decided by `Then`: the connection closes, stays open in silence or goes on sending.
 */
#include "support/RawHttpServer.h"

#include "engine/loop/EventLoop.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

bool isWhole(const std::string& request) {
    constexpr std::string_view lengthField = "Content-Length: ", endOfHead = "\r\n\r\n";
    const auto head = request.find(endOfHead), field = request.find(lengthField);
    if (head == request.npos)
        return false;
    // Without the field, `find` gives npos, which is not below `head`, and the body counts as
    // empty. With the head's end at 60 and a length of 5, the request is whole at 60 + 4 + 5 = 69
    // bytes.
    const std::size_t body = field < head ? std::stoul(request.substr(field + lengthField.size())) : 0;
    return request.size() >= head + endOfHead.size() + body;
}

std::string pathOf(const std::string& request) {
    // "GET /a/b?x=1 HTTP/1.1" gives "/a/b", so the answers are found whatever the query says.
    const auto start = request.find(' ') + 1;
    return request.substr(start, request.find_first_of(" ?", start) - start);
}

} // namespace

RawHttpServer::RawHttpServer() : listener(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0)) {
    // The port is left at zero, so the system picks a free one, and `getsockname` tells below
    // which it was.
    sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    auto* generic = reinterpret_cast<sockaddr*>(&address);
    socklen_t size = sizeof address;
    if (bind(listener, generic, size) != 0 || listen(listener, SOMAXCONN) != 0 ||
        getsockname(listener, generic, &size) != 0)
        throw std::runtime_error("no port to listen on");
    port = ntohs(address.sin_port);
    EventLoop::getInstance().polling.add({this, &RawHttpServer::poll});
}

RawHttpServer::~RawHttpServer() {
    for (const Connection& connection : connections)
        close(connection.socket);
    close(listener);
}

std::string RawHttpServer::url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(port) + path;
}

void RawHttpServer::serve(const std::string& path, const std::string& body) {
    const std::string length = std::to_string(body.size());
    serveRaw(path, "HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: " + length + "\r\n\r\n" + body);
}

void RawHttpServer::serveRaw(const std::string& path, std::string bytes, Then then) {
    answers[path] = {std::move(bytes), then};
}

void RawHttpServer::poll() {
    for (int accepted; (accepted = accept4(listener, nullptr, nullptr, SOCK_NONBLOCK)) >= 0;)
        connections.push_back({accepted});
    std::erase_if(connections, [this](Connection& connection) {
        // A request that becomes whole here begins to be answered in the same turn.
        if (!connection.answering)
            receive(connection);
        if (!connection.answering || send(connection))
            return false;
        close(connection.socket);
        return true;
    });
}

void RawHttpServer::receive(Connection& connection) {
    char piece[4096];
    // Reads until nothing more is waiting. An unfinished request stays in the connection for the
    // next turn.
    for (ssize_t count; (count = recv(connection.socket, piece, sizeof piece, 0)) > 0;)
        connection.request.append(piece, count);
    if (!isWhole(connection.request))
        return;
    requests.push_back(connection.request);
    const auto known = answers.find(pathOf(connection.request));
    const Answer notFound{"HTTP/1.1 404 Not Found\r\nConnection: close\r\nContent-Length: 4\r\n\r\ngone"};
    // A copy, because `send` eats up the bytes, and the same path may be asked for again.
    connection.answer = known == answers.end() ? notFound : known->second;
    connection.answering = true;
}

bool RawHttpServer::send(Connection& connection) {
    auto& [bytes, then] = connection.answer;
    // The flood is filled up whenever it runs out, so it ends only when sending fails.
    if (bytes.empty() && then == Then::Flood)
        bytes.assign(256 * 1024, 'x');
    if (bytes.empty())
        return then == Then::Stall;
    // MSG_NOSIGNAL turns a write to a closed connection into an error, where SIGPIPE would end the
    // process. EAGAIN only means that the buffer is full, and the rest is tried in a later turn.
    const ssize_t count = ::send(connection.socket, bytes.data(), bytes.size(), MSG_NOSIGNAL);
    if (count < 0)
        return errno == EAGAIN;
    bytes.erase(0, count);
    return true;
}

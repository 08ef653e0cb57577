/*
 * Runs a small HTTP server on its own threads and answers from fixed texts, a store folder and the
 * payment code. Requests pass through `serve`, which notes them, applies the faults set for their
 * path and then picks the reply by method. One mutex guards the notes, the faults and the store
 * folder, and a condition variable holds stalled requests until a change lets them go. The
 * constructor returns once the server is running, and the destructor frees stalled requests before
 * it stops and joins.
 */
#include "practice/web/WebServices.h"

#include "boot/channel/PracticeOperatorSdk.h"
#include "engine/files/files.h"
#include "practice/OrderBook.h"
#include "practice/web/paymentService.h"
#include "recharge/overseas/PayRequest.h"

#include <httplib.h>

#include <fstream>

namespace {

constexpr const char* loopback = "127.0.0.1";

struct Reply {
    int status = 200;
    std::string body;
    const char* type = "application/octet-stream";
};

// What tests may set for one path. `failure` and `cut` are used up by one request; `stalled` and
// `replacement` stay until `restore`.
struct Switches {
    std::optional<int> failure;
    bool cut = false;
    bool stalled = false;
    std::optional<Reply> replacement;
};

// Gives 404 when no folder is set, when the name fails the path check or when there is no such
// file. The file is read anew for each request, so a changed one shows at once; an empty one gives
// 200 with no body.
Reply storeFile(const std::string& folder, const std::string& name) {
    const std::string path = folder + "/" + name;
    if (folder.empty() || !files::isSafeRelativePath(name) || !files::isFile(path))
        return {404};
    std::ostringstream content;
    content << std::ifstream(path, std::ios::binary).rdbuf();
    return {200, std::move(content).str()};
}

// The library's own options would let two servers share a port.
void reuseAddressOnly(socket_t socket) {
    const int on = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, reinterpret_cast<const char*>(&on), sizeof on);
}

// The size is read before the body moves into the lambda, which must own it because the library
// calls it after `serve` has returned. A body of 1001 bytes is announced in full, 500 are written,
// and the false result ends the connection.
void sendHalf(std::string body, httplib::Response& response) {
    const std::size_t size = body.size();
    response.set_content_provider(size, "application/octet-stream",
                                  [body = std::move(body)](std::size_t, std::size_t, httplib::DataSink& sink) {
                                      sink.write(body.data(), body.size() / 2);
                                      return false;
                                  });
}

} // namespace

struct WebServices::Server {
    void serve(const httplib::Request& request, httplib::Response& response);
    Reply usualReply(const std::string& path) const;
    Reply replyToPost(const WebRequestSeen& request) const;

    // Wakes all waiting requests, since they share one condition variable; those whose own path is
    // still stalled go back to sleep.
    template <class Change>
    void change(Change&& apply) {
        const std::lock_guard lock(mutex);
        apply();
        changed.notify_all();
    }

    httplib::Server http;
    std::thread listening;
    std::string origin;
    std::string serverList;

    std::mutex mutex; // over the rest
    std::condition_variable changed;
    std::string storeFolder;
    std::vector<WebRequestSeen> seen;
    std::map<std::string, Switches> switches;
    bool ending = false;
};

// The request is noted before it may wait, so `requests` shows a stalled one too. The wait gives
// up the mutex, which is what lets `restore` and the destructor get in.
void WebServices::Server::serve(const httplib::Request& request, httplib::Response& response) {
    std::unique_lock lock(mutex);
    const WebRequestSeen asked{request.path, {request.params.begin(), request.params.end()}};
    seen.push_back(asked);
    // This reference outlives the wait: a map's entries don't move when others are added, and none
    // is erased.
    Switches& set = switches[request.path];
    changed.wait(lock, [&] { return !set.stalled || ending; });

    // A failure goes first and leaves the other switches alone, so a cut set at the same time
    // strikes the next request.
    if (set.failure) {
        response.status = *std::exchange(set.failure, std::nullopt);
        return;
    }
    Reply reply = set.replacement            ? *set.replacement
                  : request.method == "POST" ? replyToPost(asked)
                                             : usualReply(request.path);
    response.status = reply.status;
    if (std::exchange(set.cut, false))
        sendHalf(std::move(reply.body), response);
    else
        response.set_content(reply.body, reply.type);
}

Reply WebServices::Server::usualReply(const std::string& path) const {
    if (path == pointerPath)
        return {200, origin + storePath};
    if (path == versionPath)
        return {200, "1"};
    if (path == serverListPath)
        return {200, serverList};
    if (path == stepLogPath)
        return {200, "ok"};
    if (path == PayRequest::BILLING_PATH)
        return {200, paymentService::billingGroups()};
    if (path == paymentService::receiptPath)
        return {200, paymentService::receiptPage(), "text/html"};
    // What follows the prefix names the file: `/store/a/b.png` asks for `a/b.png`.
    if (path.starts_with(storePath))
        return storeFile(storeFolder, path.substr(std::strlen(storePath)));
    return {404};
}

Reply WebServices::Server::replyToPost(const WebRequestSeen& request) const {
    if (request.path == PayRequest::PATH)
        return {200, paymentService::payOnTheWeb(request.query, origin)};
    // An order that the book won't mark gives 409, while a request without an `order` field falls
    // through to 404.
    if (const auto order = request.query.find("order");
        request.path == PracticeOperatorSdk::paymentPath && order != request.query.end())
        return OrderBook::getInstance().markPaid(order->second) ? Reply{200, "ok"} : Reply{409};
    return {404};
}

WebServices::WebServices(std::string storeFolder, std::string serverListJson, int port)
    : server(std::make_unique<Server>()) {
    server->storeFolder = std::move(storeFolder);
    server->serverList = std::move(serverListJson);
    // Loads the prices here, before any server thread can ask for them.
    paymentService::readPrices();

    httplib::Server& http = server->http;
    http.set_socket_options(reuseAddressOnly);
    http.set_keep_alive_max_count(1); // an idle link would hold up the end
    http.set_tcp_nodelay(true);
    const httplib::Server::Handler serve = [this](const auto& request, auto& response) {
        server->serve(request, response);
    };
    http.Get(".*", serve).Post(".*", serve);

    if (port == 0)
        port = http.bind_to_any_port(loopback);
    else if (!http.bind_to_port(loopback, port))
        port = -1;
    // Thrown before the thread starts, so there is nothing to stop or join.
    if (port < 0)
        throw std::runtime_error("the web services' port is not free");
    // With port 0 this holds the port that the system chose. It is set before the thread starts
    // and doesn't change afterwards, so `address` reads it without the lock.
    server->origin = "http://" + std::string(loopback) + ":" + std::to_string(port);
    server->listening = std::thread([&http] { http.listen_after_bind(); });

    // Until it runs, the server would miss being stopped.
    while (!http.is_running())
        std::this_thread::yield();
}

WebServices::~WebServices() {
    // Must come before the stop: a stalled handler would otherwise wait for good, and the join
    // with it.
    server->change([this] { server->ending = true; });
    server->http.stop();
    server->listening.join();
}

std::string WebServices::address(std::string_view path) const {
    return server->origin + std::string(path);
}

void WebServices::setStoreFolder(std::string folder) {
    server->change([&] { server->storeFolder = std::move(folder); });
}

std::vector<WebRequestSeen> WebServices::requests(std::string_view pathStart) const {
    const std::lock_guard lock(server->mutex);
    std::vector<WebRequestSeen> found;
    for (const WebRequestSeen& request : server->seen)
        if (request.path.starts_with(pathStart))
            found.push_back(request);
    return found;
}

// Setting it again before a request arrives replaces the status; it doesn't add a second failure.
void WebServices::failOnce(const std::string& path, int status) {
    server->change([&] { server->switches[path].failure = status; });
}

void WebServices::cutOnce(const std::string& path) {
    server->change([&] { server->switches[path].cut = true; });
}

void WebServices::stall(const std::string& path) {
    server->change([&] { server->switches[path].stalled = true; });
}

void WebServices::replace(const std::string& path, std::string body, int status) {
    server->change([&] { server->switches[path].replacement = Reply{status, std::move(body)}; });
}

// Empties the entry in place rather than erasing it, because a stalled request still holds a
// reference to it.
void WebServices::restore(const std::string& path) {
    server->change([&] { server->switches[path] = {}; });
}

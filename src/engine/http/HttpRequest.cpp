/*
 * Holds at most one transfer and passes its progress and its end on to the request's own handlers.
 * Both `get` and `post` lead to `start`, which cancels what is still running.
 */
#include "engine/http/HttpRequest.h"

#include "engine/http/HttpTransfer.h"

HttpLimits HttpRequest::usualLimits;

HttpRequest::HttpRequest() = default;

HttpRequest::~HttpRequest() {
    cancel();
}

void HttpRequest::getAndForget(std::string_view url) {
    // Its own completion holds the request, until the transfer ends and lets go of that.
    const auto request = std::make_shared<HttpRequest>();
    request->limits.size = 64 * 1024;
    request->get(url, {nullptr, [request] {}});
}

bool HttpRequest::anyRunning() {
    return HttpTransfer::anyRunning();
}

void HttpRequest::get(std::string_view url, Completion done) {
    start(url, std::nullopt, std::move(done));
}

void HttpRequest::post(std::string_view url, std::string_view form, Completion done) {
    start(url, form, std::move(done));
}

void HttpRequest::cancel() {
    // The member is emptied before `stop` runs, so the request already counts as idle, while the
    // local pointer keeps the transfer alive until `stop` returns.
    if (const auto cancelled = std::exchange(transfer, nullptr))
        cancelled->stop();
}

void HttpRequest::start(std::string_view url, std::optional<std::string_view> form, Completion done) {
    cancel();
    transfer = make<HttpTransfer>(url, form, limits);
    transfer->progressed = {nullptr, [this](const HttpProgress& state) { progress.send(state); }};
    transfer->ended = {nullptr, [this, done = std::move(done)](HttpReply& reply) {
                           // Comes before `done`, or it would cancel a request that `done` starts.
                           // Nothing follows `done`, since the request may be gone by then.
                           cancel();
                           done(reply);
                       }};
}

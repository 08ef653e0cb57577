// One HTTP or HTTPS request at a time, driven by the event loop; it is cancelled when its holder lets go of it.
// The answer always comes in a later turn. Certificates are checked and redirections followed.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Signal.h"
#include "engine/loop/Clock.h"

#include <optional>
#include <string>

struct HttpReply {
    // False also for a status other than 2xx, a body shorter than announced and a limit that was passed.
    bool ok() const { return error.empty(); }
    std::string text() const { return std::string(asText(body)); }

    std::string error;
    int status = 0; // 0 when the server never answered
    Bytes body;     // empty after a failure
};

struct HttpProgress {
    std::size_t loaded = 0;
    std::optional<std::size_t> total; // as announced; no content encoding is asked for, so it is the file's size
};

struct HttpLimits {
    Millis silence = 20'000; // without a byte, in real time whatever the loop's clock says
    std::size_t size = 128 * 1024 * 1024;
};

class HttpRequest {
public:
    using Completion = Handler<HttpReply&>; // may take the body, start the next request or destroy this one

    static HttpLimits usualLimits; // what new requests start with

    // For a report whose answer nobody reads.
    static void getAndForget(std::string_view url);

    static bool anyRunning();

    HttpRequest();
    ~HttpRequest();

    // Both cancel the request that is under way. Values in the address go through `url::encode`.
    void get(std::string_view url, Completion done);
    void post(std::string_view url, std::string_view form, Completion done);

    void cancel(); // no handler is called after this
    bool running() const { return transfer != nullptr; }

    HttpLimits limits = usualLimits;
    Signal<const HttpProgress&> progress; // at most once a turn, and at least once before a body is handed over

private:
    void start(std::string_view url, std::optional<std::string_view> form, Completion done);

    std::shared_ptr<class HttpTransfer> transfer;
};

/*
 * Runs HTTP exchanges on the event loop through one libcurl multi handle that they share. In each
 * turn the pool lets the library work, during which `onHeader` and `onBody` store what arrives,
 * and notes the result of finished transfers in `outcome`. After that, each transfer's `poll`
 * reports progress and, once there is an outcome, builds the reply and calls `ended`. The handle
 * lives until `stop`, and a null handle marks a stopped transfer.
 */
#include "engine/http/HttpTransfer.h"

#include "engine/base/singleton.h"
#include "engine/http/url.h"
#include "engine/loop/EventLoop.h"

#include <curl/curl.h>

#include <chrono>
#include <cstdlib>

namespace {

constexpr long mostRedirections = 5;
constexpr long receiveBufferSize = 256 * 1024; // the loop may turn only once a frame

// Counts the transfers from their construction until `stop`, whether or not they ever reached the
// pool.
int runningTransfers = 0;

Millis realTime() {
    using namespace std::chrono;
    return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
}

bool isSuccess(int status) {
    return status >= 200 && status < 300;
}

// Those that the system names, and always this machine, which no proxy could reach.
std::string hostsWithoutProxy() {
    const char* lowerCase = std::getenv("no_proxy");
    const char* named = lowerCase ? lowerCase : std::getenv("NO_PROXY");
    const std::string hosts = named ? named : "";
    return hosts == "*" ? hosts : "localhost,127.0.0.1,::1," + hosts;
}

} // namespace

// Moves all transfers on, before each of them looks at its state, and keeps connections open between them.
class HttpTransfer::Pool : public Owner {
public:
    static Pool& getInstance() {
        static auto& instance = forever(new Pool);
        return instance;
    }

    CURLM* multi;

private:
    Pool() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
        constexpr int beforeTheTransfers = 1;
        // The order number puts this before the polls of the transfers, which therefore see an
        // outcome in the same turn.
        EventLoop::getInstance().polling.add({this, &Pool::poll}, beforeTheTransfers);
    }

    void poll() {
        int count = 0;
        curl_multi_perform(multi, &count);
        // Results are only noted here. A handler called inside this loop could remove handles
        // while the messages are still being read.
        while (const CURLMsg* message = curl_multi_info_read(multi, &count)) {
            HttpTransfer* transfer = nullptr;
            // Gives back the pointer that the constructor stored with CURLOPT_PRIVATE.
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
            if (message->msg == CURLMSG_DONE)
                transfer->outcome = message->data.result;
        }
    }
};

HttpTransfer::HttpTransfer(std::string_view url, std::optional<std::string_view> form, HttpLimits limits)
    : pool(Pool::getInstance()), handle(curl_easy_init()), limits(limits), lastByteTime(realTime()) {
    if (!handle)
        throw std::bad_alloc();
    ++runningTransfers;
    // An outcome set this early keeps `init` from handing the transfer to the pool. The failure is
    // then reported by `poll` like any other, not from within the constructor.
    if (!url::isWebAddress(url))
        outcome = CURLE_UNSUPPORTED_PROTOCOL;

    // The library copies the texts it is given, so the temporary strings here and below may end
    // with their statements.
    curl_easy_setopt(handle, CURLOPT_URL, url::printable(url).c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, mostRedirections);
    curl_easy_setopt(handle, CURLOPT_FAILONERROR, 1L);
    // Stops a body whose announced length is too great. One that comes without a length is stopped
    // by `onBody`.
    curl_easy_setopt(handle, CURLOPT_MAXFILESIZE_LARGE, static_cast<curl_off_t>(limits.size));
    curl_easy_setopt(handle, CURLOPT_BUFFERSIZE, receiveBufferSize);
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L); // else a cancel would wait for a name look-up to end
    curl_easy_setopt(handle, CURLOPT_NOPROXY, hostsWithoutProxy().c_str());
    curl_easy_setopt(handle, CURLOPT_SSL_OPTIONS, long{CURLSSLOPT_REVOKE_BEST_EFFORT}); // else Windows insists on lists
    if (form) {
        // The size has to be set before the copy is made. Otherwise the library would measure the
        // form up to its first zero byte.
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(form->size()));
        curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, std::string(*form).c_str());
    }

    // The library keeps this address for its callbacks, so the object has to stay where it is
    // until `stop`.
    curl_easy_setopt(handle, CURLOPT_PRIVATE, this);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, this);
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, &HttpTransfer::onHeader);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &HttpTransfer::onBody);
}

HttpTransfer::~HttpTransfer() {
    stop();
}

bool HttpTransfer::anyRunning() {
    return runningTransfers > 0;
}

void HttpTransfer::init() {
    // Makes a failed start an outcome too, so that it reaches `ended` through `poll`.
    if (!outcome && curl_multi_add_handle(pool.multi, handle) != CURLM_OK)
        outcome = CURLE_FAILED_INIT;
    EventLoop::getInstance().polling.add({this, &HttpTransfer::poll});
}

// May be called again, as the destructor does: the null handle ends the second call, so the count
// falls once per transfer. The handle leaves the pool before it is freed, as the library demands.
void HttpTransfer::stop() {
    dropHandlers();
    if (!handle)
        return;
    --runningTransfers;
    curl_multi_remove_handle(pool.multi, handle);
    curl_easy_cleanup(std::exchange(handle, nullptr));
}

std::size_t HttpTransfer::onHeader(char*, std::size_t, std::size_t count, void* self) {
    // Headers count as signs of life, so a server that sends them slowly does not run into the
    // silence limit.
    static_cast<HttpTransfer*>(self)->lastByteTime = realTime();
    return count;
}

std::size_t HttpTransfer::onBody(char* data, std::size_t, std::size_t count, void* self) noexcept {
    auto& transfer = *static_cast<HttpTransfer*>(self);
    transfer.lastByteTime = realTime();
    // The body never outgrows the limit, so the subtraction cannot wrap around, as a sum might.
    // With a limit of 100 and 90 bytes stored, 10 more are taken and 11 are refused.
    if (count > transfer.limits.size - transfer.body.size())
        return CURL_WRITEFUNC_ERROR;
    transfer.body.insert(transfer.body.end(), data, data + count);
    return count;
}

// Each handler is an event of its own, so that its error does not cost the other listeners of the loop their turn.
void HttpTransfer::poll() {
    EventLoop& loop = EventLoop::getInstance();
    // An outcome that is already there wins, so a finished transfer does not turn into a timeout.
    if (!outcome && realTime() - lastByteTime > limits.silence)
        outcome = CURLE_OPERATION_TIMEDOUT;
    loop.runEvent([this] { reportProgress(); });
    // The progress handler may have cancelled the request. The handle is null then, and there is
    // nobody left to tell.
    if (!handle || !outcome)
        return;

    HttpReply reply{.error = failure(), .status = status()};
    if (reply.ok())
        reply.body = std::move(body);
    loop.runEvent([&] { ended(reply); });
}

void HttpTransfer::reportProgress() {
    // The bodies of redirections and error pages are not reported as progress.
    if (body.size() == reportedSize || !isSuccess(status()))
        return;
    reportedSize = body.size();
    // Stays below 0 if the server announced no length, and the total is then left empty.
    curl_off_t announced = -1;
    curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &announced);
    progressed({reportedSize, announced < 0 ? std::nullopt : std::optional<std::size_t>(announced)});
}

std::string HttpTransfer::failure() const {
    switch (const auto code = static_cast<CURLcode>(*outcome)) {
    case CURLE_OK:
    // The library reports an error only from status 400 on, so others are checked here as well: a
    // 304 that ends with CURLE_OK gives "status 304".
    case CURLE_HTTP_RETURNED_ERROR: return isSuccess(status()) ? "" : "status " + std::to_string(status());
    // A write error comes from the refusal in `onBody`, so it is told as what it means: the body
    // is too large.
    case CURLE_WRITE_ERROR: return curl_easy_strerror(CURLE_FILESIZE_EXCEEDED);
    default: return curl_easy_strerror(code);
    }
}

int HttpTransfer::status() const {
    long code = 0;
    curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &code);
    return static_cast<int>(code);
}

// One exchange with a server through libcurl, from its making until `stop`. Made and held by an `HttpRequest`.
// It looks at its state once a turn, so that no handler ever runs inside the library.
#pragma once

#include "engine/http/HttpRequest.h"

class HttpTransfer : public Owner {
public:
    HttpTransfer(std::string_view url, std::optional<std::string_view> form, HttpLimits limits);
    ~HttpTransfer() override;

    static bool anyRunning();

    void stop();

    Handler<const HttpProgress&> progressed;
    Handler<HttpReply&> ended;

protected:
    void init() override;

private:
    class Pool;

    static std::size_t onHeader(char* data, std::size_t, std::size_t count, void* self);
    static std::size_t onBody(char* data, std::size_t, std::size_t count, void* self) noexcept;

    void poll();
    void reportProgress();
    std::string failure() const;
    int status() const;

    Pool& pool;
    void* handle;
    HttpLimits limits;
    Millis lastByteTime;
    Bytes body;
    std::size_t reportedSize = 0;
    std::optional<int> outcome; // the library's code, once it is done
};

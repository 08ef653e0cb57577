/*
 * Drives HttpRequest against a small local server that sends prepared bytes, so that broken,
 * endless and silent answers can be produced at will. Most tests start a request with the shared
 * completion handler, which stores the reply, and then turn the loop until it is there. What the
 * server received is kept as raw text, and the tests read it to check the request line, headers
 * and form.
 */
#include "engine/http/HttpRequest.h"
#include "engine/http/url.h"
#include "support/LoopTest.h"
#include "support/RawHttpServer.h"

#include <gmock/gmock.h>

namespace {

using testing::AllOf, testing::Each, testing::EndsWith, testing::HasSubstr, testing::IsEmpty, testing::Not;
using testing::StartsWith;
using Then = RawHttpServer::Then;

struct HttpRequestTest : LoopTest {
    // Expects no reply yet, because a completion must not run inside get() or post(). Taking the
    // reply out with exchange leaves the field empty, so the next request in the same test starts
    // from the same state. If time runs out, the caller gets a default reply instead of reading an
    // empty optional.
    HttpReply await() {
        EXPECT_FALSE(reply) << "answered inside the call";
        EXPECT_TRUE(turnUntil([this] { return reply.has_value(); }));
        return std::exchange(reply, {}).value_or(HttpReply());
    }

    HttpReply get(const std::string& address) {
        request.get(address, keep);
        return await();
    }

    RawHttpServer server;
    HttpRequest request;
    std::optional<HttpReply> reply;
    HttpRequest::Completion keep{this, [this](HttpReply& answer) { reply = answer; }};
};

TEST_F(HttpRequestTest, GetsABodyWithItsAnnouncedSize) {
    // The zero bytes show that the body is handled by length and not as a C string; "end" shows
    // that nothing after them is cut off. The total is 1,000,003 bytes.
    const std::string body = std::string(1'000'000, '\0') + "end";
    server.serve("/a%20b", body);
    server.serveRaw("/moved", "HTTP/1.1 302 Found\r\nLocation: /a%20b\r\nContent-Length: 2\r\n\r\nno");
    server.serveRaw("/open", "HTTP/1.1 200 OK\r\n\r\nuntil closed");
    HttpProgress last;
    request.progress.add({this, [&](const HttpProgress& progress) { last = progress; }});

    // The space in "/a b" has to be escaped to reach the served "/a%20b". The redirect leads to
    // the same body, and its own two bytes "no" may count neither in the text nor in the progress.
    for (const char* path : {"/a b", "/moved"}) {
        last = {};
        EXPECT_TRUE(get(server.url(path)).text() == body) << path;
        EXPECT_EQ(last.loaded, body.size());
        EXPECT_EQ(last.total, body.size());
    }
    EXPECT_EQ(get(server.url("/open")).text(), "until closed");
    // Without a Content-Length the end of the connection ends the body, so no total can be
    // reported.
    EXPECT_EQ(last.total, std::nullopt);
    // With a compressed answer, Content-Length would count the compressed bytes and no longer
    // match the size of the body.
    EXPECT_THAT(server.requests, Each(Not(HasSubstr("Accept-Encoding"))));
}

TEST_F(HttpRequestTest, BadDownloadsEndAsCleanFailures) {
    const struct {
        const char *bytes, *error;
        Then then;
    } cases[] = {
        {"", "Timeout", Then::Stall},
        {"HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhalf", "Timeout", Then::Stall},
        {"HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhalf", "partial"},
        {"HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\npage", "status 404"},
        {"HTTP/1.1 304 Not Modified\r\n\r\n", "status 304"},
        {"HTTP/1.1 200 OK\r\nContent-Length: 5000000000\r\n\r\n", "size exceeded", Then::Stall},
        {"HTTP/1.1 200 OK\r\n\r\n", "size exceeded", Then::Flood},
        {"HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\n\r\n", "protocol"},
        {"HTTP/1.1 302 Found\r\nLocation: /bad\r\nConnection: close\r\n\r\n", "redirects"},
    };
    for (const auto& c : cases) {
        // Timeout cases wait just 150 ms. The others get 5 seconds, so that they end for their own
        // reason and not through silence. The size limit is a million bytes: the announced
        // 5,000,000,000 must fail from the header alone, since that server then stalls, while the
        // flood has no announced size and must be stopped as it arrives.
        request.limits = {.silence = std::string(c.error) == "Timeout" ? 150 : 5000, .size = 1'000'000};
        server.serveRaw("/bad", c.bytes, c.then);
        const HttpReply failed = get(server.url("/bad"));
        EXPECT_THAT(failed.error, HasSubstr(c.error)) << c.bytes;
        // The bytes that did arrive, such as "half" or the 404 page, are not handed on with the
        // error.
        EXPECT_THAT(failed.body, IsEmpty());
    }
    // The temporary server is gone at the end of this statement, so nothing listens on its port
    // any more.
    const std::string closedPort = RawHttpServer().url("/");
    for (const std::string& address : {closedPort, std::string("file:///etc/passwd"), std::string()})
        EXPECT_FALSE(get(address).ok()) << address;
}

TEST_F(HttpRequestTest, AStalledRequestHoldsUpNoOther) {
    server.serveRaw("/stalls", "", Then::Stall);
    server.serve("/fine", "1");
    HttpRequest stalled;
    stalled.get(server.url("/stalls"), keep);
    EXPECT_EQ(get(server.url("/fine")).text(), "1");
    EXPECT_TRUE(stalled.running());
}

TEST_F(HttpRequestTest, ReachesThisMachineWithoutTheSystemsProxy) {
    const RawHttpServer proxy;
    setenv("http_proxy", proxy.url("").c_str(), 1);
    setenv("no_proxy", ".invalid", 1);
    server.serve("/near", "1");
    EXPECT_EQ(get(server.url("/near")).text(), "1");
    EXPECT_THAT(proxy.requests, IsEmpty());
}

TEST_F(HttpRequestTest, HandlersMayEndTheirOwnRequest) {
    server.serve("/file", "content");
    auto cancelled = std::make_unique<HttpRequest>(), finished = std::make_unique<HttpRequest>();
    // Destroys the request from within its own progress handler. Its completion must then never
    // run, which the empty reply confirms at the end.
    cancelled->progress.add({this, [&] { cancelled.reset(); }});
    cancelled->get(server.url("/file"), keep);
    finished->get(server.url("/file"), {this, [&] { finished.reset(); }});
    ASSERT_TRUE(turnUntil([&] { return !cancelled && !finished; }));
    // Gives a late completion time to show itself before the check.
    pass(5);
    EXPECT_FALSE(reply);
}

TEST_F(HttpRequestTest, PostsAndReports) {
    server.serve("/pay", "paid");
    // The empty form checks that a POST without a body still ends properly after its headers.
    for (const std::string form : {"", "sum=5"}) {
        request.post(server.url("/pay"), form, keep);
        EXPECT_EQ(await().text(), "paid");
        EXPECT_THAT(server.requests.back(), AllOf(StartsWith("POST /pay "), EndsWith("\r\n\r\n" + form)));
    }

    HttpRequest::getAndForget(server.url("/log?" + url::query({{"name", "a&b=c 英"}, {"step", "1"}})));
    // There is no completion to wait for, so the test watches the server's log: two posts and this
    // request make three. Inside a value "&" and "=" are escaped, while those that join the pairs
    // stay as they are.
    ASSERT_TRUE(turnUntil([this] { return server.requests.size() == 3; }));
    EXPECT_THAT(server.requests.back(), StartsWith("GET /log?name=a%26b%3Dc%20%E8%8B%B1&step=1 "));
}

} // namespace

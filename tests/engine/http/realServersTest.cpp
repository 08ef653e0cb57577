// What the hand-made servers cannot show: a link that is encrypted, and one over IPv6.
#include "engine/http/HttpRequest.h"
#include "engine/tcp/TcpSocket.h"
#include "support/LoopTest.h"

#include <gmock/gmock.h>
#include <httplib.h>

namespace {

using testing::HasSubstr;

// Sound in every respect, and made out to 127.0.0.1, but signed by nobody else.
std::unique_ptr<httplib::Server> selfSignedServer() {
    // The smart pointers free the key and certificate when this function returns. The server can
    // outlive them because OpenSSL takes its own reference to each.
    const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
    const std::unique_ptr<X509, decltype(&X509_free)> certificate(X509_new(), X509_free);
    X509_NAME* name = X509_get_subject_name(certificate.get());
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, asBytes("127.0.0.1").data(), -1, -1, 0);
    // Issuer and subject are the same name, which together with signing by its own key makes the
    // certificate self-signed.
    X509_set_issuer_name(certificate.get(), name);
    // Valid from an hour ago to an hour ahead, so the dates cannot be the reason for a refusal.
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -3600);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 3600);
    X509_set_pubkey(certificate.get(), key.get());
    // Signing comes last because the signature covers the fields set above.
    X509_sign(certificate.get(), key.get(), EVP_sha256());
    return std::make_unique<httplib::SSLServer>(certificate.get(), key.get());
}

class RealServers : public LoopTest {
protected:
    // The thread is joinable only if serve() got as far as starting it. stop() has to come before
    // join(), which would otherwise wait for a listener that never ends. Both must happen before
    // the members go, since the thread uses the server and a joinable std::thread ends the program
    // when destroyed.
    ~RealServers() override {
        if (!listening.joinable())
            return;
        server->stop();
        listening.join();
    }

    // Gives the port, or a negative number where the machine lacks that address.
    int serve(std::unique_ptr<httplib::Server> made, const char* host) {
        server = std::move(made);
        // Closes each connection after one answer, so no idle one delays the stop.
        server->set_keep_alive_max_count(1);
        server->Get("/", [](const auto&, auto& response) { response.body = "hello"; });
        // Binding happens here and not in the thread, so that the port, or the failure, is known
        // before anything starts.
        const int port = server->bind_to_any_port(host);
        if (port < 0)
            return port;
        listening = std::thread([this] { server->listen_after_bind(); });
        // Waits until the server is really running, so neither a request nor the stop can come too
        // early.
        EXPECT_TRUE(turnUntil([this] { return server->is_running(); }));
        return port;
    }

    HttpReply get(const std::string& origin, int port) {
        HttpRequest request;
        HttpReply reply;
        request.get(origin + ":" + std::to_string(port), {this, [&](HttpReply& answer) { reply = answer; }});
        // The handler writes to a local by reference, so the function stays here until the request
        // has ended.
        EXPECT_TRUE(turnUntil([&] { return !request.running(); }));
        return reply;
    }

private:
    std::unique_ptr<httplib::Server> server;
    std::thread listening;
};

TEST_F(RealServers, ACertificateThatNobodyVouchesForIsRefused) {
    const int port = serve(selfSignedServer(), "127.0.0.1");
    ASSERT_GT(port, 0);
    // Looks for the word in the error, because a mere failure could also mean that the server was
    // not reached.
    EXPECT_THAT(get("https://127.0.0.1", port).error, HasSubstr("certificate"));
}

TEST_F(RealServers, AreReachedOverIpv6) {
    const int port = serve(std::make_unique<httplib::Server>(), "::1");
    if (port < 0)
        GTEST_SKIP() << "this machine has no IPv6 loopback";
    EXPECT_EQ(get("http://[::1]", port).text(), "hello");

    const Ref<TcpSocket> socket = TcpSocket::create();
    std::string answer;
    socket->established.add({this, [&] { socket->write(asBytes("GET / HTTP/1.0\r\n\r\n")); }});
    // TCP may split the answer anywhere, so the pieces are joined and the wait below looks for the
    // body at the very end.
    socket->received.add({this, [&](ByteView bytes) { answer += asText(bytes); }});
    socket->connect("::1", port);
    EXPECT_TRUE(turnUntil([&] { return answer.ends_with("hello"); })) << answer;
}

} // namespace

// An HTTP server on a free loopback port that sends exactly the bytes it is told to, right or wrong.
// It runs in the turns of the event loop, for as long as the test holds it. An unknown path gets status 404.
#pragma once

#include "engine/base/Owner.h"

#include <list>
#include <map>
#include <string>
#include <vector>

class RawHttpServer : public Owner {
public:
    enum class Then { Close, Stall, Flood };

    RawHttpServer();
    ~RawHttpServer() override;

    std::string url(const std::string& path) const;

    void serve(const std::string& path, const std::string& body);
    void serveRaw(const std::string& path, std::string bytes, Then then = Then::Close);

    std::vector<std::string> requests; // each one whole, in the order of arrival

private:
    struct Answer {
        std::string bytes;
        Then then = Then::Close;
    };
    struct Connection {
        int socket;
        std::string request;
        bool answering = false;
        Answer answer;
    };

    void poll();
    void receive(Connection& connection);
    bool send(Connection& connection); // false once it is over

    int listener, port;
    std::map<std::string, Answer> answers;
    std::list<Connection> connections;
};

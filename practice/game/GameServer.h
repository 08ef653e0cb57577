// The stand-in game server, on loopback and polled by the event loop. It serves each command by its rules and answers;
// a test can look at what was sent, push, and make the server misbehave.
#pragma once

#include "engine/tcp/systemSockets.h"
#include "practice/game/Session.h"
#include "practice/game/World.h"

#include <functional>

class Script;

class GameServer : public Owner {
public:
    explicit GameServer(int port = 0); // 0: any free one
    ~GameServer() override;

    int port() const { return listener.port(); }

    // For a client in this process: turns the event loop, at least once, until neither side has anything under way.
    // Called after each step of a hand-turned clock, it keeps time from outrunning the sockets.
    void settle();

    // The newest link, to push (`session().send(103, SCMD103{...})`) and to see its state. Throws without one.
    Session& session();
    std::size_t linkCount() const;

    std::vector<int> traffic() const;   // the numbers of `requests`
    std::vector<int> commands() const;  // the same without the keep-alives, which follow whatever a tap asks for
    const Request& last(int cmd) const; // throws when the client never sent it

    void replaceAnswer(int cmd, std::string_view repliesJson);
    void setSilent(bool on) { silent = on; } // requests are noted, but neither answered nor carried out
    void setRefusing(bool on) { listener.setRefusing(on); }
    void setDelay(Millis value);                      // it carries out requests at once, and answers that much later
    void drop();                                      // closes every link
    void dropInSilence();                             // they carry nothing any more, and no client is told
    void sendBytes(ByteView bytes);                   // as they are, on the newest link
    void sendAhead(ByteView bytes);                   // the same, but before all that is delayed
    void splitNext(std::vector<std::size_t> offsets); // the next frame or bytes arrive there in pieces
    void play(std::string_view script);               // see Script.h

    // The frames that the newest link would send meanwhile, for a test to send them as it likes.
    std::vector<Bytes> withhold(const std::function<void()>& work);

    World world;
    std::vector<Request> requests;                           // all that any client has sent; a test may clear it
    std::function<bool(Session&, const Request&)> intercept; // true for a request that it has dealt with
    Signal<int> unknownCommand; // it has neither a rule nor a list of answers, not even an empty one

private:
    struct Link;

    void onAccepted(const Ref<TcpSocket>& socket);
    void onReceived(Link& link, ByteView bytes);
    void poll();
    bool busy() const;
    Link& newestLink();

    systemSockets::Listener listener;
    std::vector<std::unique_ptr<Link>> links;
    std::vector<Ref<TcpSocket>> deadLinks; // still open
    std::unique_ptr<Script> script;
    bool silent = false;
    Millis delay = 0;
};

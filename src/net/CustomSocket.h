// The client's one session with the game server, and all that a feature knows of it: most need nothing but
// `sendMessage` and `addCmdListener`. It joins the link, its echoes and the requests.
#pragma once

#include "net/Asked.h"
#include "net/Echoes.h"
#include "net/ServerLink.h"

class Requests;

class CustomSocket : public EventDispatcher {
public:
    static constexpr std::string_view CONNECT = "connect";           // each time, before the resends
    static constexpr std::string_view SOCKET_ERROR = "socket_error"; // with 1: the link won't come back by itself
    static constexpr std::string_view RESUMED = "resumed";           // the session goes on after a lost link
    static constexpr std::string_view DATA_HUNGRY = "DATA_HUNGRY";   // nothing for `hungerTime` after the last send

    static constexpr Millis hungerTime = ServerLink::hungerTime;
    static constexpr bool& inStrictOrder = ServerLink::inStrictOrder; // a lost link is reported and not brought back

    static CustomSocket& getInstance();

    // `sendMessage(1203, CCMD1203{5, 300, 0})`, `sendMessage(4100, Int8(0))`, `sendMessage(4200)`. Without a link the
    // command waits for the next. When a tap has led to it, another tap in the same place waits for its answer.
    // Throws, and changes nothing, when the value cannot be encoded.
    Asked sendMessage(int cmd, const Message& value = {});

    // The next tap doesn't wait: for what only reads, as a list's arrows do, and for what may rightly be done twice.
    Asked sendAnyway(int cmd, const Message& value = {});

    // In a listener: what is here was asked for by this command, so it is the whole list, and not just news of it.
    bool answers(int cmd) const;

    // `addCmdListener(1200, {this, &ItemController::onBag})`. Throws when the handler takes another record.
    void addCmdListener(int cmd, const CommandHandler& handler) { mainSocket().addCmdListener(cmd, handler); }
    void removeCmdListener(int cmd, const CommandHandler& handler) { mainSocket().removeCmdListener(cmd, handler); }

    CustomSingleSocket& mainSocket() { return link.connection; }
    Echoes& echoes() { return echoes_; }

    void start(std::string_view ip, int port) { link.start(ip, port); }
    void close(); // nothing follows by itself

    void setCheckMessage(); // the keep-alive probe
    void socketMonitor() { link.bringBack(); }
    void tryAgainSoon() { link.bringBackSoon(); }
    void clearReconnectTime() { link.allowNewAttempts(); }

    void resume();    // says "resumed"; what is asked at that and has gone out on this link already isn't sent again
    void beginAnew(); // no session goes on with this link
    bool isCatchingUp() const { return !echoes_.isHeardUpTo(resumed); } // until all that has been answered

    void addToHungerList(const Command& command);
    void takeBack(int cmd); // it isn't sent again on the next link
    void clearHungerList(); // and nothing is sent again on the link that has just been made

private:
    CustomSocket();
    ~CustomSocket() override;

    Asked send(const Ref<Question>& question);
    void onConnect();
    void onData();

    ServerLink link;
    Echoes echoes_;
    const std::unique_ptr<Requests> requests;
    Echoes::Mark resumed;
    bool isResuming = false;
};

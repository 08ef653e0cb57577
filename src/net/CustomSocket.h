// The client's one session with the game server. Features send and listen here; around that it notices silence,
// brings a lost link back and sends again whatever went out since data last arrived.
#pragma once

#include "engine/tcp/ReachabilityProbe.h"
#include "net/CustomSingleSocket.h"
#include "net/TapRequests.h"

#include <deque>
#include <optional>
#include <set>

class CustomSocket : public EventDispatcher {
public:
    static constexpr std::string_view CONNECT = "connect";           // each time, before the resends
    static constexpr std::string_view SOCKET_ERROR = "socket_error"; // with 1: the link won't come back by itself
    static constexpr std::string_view RESUMED = "resumed";           // the session goes on after a lost link
    static constexpr std::string_view ANSWERED = "answered";         // an echo has come, or was skipped
    static constexpr std::string_view DATA_HUNGRY = "DATA_HUNGRY";   // nothing for `hungerTime` after the last send

    // Between echoes while it matters whether the link lives. A server may leave some out, and answer late.
    static constexpr Millis echoGap = 1500;

    static Millis hungerTime;
    static bool inStrictOrder; // a lost link is reported and not brought back

    static CustomSocket& getInstance();

    // `sendMessage(1203, CCMD1203{5, 300, 0})`, `sendMessage(4100, Int8(0))`, `sendMessage(4200)`. Without a link the
    // command waits for the next. Throws, and changes nothing, when the value cannot be encoded.
    // Held back when a further tap on the same control asks for just what is unanswered: see `TapRequests`.
    void sendMessage(int cmd, const Message& value = {});

    // For a request that guards itself: the same tap may rightly ask for the same again.
    void sendAnyway(int cmd, const Message& value = {}) { send({cmd, value}); }

    // `addCmdListener(1200, {this, &ItemController::onBag})`. Throws when the handler takes another record.
    void addCmdListener(int cmd, const CommandHandler& handler) { connection.addCmdListener(cmd, handler); }
    void removeCmdListener(int cmd, const CommandHandler& handler) { connection.removeCmdListener(cmd, handler); }

    CustomSingleSocket& mainSocket() { return connection; }

    void start(std::string_view ip, int port);
    void close(); // nothing follows by itself

    void setCheckMessage(); // the keep-alive probe
    void socketMonitor();   // unless connected: reconnects if the server can be reached, else reports
    void clearReconnectTime() { reconnections = 0; }
    void resume(); // says "resumed"; what is asked at that and has gone out on this link already isn't sent again
    void beginAnew() { askedOnLink.reset(); }                      // no session goes on with this link
    bool isCatchingUp() const { return !isAnsweredUpTo(resumed); } // until all that has been answered

    // A place in the stream of requests, behind which an echo is asked for: `const Mark asked = markHere();` and later
    // `isAnsweredUpTo(asked)`. It always is in the end. When an echo is overdue, a link that has been silent since is
    // lost, and the next one's first echo follows what is sent again; any other server has skipped it. A server may
    // send its echo ahead of a slow answer: who must know whether that still comes has an `AwaitedAnswer`.
    struct Mark {
        int echo = 0;
    };
    Mark markHere(); // behind all that is asked in this event
    bool isAnsweredUpTo(const Mark& mark) const { return echoHeard >= mark.echo; }
    Millis livedUntil() const; // as far as is known: nothing can be said of a server that sends no echoes
    bool hasEchoed() const { return sendsEchoes; }

    void addToHungerList(const Command& command) { hungerList.push_back(command); }
    void takeBack(int cmd); // unanswered, it isn't sent again on the next link
    void clearHungerList(); // and nothing is sent again on the link that has just been made

private:
    CustomSocket();

    void send(const Command& command);
    void onConnect();
    void onData();
    void onLinkError(Event& event);
    void onProbeAnswer(bool reachable);
    void onArrival(int cmd);
    void onQuiet();
    void giveUpLink();
    void stopWaiting();
    void askForEcho();
    void watchNextEcho();
    void onEchoOverdue();
    void hearEcho();

    CustomSingleSocket connection;
    bool subscribed = false;
    std::string ip;
    int port = 0;
    int reconnections = 0;

    struct Echo {
        int number;
        Millis latest;
    };
    std::deque<Echo> echoes; // asked for on this link, and not heard yet
    int echoesAsked = 0, echoHeard = 0;
    int askedBeforeData = 0;  // of the echoes, when the last data came
    bool sendsEchoes = false; // as the server has done before: only then its silence tells of a dead link
    Timer echoDue, echoLimit;
    Mark newest, resumed, tapped;

    TapRequests tapRequests;

    std::vector<Command> hungerList;
    std::vector<Command> resends;               // the list as it stood when the link was made
    std::optional<std::set<Bytes>> askedOnLink; // until the session goes on
    bool isResuming = false;
    Timer hungerWait, quietWait;
    Millis dataTime = 0;
    ReachabilityProbe probe;
};

// The link to the game server. When it is lost, it comes back by itself, up to four times between two logins.
#pragma once

#include "engine/tcp/ReachabilityProbe.h"
#include "net/CustomSingleSocket.h"

class ServerLink : public Owner {
public:
    static constexpr Millis hungerTime = 1000;

    static bool inStrictOrder; // it doesn't come back

    ServerLink();

    CustomSingleSocket connection;
    Signal<> closed; // by whomever
    Signal<> hungry; // nothing has come for `hungerTime` after the last send
    Signal<> gone;   // it won't come back by itself

    void start(std::string_view ip, int port);
    void close();         // nothing follows by itself
    void giveUp();        // it is dead, and another may live
    void bringBack();     // unless it stands: if the server can be reached
    void bringBackSoon(); // in two seconds, unless no attempt is left or it is closed before
    void allowNewAttempts() { attempts = 0; }

    void send(int cmd, const Message& value); // or bring it back
    void endHunger() { hunger.stop(); }

private:
    void onError(Event& event);
    void onProbeAnswer(bool reachable);
    bool mayComeBack() const;
    void stop();

    bool isWanted = false;
    std::string ip;
    int port = 0;
    int attempts = 0;
    ReachabilityProbe probe;
    Timer hunger, pause;
};

// The fight that the player has asked the server for. It takes the try or the money at once, and its answer leads into
// the fight. Until then no other battle begins, whose place the late fight would take.
#pragma once

#include "net/CustomSocket.h"
#include "ui/mvc/Singleton.h"

class FightRequest : public Singleton<FightRequest, Owner> {
public:
    FightRequest();

    // False when it isn't sent: a fight is still awaited. The player is told so, unless it is this very one.
    bool send(int cmd, const Message& value = {});

    bool isAwaited() const;
    void end() { frame.clear(); }

private:
    Bytes frame; // of the request; empty once its answer has led into the fight
    CustomSocket::Mark behind;
};

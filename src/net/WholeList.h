// Many a list comes for two reasons: with all there is, when it was asked for, and with what has changed, unasked. This
// tells which one is here. One that was refused, or hasn't come in six seconds, isn't awaited any more: or else the
// next change would stand for all.
//
//     _Socket.sendMessage(5300, CCMD5300{});
//     allFloors.await();
//     ... allFloors.hasCome() ? setAll(list) : merge(list)
#pragma once

#include "net/Patience.h"

class WholeList : public Owner {
public:
    WholeList();

    void await(); // it has been asked for
    bool isAwaited() const { return awaited; }
    bool hasCome(); // with a list that is here

private:
    Echoes& echoes;
    Patience patience;
    bool awaited = false;
};

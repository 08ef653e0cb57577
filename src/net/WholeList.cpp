/*
 * Tells a list that was asked for from an unasked one by a flag that `await` sets.
 */
#include "net/WholeList.h"

#include "net/CustomSocket.h"

WholeList::WholeList() : echoes(CustomSocket::getInstance().echoes()) {
    CustomSocket::getInstance().mainSocket().arrived.add({this, [this](int cmd) {
                                                              if (Patience::isNotice(cmd))
                                                                  patience.noteNotice();
                                                          }});
}

void WholeList::await() {
    awaited = true;
    patience = Patience(echoes.markHere());
}

// Clears the flag even when patience is over, so a second call for the same list gives false.
bool WholeList::hasCome() {
    return std::exchange(awaited, false) && !patience.isOver(echoes);
}

/*
 * Ends a wait once the question's echo is heard and either a notice was noted or the link has
 * lived six seconds since.
 */
#include "net/Patience.h"

#include "engine/loop/EventLoop.h"

Patience::Patience(const Echoes::Mark& asked) : asked(asked), since(EventLoop::getInstance().now()) {}

bool Patience::isOver(const Echoes& echoes) const {
    return echoes.isHeardUpTo(asked) && (isNoticed_ || echoes.linkLivedUntil() - since >= Echoes::longestWait);
}

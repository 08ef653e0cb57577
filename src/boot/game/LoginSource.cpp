/*
 * Keeps a pointer, without owning it, to the login that provided itself; without one, progress is
 * 0 and `go` does nothing.
 */
#include "boot/game/LoginSource.h"

namespace {
LoginSource* provided = nullptr;
}

int LoginSource::progress() {
    return provided ? provided->loginProgress() : 0;
}

void LoginSource::go() {
    if (provided)
        provided->openLogin();
}

void LoginSource::provide(LoginSource* source) {
    provided = source;
}

LoginSource::~LoginSource() {
    if (provided == this)
        provided = nullptr;
}

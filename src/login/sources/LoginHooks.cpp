/*
 * Creates the one set of hooks at the first call.
 */
#include "login/sources/LoginHooks.h"

#include "engine/base/singleton.h"

LoginHooks& LoginHooks::getInstance() {
    static auto& instance = forever(new LoginHooks);
    return instance;
}

/*
 * Makes the home page's one model on first use.
 */
#include "home/mainpage/MainpageMrg.h"

#include "engine/base/singleton.h"

MainpageMrg& MainpageMrg::getInstance() {
    static auto& instance = forever(new MainpageMrg);
    return instance;
}

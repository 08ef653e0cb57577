/*
 * Makes the one shared instance on first use and keeps it.
 */
#include "heroes/lineup/YLMateMgr.h"

#include "engine/base/singleton.h"

YLMateMgr& YLMateMgr::getInstance() {
    static auto& instance = forever(new YLMateMgr);
    return instance;
}

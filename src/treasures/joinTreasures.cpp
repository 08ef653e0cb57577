#include "treasures/joinTreasures.h"

#include "treasures/awakening/VocationAwakeMgr.h"

void joinTreasures() {
    AwakeningSource::provide(&VocationAwakeMgr::getInstance());
}

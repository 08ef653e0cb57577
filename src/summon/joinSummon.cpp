#include "summon/joinSummon.h"

#include "pages/startup/startUpSlots.h"
#include "summon/draw/YLZhaoHuanManager.h"

namespace {

void joinDraws() {
    YLZhaoHuanManager::getInstance();
}

} // namespace

void joinSummon() {
    joinDraws();
}

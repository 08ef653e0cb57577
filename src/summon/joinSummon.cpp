#include "summon/joinSummon.h"

#include "summon/draw/YLZhaoHuanManager.h"

void joinSummon() {
    FreeSummonSource::provide(&YLZhaoHuanManager::getInstance());
}

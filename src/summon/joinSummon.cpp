#include "summon/joinSummon.h"

#include "summon/draw/YLZhaoHuanManager.h"

void joinSummon() {
    YLZhaoHuanManager& summons = YLZhaoHuanManager::getInstance();
    FreeSummonSource::provide(&summons);
    SummonSource::provide(&summons);
}

#include "towers/hall/YingLingDianMgr.h"

const YLDRandomMonsterVo* YingLingDianMgr::getMonsterVoByTypeAndZhuanzhi(int type, int zhuanzhi) const {
    for (const YLDRandomMonsterVo& monster : themedMonsters)
        if (monster.typeId == type && monster.zhuanzhi == zhuanzhi)
            return &monster;
    return nullptr;
}

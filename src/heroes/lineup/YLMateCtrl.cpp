#include "heroes/lineup/YLMateCtrl.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "heroes/lineup/YLMateMgr.h"

YLMateCtrl& YLMateCtrl::getInstance() {
    static auto& instance = forever(new YLMateCtrl);
    return instance;
}

const YLMateCfg* YLMateCtrl::getCfg(int slot) {
    if (!slots)
        slots = XMLParser::parseItemToDic(&YLMateCfg::id, "small_mate.xml");
    return findIn(*slots, slot);
}

void YLMateCtrl::onLevelReached(int level) {
    constexpr int slotCount = 5;
    for (int slot = 1; slot <= slotCount; ++slot)
        if (const YLMateCfg* row = getCfg(slot); row && row->lv == level)
            YLMateMgr::getInstance()._mainpageBlick = true;
}

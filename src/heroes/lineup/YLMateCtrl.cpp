#include "heroes/lineup/YLMateCtrl.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "heroes/lineup/YLMateMgr.h"

const YLMateCfg* YLMateCtrl::getCfg(int slot) {
    if (!slots)
        slots = XMLParser::parseItemToDic(&YLMateCfg::id, "small_mate.xml");
    return findIn(*slots, slot);
}

void YLMateCtrl::onLevelReached(int level) {
    for (int slot = 1; slot <= SLOTS; ++slot)
        if (const YLMateCfg* row = getCfg(slot); row && row->lv == level)
            YLMateMgr::getInstance()._mainpageBlick = true;
}

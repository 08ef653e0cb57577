/*
 * Loads the level rows into a map keyed by id, so a level number finds its row.
 */
#include "items/alchemy/LianJiMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

LianJiMgr::LianJiMgr()
    : levels([] {
          return XMLParser::parseItemToDic(&LianJinGlodVo::id, {"lianjin_exp_up.xml", "item"});
      }) {}

const LianJinGlodVo* LianJiMgr::getCurrentExpGoldByLv(int lv) const {
    return findIn(*levels, lv);
}

#include "items/alchemy/LianJiMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

const LianJinGlodVo* LianJiMgr::getCurrentExpGoldByLv(int lv) {
    if (!levels)
        levels = XMLParser::parseItemToDic(&LianJinGlodVo::id, {"lianjin_exp_up.xml", "item"});
    return findIn(*levels, lv);
}

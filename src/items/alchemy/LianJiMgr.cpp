#include "items/alchemy/LianJiMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

LianJiMgr::LianJiMgr() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &LianJiMgr::dispose});
}

void LianJiMgr::dispose() {
    lianJiInfo.reset();
    getInfo.reset();
}

const LianJinGlodVo* LianJiMgr::getCurrentExpGoldByLv(int lv) {
    if (!levels)
        levels = XMLParser::parseItemToDic(&LianJinGlodVo::id, {"lianjin_exp_up.xml", "item"});
    return findIn(*levels, lv);
}

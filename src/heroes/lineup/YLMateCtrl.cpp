/*
 * Finds mate slots by number and compares their levels with the account's. Reaching a level can
 * raise the home page's hint, and it refreshes the line-up page if that is active, so that its
 * lock texts keep up.
 */
#include "heroes/lineup/YLMateCtrl.h"

#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/lineup/YLMateView.h"

namespace {

constexpr int levelText = 691;

} // namespace

YLMateCtrl::YLMateCtrl()
    : slots([] { return XMLParser::parseItemToDic(&YLMateCfg::id, "small_mate.xml"); }), page(PopKey::YINGLING_MATE) {}

const YLMateCfg* YLMateCtrl::getCfg(int slot) const {
    return findIn(*slots, slot);
}

std::string YLMateCtrl::lockText(int slot) const {
    const YLMateCfg* row = getCfg(slot);
    return row && row->lv > AccountInfo::level
               ? LanguageConfig::phrase("{0}{1}", row->lv, LanguageConfig::Get(levelText))
               : "";
}

void YLMateCtrl::onLevelReached(int level) {
    // The test is for equality: a slot for level 20 raises the hint at 20, not at 19 or 21.
    for (int slot = 1; slot <= SLOTS; ++slot)
        if (const YLMateCfg* row = getCfg(slot); row && row->lv == level)
            YLMateMgr::getInstance()._mainpageBlick = true;
    if (YLMateView* open = page.get(); open && open->isActive())
        open->refresh();
}

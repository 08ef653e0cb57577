/*
 * Builds the rows of the guide's list pages from the tables of RaidersMgr. Each page in the table
 * below names a query; rowsOf runs it and passes every result to the rowOf that fits its type.
 * Rows of entries and tips also carry a tap handler, which leads on through openEntry or
 * followLink. The chosen entry travels from the main page to the tips page in RaidersMgr::_type.
 */
#include "guide/handbook/raidersPages.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "guide/handbook/RaidersMgr.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/materials/YLCailiaoMgr.h"
#include "pages/ShowContentEvent.h"

using namespace PopKey;

namespace {

constexpr int linkText = 1556;
// Tips and battle tips have no icon column, so they share one picture. The frame goes with each
// career's own icon.
constexpr int tipIcon = 9, careerFrame = 10;

std::string icon(int number) {
    return "Assets/GoodsIcon/raiders/" + std::to_string(number) + ".png";
}

// Types with a name are handled case by case; any other type is itself the key of the page to
// open. NOTHING needs its own case, or it would be taken for such a key.
void openEntry(const RaidersMainCfg& entry) {
    switch (entry.type) {
    case RaidersMainCfg::CAREERS: return ShowContentEvent::send(ContentType::TYPE_RAIDERS_MER, UI_RAIDERS_MER);
    case RaidersMainCfg::NOTHING: return;
    case RaidersMainCfg::TIPS:
        // Must come before the page is asked for, since the tips page lists the tips of the entry
        // noted here.
        RaidersMgr::getInstance()._type = entry.id;
        return ShowContentEvent::send(ContentType::TYPE_RAIDERS_INFO, UI_RAIDERS_INFO);
    case RaidersMainCfg::STATUS_ICONS: return ShowContentEvent::send(ContentType::TYPE_RAIDERS_BUFF, UI_RAIDERS_BUFF);
    case RaidersMainCfg::BATTLE_TIPS:
        return ShowContentEvent::send(ContentType::TYPE_RAIDERS_BATTLE, UI_RAIDERS_BATTLE);
    case RaidersMainCfg::HERO_BOOK: return GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_TUJIAN);
    default: return ShowContentEvent::sendForKey(entry.type);
    }
}

// The fragments' key doesn't open a page by itself: it leads to a tab of the bag, which is chosen
// before the bag is told to show. Other keys open their page if they are above 0.
void followLink(const RaidersInfo& tip) {
    if (tip.sys_id == YINGLING_CHIP) {
        YLCailiaoMgr::getInstance()._curTab = YLCailiaoMgr::FRAGMENT_TAB;
        GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_BAG);
    } else if (tip.sys_id > 0) {
        ShowContentEvent::sendForKey(tip.sys_id);
    }
}

// The handler keeps a reference to the table's row, not a copy, so the row must outlive the
// handler. The same holds for tips.
RaidersRow rowOf(const RaidersMainCfg& entry) {
    return {.id = entry.id,
            .markups = {{"_N_Label_title", entry.title}, {"_N_Label_des", entry.des}},
            .pictures = {{"_N_BitmapEx_Icon", icon(entry.icon)}},
            .onTap = {nullptr, [&entry] { openEntry(entry); }}};
}

// The link's text is always filled in, but it and its line are shown only for a tip with a key
// other than 0.
RaidersRow rowOf(const RaidersInfo& tip) {
    return {.id = tip.id,
            .texts = {{"_N_Label_ljqw", LanguageConfig::Get(linkText)}},
            .markups = {{"_N_Label_Des", tip.des}},
            .pictures = {{"_N_BitmapEx_Icon", icon(tipIcon)}},
            .shown = {{"_N_Label_ljqw", tip.sys_id != 0}, {"_N_Label_line", tip.sys_id != 0}},
            .onTap = {nullptr, [&tip] { followLink(tip); }}};
}

RaidersRow rowOf(const RaidersMer& career) {
    return {.id = career.id,
            .texts = {{"_N_Label_zyname", career.name}},
            .markups = {{"_N_Label_zyjs", career.title}, {"_N_Label_zyms", career.des}},
            .pictures = {{"_N_BitmapEx_zytbbg", icon(careerFrame)}, {"_N_BitmapEx_zytb", icon(career.icon)}}};
}

RaidersRow rowOf(const RaidersBuffCfg& status) {
    return {.id = status.id,
            .texts = {{"_N_Label_title", status.name}},
            .markups = {{"_N_Label_Des", status.des}},
            .pictures = {{"_N_BitmapEx_buff", "Assets/Effects/Battle/buff/" + std::to_string(status.icon) + ".png"}}};
}

RaidersRow rowOf(const RaidersBattleCfg& tip) {
    return {.id = tip.id,
            .texts = {{"_N_Label_title", tip.name}},
            .markups = {{"_N_Label_Des", tip.des}},
            .pictures = {{"_N_BitmapEx_Icon", icon(tipIcon)}}};
}

// The query is a template argument, so each instance is a plain function without state. That lets
// its address stand in the constexpr table as RaidersPage::rows. A new kind of row needs only its
// own rowOf above.
template <auto query>
std::vector<RaidersRow> rowsOf() {
    std::vector<RaidersRow> all;
    for (const auto* row : (RaidersMgr::getInstance().*query)())
        all.push_back(rowOf(*row));
    return all;
}

constexpr QVLayout column(int width, int height, int perPage, int gap) {
    return {.ItemWidth = width, .ItemHeight = height, .PageSize = perPage, .RowSpace = gap, .ColSpace = 0};
}

// The first two pages share layout and geometry and differ only in their query, which splits the
// entries between the guide and the codex.
constexpr RaidersPage table[] = {
    {UI_RAIDERS_MAIN, "raiders/raiders_main.ui", column(592, 130, 4, 5), rowsOf<&RaidersMgr::getMianCfgs>},
    {UI_RAIDERS_MAIN2, "raiders/raiders_main.ui", column(592, 130, 4, 5), rowsOf<&RaidersMgr::getMianCfgs2>},
    {UI_RAIDERS_INFO, "raiders/raiders_info.ui", column(591, 108, 5, 0), rowsOf<&RaidersMgr::getInfoCfgs>},
    {UI_RAIDERS_MER, "raiders/raiders_mer.ui", column(594, 187, 3, -3), rowsOf<&RaidersMgr::getMerCfgs>},
    {UI_RAIDERS_BUFF, "raiders/raiders_buff.ui", column(591, 108, 5, 0), rowsOf<&RaidersMgr::getBuffCfg>},
    {UI_RAIDERS_BATTLE, "raiders/raiders_battle.ui", column(591, 158, 3, 15), rowsOf<&RaidersMgr::getBattleCfg>},
};

} // namespace

// The span views a constant that lives as long as the program, so callers may keep it.
std::span<const RaidersPage> raidersPages() {
    return table;
}

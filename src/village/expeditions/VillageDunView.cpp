/*
 * Keeps the dungeon list, the crew line and the tool effects in step with the manager. updateInfo
 * rebuilds all the rows and notes in countsDown whether something still changes with time;
 * updateTimers repeats that whole update only if so. A tap either claims through VillageCtrl or
 * stores the selection and asks for the crew window by notification.
 */
#include "village/expeditions/VillageDunView.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "village/VillageCtrl.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

using namespace villageDisplay;

namespace {

// The list's own copy may be a second old, and a preview has no record.
void onDungeonTap(const SCMD5000Info& shown) {
    const int id = shown.a_id.value;
    const SCMD5000Info* expedition = village().getDunInfoById(id);
    if (!expedition)
        return;
    if (expedition->f_award_num > 0)
        return VillageCtrl::getInstance().takeAward(id);
    // Stored before the notification, because the window it opens works from this selection.
    village()._curDun = id;
    GameDispatcher::sendNotify(VillageInstance::VILLAGE_CHOOSE_YL_VIEW_OPEN);
}

} // namespace

void VillageDunView::init() {
    ModuleBaseView::init();
    name = "dungeonPage";
    loadClass({VillageDunItem::LAYOUT}, {this, [this] { setUiRPath("village/village_dun.ui"); }});
}

void VillageDunView::onInitView() {
    bitmap("_bg")->load(pathOf(Backdrop::list));
    crewLine = make<ColorTxt>(t("_N_label_member").get());
    crewLine->name = "crewLine";
    list = make<VillageDunList>(
        QVLayout{.ItemWidth = 585, .ItemHeight = 130, .PageSize = 5, .RowSpace = 0, .TopSpace = 0, .BottomSpace = 0});
    // Timed updates set the rows again and again; a reset would throw the player back to the top.
    list->IsResetScrollPos = false;
    list->onSelect(&onDungeonTap);
    replaceElement(list, q("item_list"));
    bindTouchEvent("_N_btn_award", {this, [] { VillageCtrl::getInstance().takeAward(VillageCtrl::ALL_DUNGEONS); }});
    updateInfo();
}

void VillageDunView::updateInfo() {
    // An update may arrive before the view is built. Nothing is lost, since onInitView ends with
    // this call.
    if (!list)
        return;
    // Called on its own line because it also draws: placed behind the || it would be skipped
    // whenever a dungeon has a timer.
    const bool anyEffect = showToolEffects(*this, "_N_label_time");
    countsDown = anyEffect || std::ranges::any_of(village().getDunInfo(), expeditionRules::hasTimer);
    showCrewCount();
    std::vector<SCMD5000Info> rows = village().getDunInfo();
    std::ranges::move(village().getNextOpenDunArr(), std::back_inserter(rows));
    list->setItems(std::move(rows), &SCMD5000Info::a_id);
    VillageCtrl::getInstance().settleExpeditions();
}

void VillageDunView::updateTimers() {
    if (countsDown)
        updateInfo();
}

void VillageDunView::showCrewCount() {
    const int out = village().getCurMinerNum(), cap = village()._miner_num;
    const std::string count = countText(out, cap);
    constexpr std::string_view line = "当前可派出{0}人同时探索";
    // Comparing the finished text first spares rebuilding the coloured segments when the count has
    // not changed.
    if (crewLine->text() != LanguageConfig::phrase(line, count))
        crewLine->setTxtArr(colorPhrase(line, crewLine->defColor, {{count, verdictColor(out < cap)}}));
}

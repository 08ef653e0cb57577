/*
 * Fills the window for the building named by the model's _curBuilding and starts its upgrade,
 * finish or demolition. fill looks the building up anew each time, so no pointer to it is kept
 * between refreshes. A refresh comes with a notification, or at an interval while a timer runs.
 * fill takes the present row and the next one, which is null at the highest level, and hands both
 * to the show methods.
 */
#include "village/town/VillageBuildInfoView.h"

#include "core/color/Color.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "village/VillageCtrl.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"
#include "village/town/buildActions.h"
#include "village/villageDisplay.h"

using namespace villageDisplay;

namespace {

constexpr std::uint32_t veil = 0x77000000;
constexpr Point largePictureFoot{64, 96};

const SCMD5020Info* chosenBuilding() {
    return village().getBuilding(village()._curBuilding);
}

} // namespace

void VillageBuildInfoView::init() {
    PopWindow::init();
    setUp({.key = PopKey::VILLAGE_BUILD_INFO,
           .layout = "village/village_lvup.ui",
           .veil = veil,
           .closeButton = "_N_btn_no"});
}

void VillageBuildInfoView::onInitView() {
    presentPicture = StandingPicture(bitmap("_N_bitmap_buildold"), largePictureFoot);
    nextPicture = StandingPicture(bitmap("_N_bitmap_buildnew"), largePictureFoot);
    bindTouchEvent("_N_btn_yes", {this, &VillageBuildInfoView::onYes});
    bindTouchEvent("_N_btn_break", {this, [this] {
                                        buildActions::askToDemolish(village()._curBuilding, {this, &PopWindow::close});
                                    }});
}

void VillageBuildInfoView::listen(Listening& on) {
    on.notification(VillageInstance::BUILD_INFO_CHANGE, {this, &VillageBuildInfoView::refresh});
    // countsDown comes from the last fill, so a building without a timer causes no redraws here.
    on.every(refreshInterval, {this, [this] {
                                   if (countsDown)
                                       refresh();
                               }});
}

// Done on opening rather than in fill, so that refreshes don't report the building again.
void VillageBuildInfoView::onOpen() {
    if (const SCMD5020Info* building = chosenBuilding(); building && building->e_new.value > 0)
        VillageCtrl::getInstance().read_new({building->a_id});
}

void VillageBuildInfoView::fill() {
    // Runs before the lookup, so that the building and its timer are read after anything it
    // changes.
    VillageCtrl::getInstance().settleBuildings();
    const SCMD5020Info* building = chosenBuilding();
    if (!building)
        return close();
    const VillageBuildCfg& row = village().rowOf(*building);
    const VillageBuildCfg* next = village().getBuildCfg(row.next_id);
    countsDown = villageRules::hasTimer(*building);
    showLevels(row, next);
    showNeeds(*building, row, next);
    showWork(*building, row, next);
}

void VillageBuildInfoView::showLevels(const VillageBuildCfg& row, const VillageBuildCfg* next) {
    setText("_name", row.title());
    setText("_N_label_info1", row.des);
    setText("_N_label_break_get", std::to_string(row.get_wood));
    setText("_N_label_lvold", "Lv." + std::to_string(row.level));
    setText("_N_label_oldatt", row.valDes);
    presentPicture.show(&row);
    setText("_N_label_lvnew", next ? "Lv." + std::to_string(next->level) : "");
    setText("_N_label_newatt", next ? next->valDes : "0");
    nextPicture.show(next);
}

void VillageBuildInfoView::showNeeds(const SCMD5020Info& building, const VillageBuildCfg& row,
                                     const VillageBuildCfg* next) {
    // Without a next level there is nothing to require or to gain, so both lines are emptied.
    if (!next)
        return clearTxt(t("_N_label_desgov"), t("_N_label_desfrd"));
    showLine("_N_label_desgov", LanguageConfig::phrase("市政厅需求: {0}级", next->main_lv_need),
             verdictColor(next->main_lv_need <= village().getMainLv()));
    // A finished building gains only the difference, one under construction its whole value: with
    // 10 now and 25 next, that is 15 or 10. The town hall shows what it needs instead.
    const int gain = villageRules::isBuilt(building) ? next->pros - row.pros : row.pros;
    if (row.isTownHall())
        showLine("_N_label_desfrd", LanguageConfig::phrase("繁荣度需求: {0}", next->pros_need),
                 verdictColor(next->pros_need <= village().getPros()));
    else
        showLine("_N_label_desfrd", LanguageConfig::phrase("升级增加繁荣度: {0}", gain), Color::COLOR_GREEN);
}

void VillageBuildInfoView::showWork(const SCMD5020Info& building, const VillageBuildCfg& row,
                                    const VillageBuildCfg* next) {
    // Busy covers both a first construction and the upgrade of a finished building.
    const bool built = villageRules::isBuilt(building), busy = !built || villageRules::hasTimer(building);
    // A first construction is paid by its own row, an upgrade by the next one. At the highest
    // level paidFor is null and the cost shows 0.
    const VillageBuildCfg* paidFor = built ? next : &row;
    setText("_N_label_cost_des", LanguageConfig::phrase(built ? "升级消耗:" : "建造消耗:"));
    setText("_N_label_cost", std::to_string(paidFor ? village().WoodNeed(*paidFor) : 0));
    // With no work to hurry there is no price at all, which nullopt keeps apart from a price of 0.
    showSpeedPrice(*this, busy ? std::optional(village().calSpeedCost(building.g_finish_time)) : std::nullopt);
    // The last condition fails only for an idle building at its highest level, the one case with
    // nothing left to start or finish.
    showButton(*b("_N_btn_yes"), busy ? "马上完成" : "升级", busy || next);
    if (busy)
        showLine("_N_label_time",
                 LanguageConfig::phrase(built ? "升级剩余时间：{0}" : "建造剩余时间：{0}",
                                        TimeUtil::getTimeStr(building.g_finish_time)),
                 Color::COLOR_WHITE);
    else if (next)
        showLine("_N_label_time", LanguageConfig::phrase("升级时间：{0}", TimeUtil::secondToTimeStr(next->build_time)),
                 Color::COLOR_WHITE);
    else
        showLine("_N_label_time", LanguageConfig::phrase("该建筑已达到最高等级"), Color::COLOR_RED);
}

void VillageBuildInfoView::showLine(std::string_view label, const std::string& text, std::uint32_t color) {
    setText(label, text);
    t(label)->setColor(color);
}

void VillageBuildInfoView::onYes() {
    const SCMD5020Info* building = chosenBuilding();
    // A finish time of 0 means that no work is running, so the button upgrades; with work running
    // it offers to finish it at once.
    if (building && building->g_finish_time == 0)
        VillageCtrl::getInstance().lvup(building->a_id);
    else
        buildActions::askToFinish(village()._curBuilding);
}

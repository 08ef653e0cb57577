/*
 * Shows the result of one rob in a pop-up window. showResult keeps a copy of the record and opens
 * the window, and fill draws everything from that copy, using robRules for texts and rewards and
 * showRewardCell for the cells.
 */
#include "pvp/rob/PVPResultView.h"

#include "core/color/Color.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "pvp/rob/rewardCells.h"
#include "pvp/rob/robRules.h"
#include "ui/view/setTexts.h"

namespace {

constexpr int spoilsText = 1426, closeText = 1410;
constexpr std::uint32_t streakColor = 0xFFFF36;
constexpr std::string_view boardPicture = "Assets/singleTexture/contentbg/23.png";

} // namespace

void PVPResultView::init() {
    PopWindow::init();
    setUp({.key = PopKey::PVP_RESULT,
           .layout = "rob/rob_result.ui",
           .style = PopManager::WIN_TYPE_PART_SCREEN2,
           .closeButton = "_N_btn_bg_1",
           .closeText = closeText});
}

void PVPResultView::showResult(const SCMD1903& value) {
    // Stored before open(), because fill() reads it.
    result = value;
    open();
}

void PVPResultView::fill() {
    bitmap("_N_bitmap_newbg")->load(boardPicture);
    setTextureByName("_N_bitmapex_resulttitle", result.a_result.value == 1 ? "fight_icon_wz_cg" : "fight_icon_wz_sb");
    // Two wins light stars 1 and 2 and hide the third; beyond three wins all three stay lit.
    for (int star = 1; star <= robRules::winsForStreak; ++star)
        setShown("_N_canvas_resultstar_" + std::to_string(star), star <= result.e_winNum);

    const int bonus = result.f_awardType.value;
    showAward("_N_mc_awardItem1", RobAward::gold, result.b_gold);
    showAward("_N_mc_awardItem2", RobAward::experience, result.c_exp);
    showAward("_N_mc_awardItem3", RobAward::trophies, result.d_jiangbei);
    // For an item the number is its id and rewardOf sets the count to 1, so the cell reads "×1".
    showAward("_N_mc_awardItem4", bonus, result.g_awardNum, "×");
    // Comes after the filling, which takes any kind: a bonus outside 1 to 6 is none of the
    // RobAward kinds, and its cell is hidden.
    setShown("_N_mc_awardItem4", bonus >= RobAward::gold && bonus <= RobAward::trophies);

    // Only exactly three wins are coloured, the same test by which bonusLine picks its phrase.
    t("_N_label_resulttime_2")->setColor(result.e_winNum == robRules::winsForStreak ? streakColor : Color::COLOR_WHITE);
    setTexts(*this, {{"_N_label_bg_1", LanguageConfig::Get(spoilsText)},
                     {"_N_label_resulttime_1", robRules::outcomeLine(result)},
                     {"_N_label_resulttime_2", robRules::bonusLine(result)}});
}

void PVPResultView::showAward(std::string_view cell, int kind, int number, std::string_view beforeCount) {
    showRewardCell(*this, cell, robRules::rewardOf(kind, number), beforeCount);
    // rewardOf gives trophies type 0, so their picture comes from the cell's own icon. It is set
    // each time, since the bonus cell may hold another kind at the next result.
    setShown(q("_N_canvas_jiangbeiIcon", q(cell)), kind == RobAward::trophies);
}

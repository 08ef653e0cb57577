/*
 * Fills the result window's layout from one `SCMD2003`, then makes the reward icons fit above
 * whatever stands at the foot. `show` runs four steps over the record; the last lays out the icons
 * and sets the top of `rewardArea`. `showsRewardsAbove` and `fitRewards` measure from that top and
 * from the icons' height, so they need `show` first. `show` leaves scale and clipping as they
 * were, so a new result needs a new `fitRewards`.
 */
#include "stages/result/ResultSheet.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "items/cards/IconBar.h"
#include "items/cards/RewardCard.h"
#include "items/cards/ScrollerContainer.h"
#include "stages/result/resultRules.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int scoreText = 2006;
constexpr int secondCaptionOffset = 31;
constexpr double leastScale = 0.55;

std::string levelLabel(int level) {
    return "Lv." + std::to_string(level);
}

} // namespace

// The scroller is built from `rewardArea` and `icons`, so those two must stay declared before it
// in the class. The layout has to be loaded by now, as the area takes its x from a label in it.
ResultSheet::ResultSheet(BaseView& view)
    : view(view), rewardArea(view.skin()->add<Sprite>()), icons(make<IconBar>()),
      scroller(rewardArea->add<ScrollerContainer>(icons)) {
    rewardArea->name = "rewardArea";
    icons->name = "rewards";
    rewardArea->setX(view.q("_N_label_jiangliyingling_1")->x());
    view.bitmap("_N_bitmap_newbg")->load("Assets/singleTexture/contentbg/23.png");
}

void ResultSheet::show(const SCMD2003& result) {
    showOutcome(result);
    showGrowth(result);
    showLevelUps(result);
    showRewards(result);
}

void ResultSheet::showOutcome(const SCMD2003& result) {
    view.setTextureByName("_N_bitmapEx_tansuoresult",
                          result.b_isWin.value == 1 ? "fight_icon_wz_cg" : "fight_icon_wz_sb");
    view.setText("_N_label_tansuolv_2", std::to_string(result.l_sexplore.unsignedValue()) + "%");
    view.setText("_N_label_tansuolv_4", std::to_string(result.c_explore.unsignedValue()) + "%");
    setShownLike("_N_label_tansuolv_", result.a_fightType.value != SCMD2003::SWEEP);

    const int energy = result.o_power_cost.unsignedValue();
    view.setText("_N_label_tl_2", std::to_string(energy));
    for (const char* part : {"_N_label_tl_2", "_N_label_tl", "_N_canvas_bottom_new"})
        view.setShown(part, energy > 0);

    // An absent score hides the line, while a score of 0 is still shown.
    const std::optional<int> score = resultRules::scoreOf(result);
    view.setShown("_N_label_jifen", score.has_value());
    view.setText("_N_label_jifen", LanguageConfig::Get(scoreText) + std::to_string(score.value_or(0)));
}

void ResultSheet::showGrowth(const SCMD2003& result) {
    view.setText("_N_label_EXPYL_2", std::to_string(result.p_role_exp));
    view.setText("_N_label_EXP_2", std::to_string(result.h1_exp));
    view.setText("_N_label_LV_1", levelLabel(result.h2_levAfterAward.value));
    const double width = resultRules::barWidth(result.h3_expAfterAward, result.h4_expTotalAfterAward);
    view.setShown("_N_canvas_bottom_5", width > 0);
    view.q("_N_canvas_bottom_5")->setWidth(width);
}

void ResultSheet::showLevelUps(const SCMD2003& result) {
    setShownLike("_N_label_shengjiyingling_", !result.j_levUpYl.empty());
    for (int index = 0; index < resultRules::listedLevelUps; ++index) {
        const std::string row = std::to_string(index + 1);
        const bool isUsed = index < std::ssize(result.j_levUpYl);
        for (const char* part :
             {"_N_label_jiangliyingling_", "_N_label_lvqian_", "_N_canvas_jiantou_", "_N_label_lvhou_"})
            view.setShown(part + row, isUsed);
        // Rows past the end of the list stop here, before `j_levUpYl` is read at that index. With
        // two level-ups, rows 3 to 6 are only hidden.
        if (!isUsed)
            continue;
        const SCMD2003YLLevUp& levelUp = result.j_levUpYl[index];
        const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(levelUp.a_mercCfgId.value);
        view.setText("_N_label_jiangliyingling_" + row, hero ? hero->name : "");
        view.setText("_N_label_lvqian_" + row, levelLabel(levelUp.b_levPre.value));
        view.setText("_N_label_lvhou_" + row, levelLabel(levelUp.c_levNext.value));
    }
}

void ResultSheet::showRewards(const SCMD2003& result) {
    const int top = resultRules::rewardsTop(result.j_levUpYl.size());
    icons->showIcons(resultRules::heroesOf(result), resultRules::goodsOf(result));
    rewardArea->setY(top);
    view.q("_N_label_jiangli_1")->setY(top);
    view.q("_N_label_jiangli_2")->setY(top + secondCaptionOffset);
    // Read after `showIcons`, which settles the height: without rewards the captions go too.
    setShownLike("_N_label_jiangli_", icons->rowsHeight() > 0);
}

double ResultSheet::roomAbove(double bottom) const {
    return std::max(0.0, bottom - rewardArea->y());
}

bool ResultSheet::showsRewardsAbove(double bottom) const {
    // Room for one card at the least scale is enough, or for the rows if they are lower. With no
    // rewards the need is 0 and the answer is yes.
    return roomAbove(bottom) >= leastScale * std::min<double>(icons->rowsHeight(), RewardCard::side);
}

double ResultSheet::fitRewards(double bottom) {
    const double room = roomAbove(bottom), wanted = icons->rowsHeight();
    // Everything shrinks together if a scale of 0.55 or more will do: rows 400 high in a room of
    // 300 get 0.75. Rows 1000 high would need 0.3, so the scale is taken from a single row
    // instead, held between 0.55 and 1, and the rest scrolls.
    const double scaleOfAll = room / std::max(wanted, 1.0), scaleOfOneRow = room / RewardCard::side;
    const double scale = std::clamp(scaleOfAll >= leastScale ? scaleOfAll : scaleOfOneRow, leastScale, 1.0);
    // Counted in the area's own units, before scaling, hence the division: a room of 300 at 0.75
    // holds 400 of them.
    const double inSight = std::round(std::min(room / scale, wanted)); // no further: buttons may stand below
    rewardArea->setScale(scale);
    scroller->showContent(static_cast<int>(wanted), static_cast<int>(inSight));
    rewardArea->setClipRect(Rect{0, 0, ScrollerContainer::side, inSight});
    return rewardArea->y() + std::min(scale * wanted, room);
}

void ResultSheet::setShownLike(std::string_view pattern, bool shown) {
    shown ? view.showLike(pattern) : view.hideLike(pattern);
}

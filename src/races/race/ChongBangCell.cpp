/*
 * Draws one prize row of the ranking race and handles the taps on it. `raceRules::lookOf` reduces
 * the row, the current tab and whether its activity is open to one `Look`, and the style, the
 * names and the button all follow from that. A claim goes out through `ChongBangCtrl`; the cell
 * changes nothing itself and is drawn again when the reply has reached the controller.
 */
#include "races/race/ChongBangCell.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "pages/ShowContentEvent.h"
#include "races/race/ChongBangCtrl.h"
#include "ui/widgets/usable.h"
#include "welfare/activityRules.h"

using raceRules::Look;

namespace {

constexpr int prizeCaption = 1013, conditionCaption = 1322, winnerCaption = 1323, claimedText = 187;
constexpr int outOfReachText = 253, toRankingText = 1727, claimText = 1728;
constexpr int giftPackCategory = 2;

} // namespace

void ChongBangCell::onInitView() {
    card = CardFrame(*this, {"_N_cav_sframe", "_N_bte_jltb"});
    prizeText = make<ColorTxt>(t("_N_lbl_jl").get());
    setText("_N_lbl_jlbq", LanguageConfig::phrase("{0}：", LanguageConfig::Get(prizeCaption)));
    setText("_N_lbl_tjbq", LanguageConfig::Get(conditionCaption));
    setText("_N_lbl_ylq", LanguageConfig::Get(claimedText));
    bindTouchEvent("_N_btn_lq", {this, &ChongBangCell::onButtonTap});
    bindTouchEvent("_N_bte_jltb", {this, &ChongBangCell::onPrizeTap});
    ItemCell::onInitView();
}

void ChongBangCell::showItem(const ChongBangVo& row) {
    // The name comes from the row's id, such as "row7" for id 7, and so does not depend on the
    // place in the list.
    name = "row" + std::to_string(row.id);
    // Cells are filled anew for other rows, so an unknown item must clear the picture rather than
    // leave the former one.
    if (const ItemCfg* item = ItemManager::getInstance().get_cfg(row.goodsId))
        card.showItem(*item);
    else
        card.showPicture("", CardFrame::plainGrade);
    setText("_N_lbl_tj", row.tiaoJianStr);
    prizeText->setTxt(row.prizeStr);

    const RaceTab& tab = ChongBangCtrl::getInstance().currentTab();
    const Look look = raceRules::lookOf(row, tab, activityRules::isActivityOpenById(tab.activityId));
    c("_row")->setStyle(look == Look::claimable ? "RowGold" : "Row");
    setShown("_N_lbl_ylq", look == Look::claimed);
    showName(row, look);
    showButton(look);
}

// The two labels change their roles. For a leader the first holds the player's name and the second
// the score; for a prize won by another the first holds the caption and the second the winner's
// name. In the other looks both are hidden, along with the frame.
void ChongBangCell::showName(const ChongBangVo& row, Look look) {
    for (const char* part : {"_N_lbl_hjwjbq", "_N_lbl_name", "_N_cav_mframe"})
        setShown(part, look == Look::leader || look == Look::wonByAnother);
    setText("_N_lbl_hjwjbq", look == Look::leader ? row.playerName : LanguageConfig::Get(winnerCaption));
    setText("_N_lbl_name", look == Look::leader ? row.itegration : row.playerName);
}

// The button shows in three looks: claimable and leading to the ranking, where it can be pressed,
// and out of reach, where it is visible but disabled. In the remaining looks it is hidden.
void ChongBangCell::showButton(Look look) {
    const bool claims = look == Look::claimable, leadsOn = look == Look::toRanking;
    Scale9Button& button = *b("_N_btn_lq");
    button.setVisible(claims || leadsOn || look == Look::outOfReach);
    button.setStyle(leadsOn ? "ButtonSea" : "Button1");
    setUsable(button, claims || leadsOn);
    setText("_N_btn_lq", LanguageConfig::Get(claims ? claimText : leadsOn ? toRankingText : outOfReachText));
}

// The tab's kind decides, not the look: a tab with claimed rows sends the claim for this row's id,
// and the others open the ranking of the tab. This agrees with the button only as long as `lookOf`
// gives `toRanking` on those other tabs alone.
void ChongBangCell::onButtonTap() {
    ChongBangCtrl& race = ChongBangCtrl::getInstance();
    if (race.currentTab().rows == RaceTab::Rows::claimed)
        race.claimPrize(data()->id);
    else
        ShowContentEvent::send(ContentType::TYPE_RANK, race.currentTab().rankKey);
}

// Only gift packs have contents to ask for; other items, and ids missing from the table, ignore
// the tap.
void ChongBangCell::onPrizeTap() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(data()->goodsId);
    if (item && item->type_1 == giftPackCategory)
        ItemController::getInstance().request_bagInfo(data()->goodsId);
}

/*
 * Draws one prize: its gift, its condition and one of two button groups. A prize that the server
 * hands out shows a note and a button to look, while a claimable one shows the winner and the
 * claim button. Both buttons call the prize's own pressed handler, so the page that fills the list
 * decides what a tap does.
 */
#include "summon/cards/YLCallActivityItem.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int handedOutText = 1296, winnerText = 1297, lookText = 1485;

} // namespace

void YLCallActivityItem::onInitView() {
    // The card has to exist before showItem, since showGift draws into it.
    gift = CardFrame(*this, {"_frame", "_N_bit_wupin"});
    setText("_N_lbl_shuoming", LanguageConfig::Get(handedOutText));
    setText("_N_btn_look", LanguageConfig::Get(lookText));
    // The prize is read through data() at the tap and not captured, so a cell that was given
    // another prize acts for the one it now shows.
    bindTouchEvent("_N_bit_wupin", {this, [this] { ItemController::getInstance().request_bagInfo(data()->giftId); }});
    bindTouchEvent({"_N_btn_look", "_N_btn_lingqu"}, {this, [this] { data()->pressed(); }});
    ItemCell::onInitView();
}

void YLCallActivityItem::showItem(const Prize& prize) {
    name = "prize" + std::to_string(prize.id);
    showGift(prize.giftId);
    setText("_N_lbl_tj", prize.condition);
    const bool isHandedOut = prize.button == Prize::Button::look;
    for (const char* part : {"_N_lbl_shuoming", "_N_lbl_smdii", "_N_btn_look"})
        setShown(part, isHandedOut);
    for (const char* part : {"_N_lbl_hdz", "_N_lbl_name", "_N_btn_lingqu"})
        setShown(part, !isHandedOut);
    showClaim(prize);
}

// A gift without a config row still draws, with an empty picture and name in the plain grade, so
// nothing of the cell's previous gift stays.
void YLCallActivityItem::showGift(int giftId) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(giftId);
    const int grade = item ? item->quality : CardFrame::plainGrade;
    gift.showPicture(item ? item->IconPath() : "", grade);
    setText("_N_lbl_djmc", item ? item->name : "");
    t("_N_lbl_djmc")->setColor(Color::StarColor(grade));
}

void YLCallActivityItem::showClaim(const Prize& prize) {
    setText("_N_lbl_hdz", prize.winner.empty() ? "" : LanguageConfig::Get(winnerText));
    setText("_N_lbl_name", prize.winner);

    // Only claim makes the button usable and the row golden. With greyClaim the button stays in
    // view but can't be used.
    const bool mayClaim = prize.button == Prize::Button::claim;
    setUsable(*b("_N_btn_lingqu"), mayClaim);
    c("_row")->setStyle(mayClaim ? "RowGold" : "Row");
}

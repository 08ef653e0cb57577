/*
 * Paints one row of the friends' list and turns taps on it into requests. Captions and listeners
 * are bound in onInitView, while showItem paints whatever row the cell is given; the listeners
 * read data() at the tap, so they act on the row the cell holds then. Whether the page is a picker
 * is asked of friendRules at each painting.
 */
#include "social/friends/LianXiRenCellRender.h"

#include "core/assets/heroPictures.h"
#include "core/tables/LanguageConfig.h"
#include "social/friends/FriendRequest.h"

namespace {

constexpr int honourText = 1389, giveText = 1390, takeText = 1391;
constexpr std::string_view giveButton = "_L_btn_zengsong", takeButton = "_L_btn_lingqu", tickBox = "_N_canvas_gou_bg";

} // namespace

void LianXiRenCellRender::onInitView() {
    setText("_L_label_rytext", LanguageConfig::Get(honourText));
    bindRequest(giveButton, giveText, &FriendRequest::zengSong);
    bindRequest(takeButton, takeText, &FriendRequest::lingQu);
    bindTouchEvent("player", {this, [this] { FriendRequest::requestFriendInfo(data()->id); }});
    bindTouchEvent(tickBox, {this, [this] { friendRules::togglePick(*data()); }});
    ItemCell::onInitView();
}

void LianXiRenCellRender::bindRequest(std::string_view button, int caption, void (*request)(int)) {
    setText(button, LanguageConfig::Get(caption));
    bindTouchEvent(button, {this, [this, button, request] {
                                // The state that showItem gave the button is checked at the tap,
                                // so a row with zengSong at 1 sends no gift.
                                if (b(button)->enabled())
                                    request(data()->id);
                            }});
}

void LianXiRenCellRender::showItem(const FriendRow& row) {
    name = "friend" + std::to_string(row.id);
    bitmap("_L_icon_txicon")->load(heroPictures::headOfAnother(row.head));
    setText("_L_label_nametext", row.nameTxt);
    setText("_L_label_lvtext", "Lv." + std::to_string(row.level));
    setText("_L_label_rynumtext", std::to_string(row.queue));

    const bool picking = friendRules::isPicking(), picked = picking && friendRules::isPicked(row.id);
    const bool hasGift = row.lingQu == 1;
    // In the picker gold follows the tick alone: a row with lingQu at 1 but no tick stays plain
    // there.
    c("_row")->setStyle((picking ? picked : hasGift) ? "RowGold" : "Row");
    setShown(tickBox, picking);
    setShown("_N_canvas_gou", picked);
    setShown(giveButton, !picking);
    setShown(takeButton, !picking);
    b(giveButton)->setEnabled(row.zengSong == 0);
    b(giveButton)->setGreyedOut(row.zengSong != 0);
    b(takeButton)->setEnabled(hasGift);
    b(takeButton)->setGreyedOut(!hasGift);
}

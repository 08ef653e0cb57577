/*
 * Dresses one card from a reward row and a face, and covers the change of face with a turning
 * clip. `showFace` sets picture, badge, marks and button from its arguments alone and keeps
 * `itemId` and `drawable` for later questions. `flip` hides the skin, so each flip needs a
 * `showFace` after it to bring the card back.
 */
#include "welfare/cardDraw/DrawCard.h"

#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"
#include "tips/warn.h"
#include "welfare/cardDraw/LoginRewardVo.h"

namespace {

constexpr std::string_view cardPicture = "Assets/GoodsIcon/75.png", backPicture = "Assets/GoodsIcon/2000.png";
constexpr std::string_view flipFile = "Assets/Effects/ui/continueLoginReward/fanzhuan.atf";
constexpr Point flipPlace{40, 57};
constexpr int foodItem = 5140, onlyFoodText = 22;

bool hasMoreToTell(int itemId) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    return itemId == foodItem || (item && item->showType > 0);
}

} // namespace

void DrawCard::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void DrawCard::onInitView() {
    frame = {*this, {"_N_canvas_iconbg", "_N_bitmap_icon", "countBadge", "_N_numTxt"}};
    bitmap("_N_bitmap_bg")->load(cardPicture);
    bindTouchEvent({"_N_bitmap_bg", "_N_bitmap_icon"}, {this, [this] { tapped(); }});
    bindTouchEvent("_N_btn_view", {this, &DrawCard::viewItem});
}

void DrawCard::showFace(Face face, const LoginRewardVo* row) {
    turning.stop();
    skin()->setVisible(true);
    const SCMD1299Info reward = row ? row->reward() : SCMD1299Info{};
    const bool isFaceUp = face != Face::back && face != Face::drawable;
    const AwardLook look = isFaceUp ? awardLook(reward.a_type.value, reward.b_cfg.value) : AwardLook{};
    // A hero or a missing row leaves 0, which `hasMoreToTell` must not take for an item.
    itemId = reward.a_type.value == AwardType::item ? reward.b_cfg.value : 0;
    drawable = face == Face::drawable;

    frame.showPicture(isFaceUp ? look.picture : std::string(backPicture), look.grade);
    if (look.picture.empty())
        frame.hideBadge();
    else
        frame.showBadge(std::to_string(reward.c_num));
    // A redraw drops the choice, so the window has to call `setChosen(true)` after `showFace`.
    setChosen(false);
    setShown("_N_canvas_jy", isFaceUp && reward.a_type.value == AwardType::hero);
    setShown("_N_bitmap_click", drawable);
    setShown("_N_bitmap_get", face == Face::taken);
    // The button and the name exclude each other: where the button shows, the name is blank.
    const bool hasButton = hasMoreToTell(itemId) && (face == Face::open || face == Face::taken);
    setShown("_N_btn_view", hasButton);
    setText("prizeName", hasButton ? "" : look.name);
}

void DrawCard::flip() {
    skin()->setVisible(false);
    // 2 * 500 / 1000.0 gives 1 second; `showFace` cuts the clip short when it comes earlier.
    turning.play(*this, flipFile, {.place = flipPlace, .seconds = 2 * flipMillis / 1000.0, .frameRate = 21});
}

void DrawCard::viewItem() const {
    if (itemId == foodItem)
        warn(onlyFoodText);
    else
        EquipComposeMrg::getInstance().showComparison(itemId);
}

/*
 * Draws the VIP window from the VIP model and keeps just two choices of its own: the page of
 * privileges being read and the gift pack being looked at. They move independently: the arrows
 * change the page, the strip changes the pack. fill first makes sure that the chosen pack is still
 * on sale, then redraws progress, page, strip and pack. Buying is handed to VipController, and
 * topping up closes the window and leads to the storefront.
 */
#include "recharge/vip/VIPView.h"

#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"
#include "recharge/cards/PackStrip.h"
#include "recharge/cards/giftFrame.h"
#include "recharge/vip/VipController.h"
#include "recharge/vip/vipRules.h"
#include "ui/widgets/usable.h"
#include "vip/VipManager.h"
#include "welfare/WelfareManager.h"

#include <algorithm>

namespace {

constexpr PackStripLook packStrip{"vip/item_bag.ui", "_N_label_name", "_N_choose_canvas_gou", 160};
constexpr int slotsInPack = 4;
constexpr int packWorthText = 835, nowText = 1474, missingText = 1476, packTitleText = 1354, noPackText = 1473;
constexpr int buyPackText = 1475, closeText = 1410, topUpText = 1478;

VipManager& vip() {
    return VipManager::getInstance();
}

std::string slotName(int index) {
    return "_item_" + std::to_string(index + 1);
}

// A missing pack counts as an empty one. showPack and openContent both read the contents through
// here, so that a slot's index means the same item when it is drawn and when it is touched.
std::vector<SCMD501PageGoods> contentsOf(const SCMDVIPAWARD* pack) {
    return pack ? vipRules::sortedContents(*pack) : std::vector<SCMD501PageGoods>();
}

} // namespace

void VIPView::init() {
    PopWindow::init();
    setUp({.key = PopKey::VIP,
           .layout = "vip/VIP.ui",
           .style = PopManager::WIN_TYPE_PART_SCREEN1,
           .veil = Veil::night,
           .closeButton = "_N_btn_close_1",
           .closeText = closeText});
}

void VIPView::onInitView() {
    bitmap("_N_bitmap_mainbgnew")->load("Assets/singleTexture/contentbg/23.png");
    setText("_N_label_yj", LanguageConfig::Get(packWorthText));
    setText("_N_label_yj_2", LanguageConfig::Get(nowText));
    setText("_N_label_tishi_3", LanguageConfig::Get(missingText));
    // The bar's full width has to be read here, before showProgress first shrinks the element;
    // later the element's own width is already a scaled one.
    barWidth = q("_N_canvas_bottom_5")->width();

    strip = make<PackStrip>(packStrip, q("_item_bag"));
    strip->onSelect({this, [this](const StripPack& pack) { choosePack(pack.level); }});
    for (int index = 0; index < slotsInPack; ++index)
        bindTouchEvent(slotName(index), {this, [this, index] { openContent(index); }});
    bindTouchEvent("_N_cb_jtleft", {this, [this] { turnPage(-1); }});
    bindTouchEvent("_N_cb_jtright", {this, [this] { turnPage(1); }});
    bindButton("_N_btn_charge", topUpText, {this, &VIPView::openStorefront});
    bindButton("_N_btn_buy", buyPackText, {this, [this] {
                                               // Level 0 means that no pack is chosen, so there is
                                               // nothing to offer.
                                               if (packLevel != 0)
                                                   VipController::getInstance().offerPack(packLevel);
                                           }});
}

void VIPView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &VIPView::refresh});
    on.notification(MGEvents::EVENT_VIP_CHANGE, {this, [this] {
                                                     // A rise in level may move the first allowed page
                                                     // past the one on show. The page is only ever raised
                                                     // here, so a player who has leafed further ahead
                                                     // stays there. It must happen before the refresh,
                                                     // which would otherwise work from the old page.
                                                     pageLevel =
                                                         std::max(pageLevel, vipRules::firstPage(vip().vipLev()));
                                                     refresh();
                                                 }});
    on.notification(MGEvents::EVENT_VIP_NEXT_AWARD_CHANGE, {this, &VIPView::refresh});
}

// The page starts over at each opening. The chosen pack is left alone, since fill replaces it if
// it is no longer on sale.
void VIPView::onOpen() {
    pageLevel = vipRules::firstPage(vip().vipLev());
}

void VIPView::fill() {
    const std::vector<const VipLevelVo*> onSale = vip().getVipLevelsArr();
    // The chosen pack may have been sold since the last fill. With packs 2, 3 and 5 on sale and 2
    // chosen, buying 2 leaves 3 and 5, and the choice moves to 3. An empty list gives 0, which the
    // other methods take as no pack.
    if (std::ranges::count(onSale, packLevel, &VipLevelVo::id) == 0)
        packLevel = onSale.empty() ? 0 : onSale.front()->id;
    showProgress();
    showPage();
    choosePack(packLevel);
}

void VIPView::askServer() {
    vip().requstVipInfo();
}

void VIPView::turnPage(int step) {
    // The lower end follows the player's current level, so pages below it can't be reached; a step
    // past either end leaves the page where it is.
    pageLevel = std::clamp(pageLevel + step, vipRules::firstPage(vip().vipLev()), VipLevelVo::HIGHEST_LEVEL);
    showPage();
}

// The strip is rebuilt as well as the pack, because the mark of the chosen one is part of each
// entry's data.
void VIPView::choosePack(int level) {
    packLevel = level;
    showStrip();
    showPack();
}

void VIPView::openContent(int index) const {
    // A pack may have fewer items than the window has slots, so the index is checked before the
    // item is read.
    if (const auto contents = contentsOf(vip().getVipAwardsById(packLevel)); index < std::ssize(contents))
        giftFrame::openDetails(contents[index].a_id);
}

void VIPView::openStorefront() {
    close();
    // This is the key whose event StorefrontCtrl answers with the page for the channel.
    ShowContentEvent::send(ContentType::WELFARE_CZ, PopKey::UI_WELFARE_CZ);
}

void VIPView::showProgress() {
    const int level = vip().vipLev(), charged = vip().hasCharge(), missing = vip().nextLevCharge();
    setText("_N_label_LV_1", LanguageConfig::phrase("lv.{0}", level));
    setText("_N_label_tishi_1", vipRules::progressText(level, charged, missing));
    setText("_N_label_tishi_2", std::to_string(missing));
    const double share = vipRules::progress(charged, missing);
    // The share is applied to the stored full width, not to the present one: at a full width of
    // 400, a share of 0.25 gives 100, however often this runs. At a share of 0 the bar is hidden
    // altogether.
    q("_N_canvas_bottom_5")->setWidth(barWidth * share);
    setShown("_N_canvas_bottom_5", share > 0);
}

void VIPView::showPage() {
    // Each arrow shows the level that it leads to. The conditions match the limits in turnPage, so
    // an arrow disappears exactly where a step would have no effect.
    showArrow("left", pageLevel > vipRules::firstPage(vip().vipLev()), pageLevel - 1);
    showArrow("right", pageLevel < VipLevelVo::HIGHEST_LEVEL, pageLevel + 1);
    setText("_N_label_dqtq", vip().getVipTitleStr(pageLevel));
    const VipLevelVo* row = vip().getVipLevelById(pageLevel);
    if (!row)
        return;
    // Privileges fill the labels text_1, text_2 and so on in the row's order, each worded with
    // what the player has already used of that type.
    for (int line = 1; const SCMDVIPPrivilege& privilege : row->privilegesArr())
        setText("text_" + std::to_string(line++),
                vipRules::privilegeLine(privilege, vip().getHasGoneByYpe(privilege.a_type.value)));
}

// The side is part of the element names, so "left" reaches _N_cb_jtleft, _N_label_vip_left and
// _N_label_vip_left_2. It must stay "left" or "right" to match the layout.
void VIPView::showArrow(const std::string& side, bool shown, int level) {
    setShown("_N_cb_jt" + side, shown);
    setText("_N_label_vip_" + side, shown ? "VIP" : "");
    setText("_N_label_vip_" + side + "_2", shown ? std::to_string(level) : "");
}

void VIPView::showStrip() {
    std::vector<StripPack> packs;
    for (const VipLevelVo* row : vip().getVipLevelsArr())
        packs.push_back({.level = row->id,
                         .itemId = row->itemId,
                         .caption = LanguageConfig::phrase("VIP{0}", row->id),
                         .isReached = row->id <= vip().vipLev(),
                         .isChosen = row->id == packLevel});
    strip->setPacks(packs);
}

// Without a pack the title says so, the prices are hidden and the buy button is unusable; the
// contents are then empty, which also hides every slot.
void VIPView::showPack() {
    const SCMDVIPAWARD* pack = packLevel != 0 ? vip().getVipAwardsById(packLevel) : nullptr;
    const double factor = WelfareManager::getInstance().getHDValue(VipController::PACK_PRICE_FACTOR);
    setText("_N_label_vipTf",
            pack ? LanguageConfig::substitute(packTitleText, packLevel, packLevel) : LanguageConfig::Get(noPackText));
    setText("_N_label_price1", pack ? std::to_string(pack->c_highPrice) : "");
    setText("_N_label_price2", pack ? vipRules::priceText(pack->b_price, factor) : "");
    setShown("prices", pack != nullptr);
    setUsable(*b("_N_btn_buy"), pack != nullptr);

    const std::vector<SCMD501PageGoods> contents = contentsOf(pack);
    // Slots past the end of the contents are hidden, and items past the fourth are not shown. A
    // pack with two items fills slots 0 and 1 and hides 2 and 3.
    for (int index = 0; index < slotsInPack; ++index) {
        const auto slot = q(slotName(index));
        slot->setVisible(index < std::ssize(contents));
        if (!slot->visible())
            continue;
        giftFrame::show(*this, slot, contents[index].a_id);
        t("_N_label_name", slot)->setText(std::to_string(contents[index].b_num));
    }
}

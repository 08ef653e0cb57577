/*
 * Lists the VIP gift packs that the player has not bought, one cell for each. The window gives the
 * list its packs again when the activities or the next award change; each cell draws its pack's
 * price, level and contents, and decides whether its button can be used. Buying goes through
 * VipController, which asks first.
 */
#include "recharge/vip/VipRewardListView.h"

#include "core/display/PopKey.h"
#include "core/notify/notifications.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "recharge/cards/giftFrame.h"
#include "recharge/vip/VipController.h"
#include "recharge/vip/vipRules.h"
#include "tips/awards/awardRules.h"
#include "ui/widgets/usable.h"
#include "vip/VipManager.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int contentSlots = 5;
constexpr int worthText = 835, priceText = 836, lockedText = 837, buyForText = 838;

// Only the last digit counts, so 12 picks the style for 2. This lets showLevel pass a whole level
// for its units.
std::string digitStyle(int digit) {
    return "Canvas" + std::to_string(Global::VIP_STYLE_ARRAY[digit % 10]);
}

} // namespace

void VipAwardCell::onInitView() {
    // The pack is read at the touch and not when the handler is bound, because a cell can be given
    // another pack later.
    bindTouchEvent("_N_btn_buy", {this, [this] { VipController::getInstance().offerPack(data()->d_lev.value); }});
    for (int slot = 1; slot <= contentSlots; ++slot)
        bindTouchEvent("_N_itemPiic" + std::to_string(slot), {this, [this, slot] { openHero(slot); }});
    ItemCell::onInitView();
}

void VipAwardCell::showItem(const SCMDVIPAWARD& pack) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(pack.a_id);
    // A pack whose item is not in the item table leaves its cell hidden. Visibility is set both
    // ways, so a cell that is used again for a known item reappears.
    skin()->setVisible(item != nullptr);
    if (!item)
        return;
    const double factor = WelfareManager::getInstance().getHDValue(VipController::PACK_PRICE_FACTOR);
    setText("_N_label_name", item->name);
    setText("_N_label_info", item->desc());
    setText("_N_label_des", LanguageConfig::phrase("{0}:{1}", LanguageConfig::Get(worthText), pack.c_highPrice));
    // The reduction is shown as a sum and not worked out: a price of 100 with a factor of 0.8
    // reads "100 * 0.8". At a factor of 1 or more the price stands alone.
    setText("_N_label_price", LanguageConfig::Get(priceText) + std::to_string(pack.b_price) +
                                  (factor < 1 ? " * " + numberText(factor) : ""));
    // A level below 1 is shown as 1; this affects the picture only, not the check on buying.
    showLevel(std::max<int>(pack.d_lev.value, 1));

    const bool mayBuy = vipRules::mayBuy(pack, VipManager::getInstance().vipLev());
    const auto button = b("_N_btn_buy");
    button->setText(LanguageConfig::Get(mayBuy ? buyForText : lockedText));
    setUsable(*button, mayBuy);

    // Slots count from 1, as the layout's names do, and contents from 0. Slots without an item get
    // null, which hides them.
    for (int slot = 1; slot <= contentSlots; ++slot)
        showContent(slot, slot <= std::ssize(pack.e_pageGoods) ? &pack.e_pageGoods[slot - 1] : nullptr);
}

// Level 7 uses the single digit; level 12 hides it and shows 1 on the left and 2 on the right. Two
// digits are the most that fit, so 100 would not come out right.
void VipAwardCell::showLevel(int level) {
    setShown("_N_viplv", level < 10);
    setShown("_T_vip_num_l", level >= 10);
    setShown("_T_vip_num_r", level >= 10);
    c("_N_viplv")->setStyle(digitStyle(level));
    c("_T_vip_num_l")->setStyle(digitStyle(level / 10));
    c("_T_vip_num_r")->setStyle(digitStyle(level));
}

void VipAwardCell::showContent(int slot, const SCMD501PageGoods* content) {
    // Every element of a slot ends in its number, so slot 3 uses content3, _N_itemPiic3 and so on.
    const auto named = [slot](const char* part) { return part + std::to_string(slot); };
    setShown(named("content"), content != nullptr);
    if (!content)
        return;
    const AwardLook look = awardLook(AwardType::item, content->a_id);
    CardFrame(*this, {named("_N_itemTab"), named("_N_itemPiic")}).showPicture(look.picture, look.grade);
    setText(named("_N_itemnum"), std::to_string(content->b_num));
    const auto label = t(named("_N_itemname"));
    label->setText(look.name);
    label->setColor(look.nameColor);
    heroMarks::showElite(*c(named("_N_itembq")), look.rank);
}

void VipAwardCell::openHero(int slot) const {
    // at() throws for a slot beyond the contents, so this relies on empty slots being hidden and
    // out of reach.
    const ItemCfg* item = ItemManager::getInstance().get_cfg(data()->e_pageGoods.at(slot - 1).a_id);
    // Only items that stand for a hero open details; a touch on another item does nothing.
    if (item && item->role_cfg > 0)
        giftFrame::openDetails(item->id);
}

void VipRewardListView::init() {
    PopWindow::init();
    setUp({.key = PopKey::VIP_AWARD_LIST,
           .layout = "vip/viplibaoview.ui",
           .parents = {PopKey::MAINVIEW, PopKey::VIP},
           .style = PopManager::WIN_TYPE_PART_SCREEN1,
           .veil = Veil::night,
           .closeButton = "_N_btn_fanhui"});
}

void VipRewardListView::onInitView() {
    list = make<VipAwardList>(QVLayout{.ItemWidth = 576, .ItemHeight = 200, .PageSize = 3, .RowSpace = 3});
    replaceElement(list, q("_N_list_ctn"));
}

void VipRewardListView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &VipRewardListView::refresh});
    on.notification(MGEvents::EVENT_VIP_NEXT_AWARD_CHANGE, {this, &VipRewardListView::refresh});
}

void VipRewardListView::fill() {
    list->setItems(VipManager::getInstance().unBuyVipAwards(), &SCMDVIPAWARD::a_id);
}

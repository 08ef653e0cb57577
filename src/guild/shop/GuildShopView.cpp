/*
 * Shows one of the guild's two shops at a time, together with the player's own devotion. The type
 * on show is kept in shop, which the two buttons change through showShop. The page first draws
 * what GuildManager holds and draws it again when the goods or the guild's details arrive.
 */
#include "guild/shop/GuildShopView.h"

#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"

namespace {

constexpr int ownDevotionText = 1740;
constexpr QVLayout wareRows{.ItemWidth = 595, .ItemHeight = 115, .PageSize = 3, .RowSpace = 9};
// These pairs serve both for binding the buttons and for marking the chosen one, so the two cannot
// drift apart.
constexpr std::pair<const char*, int> shopButtons[] = {{"_N_btn_sckc", SCMD1151Info::NORMAL},
                                                       {"_N_btn_xszp", SCMD1151Info::SPECIAL}};

} // namespace

void GuildShopView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_shop.ui");
}

void GuildShopView::onInitView() {
    list = make<GuildShopList>(wareRows);
    replaceElement(list, q("_N_bitmap_shopList"));
    // Each callback keeps its own copy of the type, since the loop's variables are gone when the
    // button is tapped.
    for (const auto& [button, type] : shopButtons)
        bindTouchEvent(button, {this, [this, wanted = type] { showShop(wanted); }});
}

void GuildShopView::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &GuildShopView::showDevotion});
    // Passing the current shop redraws its goods without changing the player's choice.
    for (const std::string_view change : {GuildEvent::GUILD_SHOP_LIST_UPDATE, GuildEvent::GUILD_INFO_CHANGE})
        on.notification(change, {this, [this] { showShop(shop); }});
}

void GuildShopView::onActive() {
    showDevotion();
    showShop(shop);
}

void GuildShopView::askServer() {
    GuildController::getInstance().requestDetails(); // the guild's level opens its goods
    GuildController::getInstance().toGetShopList();
}

void GuildShopView::showDevotion() {
    setText("_N_lbl_zgxz",
            LanguageConfig::Get(ownDevotionText) + std::to_string(GuildManager::getInstance().getMyDevote()));
}

void GuildShopView::showShop(int wanted) {
    shop = wanted;
    // Both buttons are styled each time, so the one chosen before loses its red.
    for (const auto& [button, type] : shopButtons)
        b(button)->setStyle(type == shop ? "ButtonRed" : "ButtonSea");
    list->setItems(GuildManager::getInstance().getShopListByType(shop),
                   [](const SCMD1151Info& entry) { return entry.b_goodsId.value; });
}

/*
 * Shows the offers and the balance for one type of points, which it derives from its own page key.
 * `fill` does all the drawing, on activation and after each change in the economy. It compares the
 * balance with the one it showed last to decide whether the chosen counts, kept in `FairyMgr`,
 * still stand.
 */
#include "treasures/cards/FairyChangeView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "treasures/cards/FairyChangeItem.h"
#include "treasures/fairies/FairyMgr.h"

namespace {

using namespace FairyInstance;

constexpr int balanceText = 1523;

// The title, the balance, the sign and the offers all follow from this number, so a further shop
// key needs a case here. An unknown key gives 0, which is passed on as it is.
int pointTypeOf(int key) {
    switch (key) {
    case PopKey::HZ_COPY_JIFEN: return FAIRY_CHANEG_TYPE_EMBLEM;
    case PopKey::UI_FAIRY_CHANGE: return FAIRY_CHANEG_TYPE_FAIRY;
    case PopKey::UI_GUILD_BATTLE_CHANGE: return FAIRY_CHANEG_TYPE_GULID_BATTLE;
    case PopKey::YINGLING_ZH_CHANGE: return FAIRY_CHANEG_TYPE_ZH;
    case PopKey::PVP_EXCHANGE: return FAIRY_CHANGE_TYPE_ARENA;
    case PopKey::RUNE_STAR: return FAIRY_CHANGE_TYPE_RUNE;
    default: return 0;
    }
}

} // namespace

void FairyChangeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({FairyCard::LAYOUT, FairyChangeItem::LAYOUT}, {this, [this] { setUiRPath("fairy/fairy_change.ui"); }});
}

void FairyChangeView::onInitView() {
    list = make<FairyChangeList>(QVLayout{.ItemWidth = 595, .ItemHeight = 124, .PageSize = 4, .RowSpace = 0});
    replaceElement(list, q("_N_list"));
}

void FairyChangeView::listen(Listening& on) {
    on.notification(EconomyEvent::ECONOMY_CHANGE, {this, &FairyChangeView::fill});
}

void FairyChangeView::onActive() {
    ContentView::onActive();
    // An empty optional equals no number, so the `fill` that follows clears the counts even if the
    // balance is the same as last time.
    shownPoints.reset();
    fill();
}

void FairyChangeView::fill() {
    const int type = pointTypeOf(key);
    const std::int64_t points = FairyMgr::getTypePoint(type);
    setText("_N_label_jifen_1",
            type == FAIRY_CHANGE_TYPE_RUNE ? LanguageConfig::phrase("当前星星：") : LanguageConfig::Get(balanceText));
    setText("_N_label_jifen_2", std::to_string(points));
    setTextureByName("sign", "points_" + std::to_string(type));
    // `exchange` stores the new balance and returns the old one: going from 100 to 80 clears the
    // counts, while 80 to 80 keeps them. This has to come before `setItems`, because the rows read
    // their counts when they are shown.
    if (std::exchange(shownPoints, points) != points) // and not for each coin that comes in meanwhile
        FairyMgr::getInstance().clearBuyNumDic();
    list->setItems(ItemManager::getInstance().get_change_item(type), &ItemChangeVo::id);
}

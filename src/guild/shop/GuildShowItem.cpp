/*
 * Draws one row of a guild shop by joining the server's entry to the goods table and the item
 * table, and sends the purchase when the button is tapped. A row can be given a new entry, so
 * `showItem` first undoes what the last one left, the running countdown above all. `buy` reads the
 * entry and the guild's state afresh at the tap and asks `guildRules` before it turns to the
 * server.
 */
#include "guild/shop/GuildShowItem.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/guildRules.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "tips/awards/awardRules.h"
#include "tips/warn.h"

namespace {

constexpr int devotionText = 1740, purchasesLeftText = 1744, guildLevelText = 1753, andUpText = 1754;

const GuildShopVo* rowOf(const SCMD1151Info& entry) {
    return GuildManager::getInstance().getServerInfoByTypeAndId1(entry.a_type.value, entry.b_goodsId.value);
}

// Has no value while there is no guild info. An empty optional compares below any number, so
// `guildLevel() >= goods->openLv` is then false and the level is drawn in red.
std::optional<int> guildLevel() {
    const std::optional<SCMD1110>& guild = GuildManager::getInstance().myGuildInfo();
    return guild ? std::optional(guild->l_guildLv.value) : std::nullopt;
}

TextSegment number(std::int64_t value, bool isFine) {
    return {std::to_string(value), isFine ? Color::COLOR_GREEN : Color::COLOR_RED};
}

} // namespace

void GuildShowItem::onInitView() {
    openingLevel = make<ColorTxt>(&*t("_N_lbl_sysj"));
    price = make<ColorTxt>(&*t("_N_lbl_gxz"));
    purchasesLeft = make<ColorTxt>(&*t("_N_lbl_gmcs"));
    bindTouchEvent("_N_btn_buy", {this, &GuildShowItem::buy});
    // The base comes last, so that the three coloured labels exist should it draw an entry at
    // once.
    ItemCell::onInitView();
}

void GuildShowItem::showItem(const SCMD1151Info& entry) {
    const GuildShopVo* goods = rowOf(entry);
    const ItemCfg* item = ItemManager::getInstance().get_cfg(entry.b_goodsId.value);
    name = "goods" + entry.b_goodsId.toString();
    // Stopped before the early return, because a hidden row or an ordinary good starts no
    // countdown that would replace the old one.
    offerTime.stop();
    setShown("_goods", goods && item);
    if (!goods || !item)
        return;
    CardFrame(*this, {"_N_cav_sframe", "_N_bit_wp"}).showPicture(item->IconPath(), item->quality);
    setText("_N_lbl_wpmc", item->name);
    setText("_N_lbl_wpms", withLineBreaks(goods->desc));
    // A limit of 5 with 2 bought leaves 3, in green; with 5 bought it leaves 0, in red.
    const std::int64_t left = std::int64_t{goods->rangeNum} - entry.c_hasBuyNum.value;
    purchasesLeft->setTxtArr({{LanguageConfig::Get(purchasesLeftText)}, number(left, left > 0)});
    price->setTxtArr({{LanguageConfig::Get(devotionText)}, number(goods->costDevote, true)});

    const bool isSpecial = goods->type == SCMD1151Info::SPECIAL;
    setShown("_N_bitmap_x", isSpecial);
    // The opening level and the countdown share this label, so it is emptied before either fills
    // it.
    setText("_N_lbl_sysj", "");
    openingLevel->setVisible(!isSpecial);
    // A special offer counts down only if its end lies after the server's time; when the countdown
    // ends, the shop list is asked for again.
    if (!isSpecial)
        openingLevel->setTxtArr({{LanguageConfig::Get(guildLevelText)},
                                 number(goods->openLv, guildLevel() >= goods->openLv),
                                 {LanguageConfig::Get(andUpText)}});
    else if (entry.d_cd.value > TimeMgr::getInstance().serverTimeSec())
        offerTime.start(t("_N_lbl_sysj"), entry.d_cd.value,
                        {.ended = {&GuildController::getInstance(), &GuildController::toGetShopList}});
}

void GuildShowItem::buy() {
    const SCMD1151Info entry = *data();
    const std::optional<int> refusal = guildRules::purchaseRefusal(*rowOf(entry), entry.c_hasBuyNum.value, guildLevel(),
                                                                   GuildManager::getInstance().getMyDevote());
    if (refusal)
        warn(*refusal);
    else
        GuildController::getInstance().toBuyGoods(entry.b_goodsId.value, entry.a_type.value);
}

/*
 * Turns the server's refusals and item shortages into something the player sees. onError tries its
 * built-in codes first, then the reactions that features have registered through set, then a short
 * list of codes that stay silent, and shows the server's own text for whatever is left.
 * onItemShortage opens a dialog for one particular item and names the others in a plain warning.
 */
#include "login/session/errorReactions.h"

#include "core/display/FlutterWordEffect.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EnergyBuyMgr.h"
#include "net/records/notices.h"
#include "pages/ShowContentEvent.h"
#include "pages/rechargeQuestion.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

#include <algorithm>
#include <map>

namespace {

enum ErrorCode {
    NoEnergy = 105,
    NoGold = 106,
    NoDiamonds = 107,
    NoDiamondsEither = 108,
    SummonItemShort = 4800,
};
// Looked at only after the registered reactions, so a feature can still react to one of these
// codes. Without a reaction the player sees nothing.
constexpr int silentCodes[] = {SCMD9002::ERROR_LOGIN_OTHERPLACE, 4802, 4803, 4804, 4900};

constexpr int summonItemValue = 113;
constexpr int awakeningItem = 7593, treasureCaveTab = 137;

// Created at the first call, so set does not depend on the order in which features start.
std::map<int, Handler<const SCMD9002&>>& ofFeatures() {
    static auto& reactions = forever(new std::map<int, Handler<const SCMD9002&>>);
    return reactions;
}

void enterTheCave(const CloseEvent& answer) {
    if (answer.detail == Alert::YES)
        ShowContentEvent::send(ContentType::TYPE_GEM_COPY, treasureCaveTab);
}

// Null for an unknown id, after a warning in the log; both callers then show nothing.
const ItemCfg* findNamedItem(int id) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(id);
    if (!item)
        SLOG::WARN("the server names the unknown item " + std::to_string(id));
    return item;
}

void floatSummonItem() {
    // The table value is itself an item id, so another item can be named there without a change
    // here.
    if (const ItemCfg* item = findNamedItem(EntryMgr::getInstance().getSysInt(summonItemValue)))
        FlutterWordEffect::showWordEff({.txt = item->describe,
                                        .fontSize = 26,
                                        .color = 0x00FF00,
                                        .bold = true,
                                        .delay = 0.7,
                                        .ty = 350,
                                        .alpha = 0});
}

} // namespace

// A second reaction to the same code replaces the first. Codes 105 to 108 and 4800 never get this
// far, because the switch in onError takes them before it looks at the map.
void errorReactions::set(int code, Handler<const SCMD9002&> reaction) {
    ofFeatures()[code] = std::move(reaction);
}

void errorReactions::onError(const SCMD9002& error) {
    const int code = error.a_ErrCode.value;
    switch (code) {
    case NoEnergy: return EnergyBuyMgr::getInstance().TryBuyEnergy();
    case NoGold: return offerAlchemy();
    case NoDiamonds:
    case NoDiamondsEither: return EnergyBuyMgr::getInstance().offerDiamonds();
    case SummonItemShort: return floatSummonItem();
    default:
        if (const auto* reaction = findIn(ofFeatures(), code))
            (*reaction)(error);
        else if (std::ranges::count(silentCodes, code) == 0)
            warn(error.b_Content);
    }
}

void errorReactions::onItemShortage(const SCMD9003& shortage) {
    // Compared by item id: 7593 gets the dialog, whose YES leads to the cave through enterTheCave.
    if (shortage.a.value == awakeningItem)
        Alert::show(LanguageConfig::phrase("觉醒龙魂不足，藏宝洞第4,8,12必掉觉醒龙魂哦，开启神秘宝箱也有几率获得"),
                    {.flags = Alert::YES | Alert::CANCEL,
                     .modal = true,
                     .para = {.YesLabel = LanguageConfig::phrase("闯藏宝洞"),
                              .CancelLabel = LanguageConfig::phrase("以后再说")},
                     .closeHandler = &enterTheCave});
    else if (const ItemCfg* item = findNamedItem(shortage.a.value))
        warn(item->name + LanguageConfig::Get(295));
}

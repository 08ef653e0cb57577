/*
 * Maps the server's refusals to reactions: a purchase offer, a page to open, a change of local
 * state, a floating text, or the plain notice. `onError` chooses by code and `onItemShortage` by
 * item. Questions go through `ask`, whose answer arrives later in a close handler, so whatever the
 * handler needs is captured or read again then. The one state kept here is whether the offer of
 * more tries is open.
 */
#include "login/session/ErrorReactions.h"

#include "battle/run/MSSceneManger.h"
#include "core/display/FlutterWordEffect.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EnergyBuyMgr.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "pages/ShowContentEvent.h"
#include "pages/rechargeQuestion.h"
#include "raids/hunt/MysCtrl.h"
#include "summon/race/YLCallActivityManager.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

#include <algorithm>

namespace {

enum ErrorCode {
    NoEnergy = 105,
    NoGold = 106,
    NoDiamonds = 107,
    NoDiamondsEither = 108,
    LeftGuild = 612,
    NoTries = 2006,
    SummonItemShort = 4800,
    SummonRewardTaken = 4801,
    TreasureHuntRunning = 5404,
};
// Codes that `onError` passes over without a word. `LinkWatch` has an alert of its own for a login
// elsewhere.
constexpr int silentCodes[] = {SCMD9002::ERROR_LOGIN_OTHERPLACE, 4802, 4803, 4804, 4900};

constexpr int buyTriesCommand = 2014;
constexpr int summonItemValue = 113;
constexpr int awakeningItem = 7593, treasureCaveTab = 137;

void ask(std::string_view question, const AlertPara& labels, const Alert::CloseHandler& answered) {
    Alert::show(question,
                {.flags = Alert::YES | Alert::CANCEL, .modal = true, .para = labels, .closeHandler = answered});
}

void offerPage(std::string_view question, const AlertPara& labels, int type, int tab = 0) {
    // `type` and `tab` are captured by value, because the answer can come after this function has
    // returned. The handler has no owner, as it uses no object.
    ask(question, labels, {nullptr, [type, tab](const CloseEvent& answer) {
                               if (answer.detail == Alert::YES)
                                   ShowContentEvent::send(type, tab);
                           }});
}

// Gives null for an id that the item table lacks, after logging it, so callers have to check.
const ItemCfg* findNamedItem(int id) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(id);
    if (!item)
        SLOG::WARN("the server names the unknown item " + std::to_string(id));
    return item;
}

void floatSummonItem() {
    // The item's id is looked up in the system table under 113; the error itself doesn't supply
    // it.
    if (const ItemCfg* item = findNamedItem(EntryMgr::getInstance().getSysInt(summonItemValue)))
        FlutterWordEffect::showWordEff({.txt = item->describe,
                                        .fontSize = 26,
                                        .color = 0x00FF00,
                                        .bold = true,
                                        .delay = 0.7,
                                        .ty = 350,
                                        .alpha = 0});
}

std::string triesQuestion(const SCMD2013& offer) {
    const auto text = &LanguageConfig::Get;
    // The sentence is pieced together from table texts, so their order matters. With a price of 50
    // and 3 tries it reads: text 1256, "50", text 338, text 838, "3", text 337, "?".
    return text(1256) + std::to_string(offer.a_diamond) + text(338) + text(838) + offer.b_add_tiems.toString() +
           text(337) + "?";
}

} // namespace

// Each case returns, so none falls through by accident; the two diamond codes share one offer on
// purpose of their adjoining labels.
void ErrorReactions::onError(const SCMD9002& error) {
    const int code = error.a_ErrCode.value;
    switch (code) {
    case NoEnergy: return EnergyBuyMgr::getInstance().TryBuyEnergy();
    case NoGold: return offerAlchemy();
    case NoDiamonds:
    case NoDiamondsEither: return offerRecharge();
    case LeftGuild: return GuildController::getInstance().exitGuild();
    case NoTries: return offerTries(error);
    case SummonItemShort: return floatSummonItem();
    case SummonRewardTaken:
        return YLCallActivityManager::getInstance().setHasGetReward(YLCallActivityManager::RANK_TYPE_ORANGE_CARDE,
                                                                    true);
    case TreasureHuntRunning: return MysCtrl::getInstance().openCurrent();
    default:
        // A code neither handled above nor listed as silent shows the text the server sent with
        // it.
        if (std::ranges::count(silentCodes, code) == 0)
            warn(error.b_Content);
    }
}

void ErrorReactions::onItemShortage(const SCMD9003& shortage) {
    // This one item gets a question that leads to the page where it can be won. Others get a
    // notice of their name with text 295, and an unknown item is just logged.
    if (shortage.a.value == awakeningItem)
        offerPage("觉醒龙魂不足，藏宝洞第4,8,12必掉觉醒龙魂哦，开启神秘宝箱也有几率获得",
                  {.YesLabel = "闯藏宝洞", .CancelLabel = "以后再说"}, ContentType::TYPE_GEM_COPY, treasureCaveTab);
    else if (const ItemCfg* item = findNamedItem(shortage.a.value))
        warn(item->name + LanguageConfig::Get(295));
}

void ErrorReactions::offerTries(const SCMD9002& error) {
    // Further refusals while the question is open are dropped, so questions don't pile up.
    if (triesOfferOpen)
        return;
    const auto& offer = MSSceneManger::getInstance().scmd2013();
    // Without the message that holds price and tries there is nothing to offer, so the server's
    // own text is shown.
    if (!offer)
        return warn(error.b_Content);
    ask(triesQuestion(*offer), {.YesLabel = LanguageConfig::Get(838)}, {this, &ErrorReactions::onTriesAnswer});
    triesOfferOpen = true;
}

void ErrorReactions::onTriesAnswer(const CloseEvent& answer) {
    // Cleared for any answer, also a cancel, or the question could not be asked again.
    triesOfferOpen = false;
    if (answer.detail == Alert::YES)
        CustomSocket::getInstance().sendMessage(buyTriesCommand, MSSceneManger::getInstance().sceneId);
}

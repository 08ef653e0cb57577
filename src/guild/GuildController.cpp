/*
 * Connects the server's guild commands with the guild's data, its board and the messages to the
 * player. Records go to GuildManager or into the feed it holds, and a changed feed is followed by
 * refreshBoard, which gives the list to ChatMgr. Answers to requests mostly become short messages.
 * The requests themselves are sent from here too, and advanceTime looks for loans that have run
 * out.
 */
#include "guild/GuildController.h"

#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildContentCtrl.h"
#include "guild/GuildManager.h"
#include "guild/board/ChatMgr.h"
#include "guild/guildFeed.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "tips/awards/AwardTip2.h"
#include "tips/warn.h"

#include <algorithm>

namespace {

constexpr int youLeftText = 612, notLeftText = 613, offersText = 1215, boughtText = 1730;
constexpr int noticeSetText = 1749, noticeRefusedText = 1750, heroAcceptedText = 1844, heroRefusedText = 1845;
constexpr int done = 1, declined = 2;
constexpr std::uint32_t lenderColor = 0xFFCC00;

GuildManager& guild() {
    return GuildManager::getInstance();
}

// An outcome of 1 shows the first text and 2 the second; for another value, such as 0, nothing is
// said.
void tellOutcome(Int8 outcome, int doneText, int declinedText) {
    if (outcome.value == done || outcome.value == declined)
        warn(LanguageConfig::Get(outcome.value == done ? doneText : declinedText));
}

// An item that the table does not know gives no message, since there is no name to show.
void tellPurchase(const SCMD1152& purchase) {
    if (const ItemCfg* item = ItemManager::getInstance().get_cfg(purchase.a_goodsId.value))
        warn(LanguageConfig::Get(boughtText) + item->name);
}

void showOffer(const SCMD1123& offer) {
    YLStartManager& roster = YLStartManager::getInstance();
    const MercInitCfgVo* kind = roster.getMercInitCfgVo(offer.c_cfg.value);
    if (!kind || offer.a_account.value == 0) // nobody to answer: the window would stay for good
        return;
    // A main hero's name is made from the lender's name; other heroes have theirs from the table.
    const std::string heroName = roster.isMainHero(*kind) ? kind->nameFor(offer.b_name) : kind->name;
    AwardTip2::offers().showOffer({{offer.b_name, lenderColor}, {LanguageConfig::Get(offersText)}},
                                  {{heroName, Color::StarColor(kind->star)}, {" Lv." + offer.d_lv.toString()}},
                                  static_cast<std::uint32_t>(offer.a_account.value));
}

// Without a feed there is nothing to hand over, so callers need not check for one first.
void refreshBoard() {
    if (guild().chatInfo)
        ChatMgr::getInstance().setChatList(guild().chatList());
}

// The handlers rebuild the list, so the hero is found first and announced then.
void endFirstLoanOf(const std::vector<GuildMercVo>& heroes, std::string_view notification) {
    // The id is copied before it is sent, because the element may be gone while the handlers still
    // run. Only one hero is announced per call: of two loans that end together, the second follows
    // at the next call. The listeners added in the constructor must take the hero off the list, or
    // he would be announced again and again.
    if (const auto ended = std::ranges::find_if(heroes, &GuildMercVo::timeEnd); ended != heroes.end())
        GameDispatcher::sendNotify(notification, int{ended->mercId});
}

} // namespace

GuildController::GuildController() {
    listenToRecords();
    listenToOutcomes();
    guild().addEventListener(GuildManager::MEMBERSHIP_RECEIVED,
                             {this, [] { refreshBoard(); }}); // the feed may be first
    GameDispatcher::addNotify(GuildEvent::GUILD_HELP_TIME_END,
                              {this, [](Event& ended) { guild().deleteHelpInfo(ended.data.toInt()); }});
    GameDispatcher::addNotify(GuildEvent::GUILD_BHELP_TIME_END,
                              {this, [](Event& ended) { guild().deletebHelpInfo(ended.data.toInt()); }});
    // showOffer gives the lender's account id along with the offer as an unsigned number; it comes
    // back here with the answer and is turned into an int again.
    AwardTip2::setHelpAnswer(
        {this, [this](int answer, std::uint32_t lender) { toAcceptOrRejectHelp(answer, static_cast<int>(lender)); }});
    Juggler::getInstance().add(this);
}

// Commands that only fill GuildManager go straight to it. Those of the feed pass through this
// class, since the board has to be refreshed after them.
void GuildController::listenToRecords() {
    _Socket.addCmdListener(1100, {&guild(), &GuildManager::setHelpInfo});
    _Socket.addCmdListener(1110, {&guild(), &GuildManager::setMyGuildInfo});
    _Socket.addCmdListener(1120, {&guild(), &GuildManager::setGuildList});
    _Socket.addCmdListener(1130, {this, &GuildController::onFeed});
    _Socket.addCmdListener(1131, {this, &GuildController::onFeedRecord});
    _Socket.addCmdListener(1132, {this, &GuildController::onHelpProgress});
    _Socket.addCmdListener(1133, {this, &GuildController::onDecision});
    _Socket.addCmdListener(1151, {&guild(), &GuildManager::setShopGoodsInfo});
    _Socket.addCmdListener(1155, {this, [](const SCMD1155& donations) { guild().setNoticInfo(donations); }});
    _Socket.addCmdListener(1301, {&guild(), &GuildManager::setMembers});
    _Socket.addCmdListener(1302, {&guild(), &GuildManager::setPlayerRanking});
    _Socket.addCmdListener(1303, {&guild(), &GuildManager::setGuildRanking});
}

void GuildController::listenToOutcomes() {
    _Socket.addCmdListener(1123, &showOffer);
    _Socket.addCmdListener(1134, {this, [] {}}); // the new guild comes with the next membership
    _Socket.addCmdListener(1135, {this, &GuildController::onLeft});
    _Socket.addCmdListener(1152, &tellPurchase);
    _Socket.addCmdListener(
        1154, {this, [](const SCMD1154& answer) { tellOutcome(answer.a_type, noticeSetText, noticeRefusedText); }});
    _Socket.addCmdListener(
        1164, {this, [](const SCMD1164& answer) { tellOutcome(answer.a_type, heroAcceptedText, heroRefusedText); }});
    // Here every answer other than 1 counts as a failure, whereas tellOutcome stays silent on
    // values it does not know.
    _Socket.addCmdListener(
        1165, {this, [](const SCMD1165& answer) {
                   warn(LanguageConfig::phrase(answer.a_type.value == done ? "公会名称修改成功" : "公会名称修改失败"));
               }});
}

// The two answers may come in either order: whichever is later refreshes the board, through onFeed
// or through the listener for membership.
void GuildController::init() {
    requestMembership();
    requestFeed();
}

void GuildController::requestFeed() {
    sendAnyway(1130, Int8(0)); // each of two quick lines asks for the history
}

void GuildController::foundGuild(int type, const std::string& name, int icon) {
    send(1134, CCMD1134{.a_type = type, .b_name = name, .d_icon = icon});
}

void GuildController::removeMember(int accountId) {
    sendAnyway(1135, CCMD1135{accountId}); // who removes another hears no answer
}

void GuildController::say(const std::string& message) {
    sendAnyway(1136, message); // he may say the same once more
}

// A guild id of 0 stands for the player's own guild.
void GuildController::requestMembers(int guildId, int page) {
    sendAnyway(1301, CCMD1301{guildId != 0 ? guildId : guild().guildId(), page});
}

// The call is stored before the page is asked for. Afterwards helpAccountId tells onFeed and
// onHelpProgress whose progress belongs in maxCost.
void GuildController::openHelp(const HelpCall& call) {
    guild().helpAccountId = call.accountId;
    guild().maxCost = call.maxCost;
    ShowContentEvent::send(ContentType::TYPE_GUILD_PCYB, PopKey::GUILD_PCYB);
}

void GuildController::openCKYB() {
    ShowContentEvent::send(ContentType::TYPE_GUILD_CKYB, PopKey::GUILD_CKYB);
}

// In spite of its name this opens the guild tab for anybody, and the tab shows the main page to a
// member. GuildContentCtrl uses it both to bring a new member in and to send a former one to the
// join page.
void GuildController::openJoinGuild() {
    ShowContentEvent::send(ContentType::TYPE_SOCIAL, PopKey::GUILD);
}

// The guild must be left first: the guild tab, which leaveMembersPages may open, chooses its page
// by hasGuild and would otherwise show the main page again.
void GuildController::exitGuild() {
    guild().leaveGuild();
    refreshBoard();
    GuildContentCtrl::getInstance().leaveMembersPages();
}

void GuildController::advanceTime(double) {
    endFirstLoanOf(guild().timerHelpList, GuildEvent::GUILD_HELP_TIME_END);
    endFirstLoanOf(guild().timerBHelpList, GuildEvent::GUILD_BHELP_TIME_END);
}

void GuildController::onFeed(const SCMD1130& feed) {
    guild().chatInfo = feed;
    // An empty text means that there is no progress to take over, and maxCost stays as it was.
    if (const std::string progress = guildFeed::progressOf(feed, guild().helpAccountId); !progress.empty())
        guild().maxCost = progress;
    refreshBoard();
}

// A record that comes before the feed is dropped, as there is no list yet to hold it. Later ones
// go to the front. LINE_ARRIVED is sent after the refresh, so its listeners find the new line
// already in ChatMgr's list.
void GuildController::onFeedRecord(const SCMD1131& record) {
    if (!guild().chatInfo)
        return;
    List<SCMD1131>& records = guild().chatInfo->a_chatList;
    records.insert(records.begin(), record);
    refreshBoard();
    ChatMgr::getInstance().dispatchEventWith(ChatMgr::LINE_ARRIVED, guildFeed::getChatVo(record).type);
}

void GuildController::onHelpProgress(const SCMD1132& progress) {
    if (!guild().chatInfo)
        return;
    // With 0 no call has been chosen and any progress may set maxCost. If the chosen call is that
    // of account 5, progress for account 7 still changes the feed, because applyProgress runs
    // first in the condition below, but maxCost stays.
    const bool isOfAnotherCall = guild().helpAccountId != 0 && guild().helpAccountId != progress.a_accountId;
    if (guildFeed::applyProgress(*guild().chatInfo, progress) && !isOfAnotherCall)
        guild().maxCost = guildFeed::progressText(progress.b_helpPoint.value, progress.c_totalHelpPoint.value);
    refreshBoard();
}

void GuildController::onDecision(const SCMD1133& decision) {
    if (!guild().chatInfo)
        return;
    guildFeed::applyDecision(*guild().chatInfo, decision);
    refreshBoard();
}

// The guild is left only when the server answers 1; any other result changes nothing and says so.
// The message comes last, after the pages have changed.
void GuildController::onLeft(const SCMD1135& answer) {
    if (answer.a_result.value == done)
        exitGuild();
    warn(LanguageConfig::Get(answer.a_result.value == done ? youLeftText : notLeftText));
}

/*
 * Holds the server's latest records on the guild and answers the screens from them. Each setter
 * replaces its whole record before it sends the notification, so a listener that reads back at
 * once sees the new state. The membership record is also the only source on loans: the hero lists
 * are worked out from it and from the roster of `YLStartManager` at each call. `timerHelpList` and
 * `timerBHelpList` are copies of that outcome, so whatever changes the loans must rebuild them
 * too.
 */
#include "guild/GuildManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/time/TimeMgr.h"
#include "guild/guildFeed.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

// As long as the server hasn't told its time, each does.
bool stillRuns(const SCMD1100HelpInfo& loan) {
    // The negated form matters: a server time that is NaN compares false with everything, so the
    // loan counts as running, whereas `c_time > now` would end it. A loan until 100 is over at
    // 100.
    return !(loan.c_time <= TimeMgr::getInstance().serverTimeSec());
}

// The end time and the other party belong to the loan, so the heroes of one loan share them.
// `isHelp` is what later sorts the entry behind the free heroes.
GuildMercVo lentOut(const SCMD1100HelpInfo& loan, const SCMD1100HelpInfoNode& hero) {
    return {.id = loan.a_bHelperId,
            .name = loan.b_bHelperName,
            .time = loan.c_time,
            .mercId = hero.a_mercId,
            .mercCfgId = hero.b_mercCfgId.value,
            .lev = hero.c_lev.value,
            .isHelp = true};
}

// By the loans alone: they may come before the heroes.
std::vector<GuildMercVo> heroesAway(const SCMD1100& membership) {
    std::vector<GuildMercVo> away;
    for (const SCMD1100HelpInfo& loan : membership.g_helpInfo)
        if (stillRuns(loan))
            for (const SCMD1100HelpInfoNode& hero : loan.d_mercList)
                away.push_back(lentOut(loan, hero));
    return away;
}

// Serves loans given and received alike, as both record types name these fields the same. Only the
// inner list shrinks, so the outer loop stays valid, and a loan that loses its last hero stays
// behind with an empty list.
void dropHero(auto& loans, int mercId) {
    for (auto& loan : loans)
        if (const auto hero = std::ranges::find(loan.d_mercList, mercId, [](const auto& h) { return h.a_mercId; });
            hero != loan.d_mercList.end())
            loan.d_mercList.erase(hero);
}

} // namespace

// A negative icon falls back to logo 1, while 0 is kept: -1 gives "guild_icon_logo1" and 0 gives
// "guild_icon_logo0".
std::string GuildManager::getGuildIconTextureName(int icon) {
    return "guild_icon_logo" + std::to_string(icon < 0 ? 1 : icon);
}

std::vector<SCMD1151Info> GuildManager::getShopListByType(int type) const {
    std::vector<SCMD1151Info> goods;
    if (shopGoodsInfo_)
        std::ranges::copy_if(shopGoodsInfo_->a_goodsList, std::back_inserter(goods),
                             [type](const SCMD1151Info& entry) { return entry.a_type.value == type; });
    return goods;
}

// The feed can outlast the membership, hence the check for a guild before its lines are built.
std::vector<ChatVo> GuildManager::chatList() const {
    return hasGuild() && chatInfo ? guildFeed::boardLines(*chatInfo) : std::vector<ChatVo>();
}

void GuildManager::setHelpInfo(const SCMD1100& membership) {
    // Must be worked out before `helpInfo_` is overwritten, since `hasGuild` reads the old record.
    // A first record is news even without a guild; a second one without a guild is stored
    // silently.
    const bool isNews = !helpInfo_ || hasGuild() || membership.a_guildId.value != 0;
    // Details of another guild must not show under the new one. Going from guild 7 to 9, or to 0,
    // drops them; a fresh record for 7 keeps them. This too compares with the old record, so it
    // has to precede the assignment.
    if (hasGuild() && guildId() != membership.a_guildId.value)
        myGuildInfo_.reset();
    helpInfo_ = membership;
    timerHelpList = heroesAway(membership);
    timerBHelpList = bHelpList();
    if (!isNews)
        return;
    GameDispatcher::sendNotify(GuildEvent::GUILD_HELP_INFO_CHANGE);
    dispatchEventWith(MEMBERSHIP_RECEIVED);
}

void GuildManager::setMyGuildInfo(const SCMD1110& details) {
    myGuildInfo_ = details;
    GameDispatcher::sendNotify(GuildEvent::GUILD_INFO_CHANGE);
}

void GuildManager::setGuildList(const SCMD1120& found) {
    guildList_ = found.a_list;
    GameDispatcher::sendNotify(GuildEvent::GUILD_LIST_CHANGE);
}

void GuildManager::setNoticInfo(std::optional<SCMD1155> donations) {
    noticInfo_ = std::move(donations);
    GameDispatcher::sendNotify(GuildEvent::GUILD_BUILD_NOTIC_CHANGE);
}

void GuildManager::setShopGoodsInfo(const SCMD1151& shop) {
    shopGoodsInfo_ = shop;
    GameDispatcher::sendNotify(GuildEvent::GUILD_SHOP_LIST_UPDATE);
}

// The members and both rankings share one event, so a listener can't tell from it which page has
// arrived.
void GuildManager::setMembers(const SCMD1301& page) {
    members_ = page;
    GameDispatcher::sendNotify(GuildEvent::GUILD_RANK_LIST_CHANGE);
}

void GuildManager::setPlayerRanking(const SCMD1302& page) {
    playerRanking_ = page;
    GameDispatcher::sendNotify(GuildEvent::GUILD_RANK_LIST_CHANGE);
}

void GuildManager::setGuildRanking(const SCMD1303& page) {
    guildRanking_ = page;
    GameDispatcher::sendNotify(GuildEvent::GUILD_RANK_LIST_CHANGE);
}

// Unlike `heroesAway`, this doesn't look at the clock: a received loan stays listed past its end
// until `deletebHelpInfo` or a new membership removes it. `isHelp` stays false here.
std::vector<GuildMercVo> GuildManager::bHelpList() const {
    std::vector<GuildMercVo> heroes;
    if (helpInfo_)
        for (const SCMD1100BHelpInfo& loan : helpInfo_->f_bHelpInfo)
            for (const SCMD1100BHelpInfoNode& hero : loan.d_mercList)
                heroes.push_back({.id = loan.a_helperId,
                                  .name = loan.b_helperName,
                                  .time = loan.c_time,
                                  .mercId = hero.a_mercId,
                                  .mercCfgId = hero.b_mercCfgId.value,
                                  .lev = hero.c_lev.value,
                                  .hasAcceptHelp = hero.d_hasAccept.value});
    return heroes;
}

// Goes through the roster and takes the entry of a running loan given first, then that of a loan
// received, then a bare one with time 0. With `notShowChuZhan`, only heroes on the bench are
// listed.
std::vector<GuildMercVo> GuildManager::getMyMercList(bool notShowChuZhan) const {
    const std::vector<GuildMercVo> borrowed = bHelpList();
    std::vector<GuildMercVo> heroes;
    for (const MercBaseInfo& hero : YLStartManager::getInstance().getMercArrNo0()) {
        if (notShowChuZhan && hero.isChuZhan != MercBaseInfo::BENCH)
            continue;
        const auto received = std::ranges::find(borrowed, hero.mercId, &GuildMercVo::mercId);
        if (isLent(hero.mercId))
            heroes.push_back(getHelpInfo(hero.mercId));
        else if (received != borrowed.end())
            heroes.push_back(*received);
        else
            heroes.push_back({.mercId = hero.mercId, .mercCfgId = hero.mercCfgId, .lev = hero.mercLv});
    }
    // Sorts in descending order, and true ranks above false, so a free hero of level 10 comes
    // before a lent one of level 50. Level, star and cost then decide in turn, and full ties keep
    // the roster's order.
    std::ranges::stable_sort(heroes, std::greater(), [](const GuildMercVo& hero) {
        return std::tuple(!hero.isHelp, hero.lev, hero.star(), hero.cost());
    });
    return heroes;
}

// A loan whose time has passed is skipped even while its record is still there, so `isLent` and
// `findLoan` treat the hero as back from that moment.
GuildMercVo GuildManager::getHelpInfo(int mercId) const {
    if (helpInfo_)
        for (const SCMD1100HelpInfo& loan : helpInfo_->g_helpInfo)
            for (const SCMD1100HelpInfoNode& hero : loan.d_mercList)
                if (hero.a_mercId == mercId && stillRuns(loan))
                    return lentOut(loan, hero);
    return {.mercId = mercId};
}

std::optional<GuildSource::Loan> GuildManager::findLoan(int mercId) const {
    const GuildMercVo loan = getHelpInfo(mercId);
    return loan.time > 0 ? std::optional(Loan{loan.name, loan.timeStr()}) : std::nullopt;
}

// Replaces `timerHelpList`, so a loop over that list which calls this needs its own copy. The
// notification goes out even if no loan held the hero.
void GuildManager::deleteHelpInfo(int mercId) {
    if (helpInfo_) {
        dropHero(helpInfo_->g_helpInfo, mercId);
        timerHelpList = heroesAway(*helpInfo_);
    }
    GameDispatcher::sendNotify(GuildEvent::GUILD_HELP_INFO_CHANGE);
}

void GuildManager::deletebHelpInfo(int mercId) {
    if (helpInfo_)
        dropHero(helpInfo_->f_bHelpInfo, mercId);
    timerBHelpList = bHelpList();
    GameDispatcher::sendNotify(GuildEvent::GUILD_HELP_INFO_CHANGE);
}

// Only the guild id is cleared in the membership record, because the loans live in it as well.
// `setNoticInfo` comes last: it sends the only notification here, and its listeners should already
// find the guild gone.
void GuildManager::leaveGuild() {
    if (helpInfo_)
        helpInfo_->a_guildId = 0;
    myGuildInfo_.reset();
    if (chatInfo)
        chatInfo->a_chatList.clear();
    setNoticInfo(std::nullopt);
}

/*
 * Ties the features to the start of the game. enterGameShell() gives the shell a function to call
 * later; that function, startFeatures(), hands over the lists of steps, sets up the features'
 * rooms and then sets the login going. The lists hold callables, so building them makes no
 * controller and sends no request. controllers() serves the whole run, batches() each login and
 * each new link, and reconnection() new links alone. The steps share no variable here: they reach
 * their objects through getInstance() or static functions, and what they need of one another rests
 * on the order of the entries.
 */
#include "battle/joinBattle.h"
#include "battle/run/MinorController.h"
#include "boot/channel/PlatformSDK.h"
#include "boot/game/GameShell.h"
#include "boot/game/settings/SettingManager.h"
#include "core/display/CommonFlutterEffect.h"
#include "core/display/FlutterWordEffect.h"
#include "core/sound/PlaySoundEffect.h"
#include "emblems/emblems/EmblemCtrl.h"
#include "emblems/gems/GemCtrl.h"
#include "engine/base/singleton.h"
#include "engine/modules/Modules.h"
#include "growth/advance/YLAdvanceCtrl.h"
#include "growth/classes/YLZhuanZhiCtrl.h"
#include "growth/inheritance/YLDeliverCtrl.h"
#include "growth/joinGrowth.h"
#include "growth/levels/YLShengJiCtrl.h"
#include "growth/materials/YLCailiaoCtrl.h"
#include "growth/stars/YLCPCtrl.h"
#include "guide/handbook/RaidersCtrl.h"
#include "guide/story/StoryCtrl.h"
#include "guide/tutorial/NewerGuideController.h"
#include "guild/GuildContentCtrl.h"
#include "guild/GuildController.h"
#include "guild/battle/GuildBattleCtrl.h"
#include "guild/joinGuild.h"
#include "heroes/detail/YLZiLiaoCtrl.h"
#include "heroes/joinHeroes.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/skills/TSkillMgr.h"
#include "home/joinHome.h"
#include "home/mainpage/MainpageCtrl.h"
#include "home/role/RoleMediator.h"
#include "home/settings/SettingViewCtrl.h"
#include "home/task/TaskController.h"
#include "home/task/TaskMediator.h"
#include "items/alchemy/LianJiCtrl.h"
#include "items/alchemy/LianJiMgr.h"
#include "items/bag/ItemController.h"
#include "items/compose/EquipComposeCtrl.h"
#include "items/economy/EconomyControal.h"
#include "items/equip/EquipCtrl.h"
#include "items/joinItems.h"
#include "login/LoginController.h"
#include "login/LoginRequest.h"
#include "login/SysController.h"
#include "login/joinLogin.h"
#include "pages/MainContentCtrl.h"
#include "pages/TestContentCtrl.h"
#include "pages/startup/MainEssentialProxy.h"
#include "pages/startup/StartUp.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/joinPvp.h"
#include "pvp/rob/PVPContentCtrl.h"
#include "pvp/rob/PVPController.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "races/diamonds/DiamondRankRewardController.h"
#include "races/race/ChongBangCtrl.h"
#include "races/shops/MarketCtrl.h"
#include "races/shops/SmShopCtrl.h"
#include "races/tower/SignTowerController.h"
#include "races/tower/SignTowerManager.h"
#include "raids/cave/CaveCtrl.h"
#include "raids/discovered/BossAttackContentCtrl.h"
#include "raids/discovered/BossAttackController.h"
#include "raids/guild/GuildBossController.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/joinRaids.h"
#include "raids/world/AirBossCtrl.h"
#include "recharge/invest/InvestPlanCtr.h"
#include "recharge/promotions/HappyChargeCtrl.h"
#include "recharge/storefront/StorefrontCtrl.h"
#include "recharge/vip/VipController.h"
#include "skills/talents/TalentController.h"
#include "skills/training/SkillCtrl.h"
#include "social/achievements/ChengJiuControl.h"
#include "social/chat/ChatViewCtr.h"
#include "social/chat/ChatWorldCtrl.h"
#include "social/friends/FriendControler.h"
#include "social/friends/FriendRequest.h"
#include "social/joinSocial.h"
#include "social/mail/MailSocketCtrl.h"
#include "social/mail/MailViewCtrl.h"
#include "social/ranks/RankCtrl.h"
#include "social/titles/TitleCtrl.h"
#include "social/trade/TradeCtrl.h"
#include "stages/CopyContentCtrl.h"
#include "stages/trial/BossControler.h"
#include "summon/codex/TuJianControl.h"
#include "summon/codex/Tujian2Ctrl.h"
#include "summon/draw/YLZhaoHuanController.h"
#include "summon/exchange/YLExchangeConroller.h"
#include "summon/joinSummon.h"
#include "summon/race/YLCallActivityCtrl.h"
#include "summon/share/YingLingShareController.h"
#include "tips/SaleTip.h"
#include "tips/TextTip.h"
#include "towers/emblem/EmblemTowerCtrl.h"
#include "towers/gem/GemcopyCtrl.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/joinHeroHall.h"
#include "treasures/awakening/VocationAwakeCtr.h"
#include "treasures/fairies/FairyCtrl.h"
#include "treasures/joinTreasures.h"
#include "treasures/runes/RuneCtrl.h"
#include "treasures/treasures/TreasureCtrl.h"
#include "ui/modal/TipsManager.h"
#include "village/VillageCtrl.h"
#include "vip/VipManager.h"
#include "welfare/activeness/ActiveRewardCtr.h"
#include "welfare/activities/DailyActivityCtl.h"
#include "welfare/box/WelfareBoxCtrl.h"
#include "welfare/cardDraw/ContinueLoginRewardController.h"
#include "welfare/centre/WelfareController.h"
#include "welfare/centre/WelfareCtrl.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/crystal/MagicCrystalCtrl.h"
#include "welfare/invites/InviteController.h"
#include "welfare/invites/InviteRequest.h"
#include "welfare/joinWelfare.h"
#include "welfare/levelReward/LevelRewardController.h"
#include "welfare/signIn/DailyAwardCtr.h"
#include "welfare/wishing/WishingPoolCtrl.h"

namespace {

// Turns a singleton's type into a function without parameters, so that a list of steps can hold
// create<RankCtrl> as it holds any other function.
template <class T>
void create() {
    // The result is dropped, because the call is made for what the constructor does, such as
    // adding listeners for the server's answers. A later call finds the same object, so
    // create<WelfareController> can stand in a batch that runs again at each login without adding
    // its listeners twice.
    T::getInstance();
}

// Calls a singleton's own method, or asks for a value that it is told. A method with parameters, or of its base class,
// needs a lambda.
template <auto member>
void ask() {
    // A pointer to a member carries its class in its type, so this lambda can work out T and a
    // caller needs to name only the member: ask<&CaveCtrl::reqCaveInfo> finds CaveCtrl by itself.
    // The class found is the one that declares the member. For an inherited method that is the
    // base, whose getInstance() would be the wrong one or none at all. Default arguments are lost
    // through such a pointer too, so a method that has them still counts as one with parameters.
    []<class T, class Member>(Member T::*asked) {
        // For a method, Member is a function type and the method is called; for a data member it
        // is the type of that value, whose own ask() is called instead. The choice has to be made
        // while compiling, as neither call would compile for the other kind. Both ways go through
        // getInstance(), so a step that asks also makes its object if nothing has done so before.
        if constexpr (std::is_function_v<Member>)
            (T::getInstance().*asked)();
        else
            (T::getInstance().*asked).ask();
    }(member);
}

// Makes the features' controllers; the few that are missing come with their first use. Of two that hear one
// notification or command, the one made earlier is called first. Five also ask the server, once for the run.
Steps controllers() {
    // The place of an entry is part of its meaning, because listeners are called in the order in
    // which their owners were made. A new controller that must hear something after another one
    // therefore goes below it, and sorting the list would change behaviour. An entry with ask
    // makes its controller at that same place and then calls the method. Tips are registered under
    // a name and so need a lambda for the argument, while static functions such as
    // PlaySoundEffect::onRegist fit as they are. Some requests, such as the one for the user's
    // title, stand in batches() as well, since this list doesn't run again at the next login.
    return {
        create<MainContentCtrl>,
        create<TestContentCtrl>,
        ask<&TitleCtrl::toGetUserTitle>,
        create<GuildContentCtrl>,
        create<PVPContentCtrl>,
        create<CopyContentCtrl>,
        create<ChatViewCtr>,
        create<BossAttackContentCtrl>,
        create<TaskMediator>,
        create<YLSelectCtrl>,
        create<MainpageCtrl>,
        create<EquipCtrl>,
        create<RuneCtrl>,
        create<TreasureCtrl>,
        create<MarketCtrl>,
        ask<&SmShopCtrl::toGetShopList>,
        create<EquipComposeCtrl>,
        create<YLZiLiaoCtrl>,
        create<Tujian2Ctrl>,
        create<YLCailiaoCtrl>,
        create<EmblemCtrl>,
        create<YLShengJiCtrl>,
        create<YLCPCtrl>,
        create<YLZhuanZhiCtrl>,
        ask<&BossControler::updateBossList>,
        create<WelfareCtrl>,
        create<WelfareBoxCtrl>,
        create<YLZhaoHuanController>,
        create<TradeCtrl>,
        create<TuJianControl>,
        create<ChengJiuControl>,
        create<FriendControler>,
        create<StoryCtrl>,
        create<YLSeeOtherCtrl>,
        create<YLDeliverCtrl>,
        create<YLAdvanceCtrl>,
        [] { TipsManager::regist<SaleTip>("SaleTip"); },
        [] { TipsManager::regist<TextTip>("TextTip"); },
        PlaySoundEffect::onRegist,
        CommonFlutterEffect::onRegist,
        FlutterWordEffect::onRegist,
        create<MailViewCtrl>,
        create<SettingViewCtrl>,
        create<InviteController>,
        ask<&RoleMediator::onRegist>,
        create<GemCtrl>,
        create<RankCtrl>,
        create<SkillCtrl>,
        create<RaidersCtrl>,
        create<ChatWorldCtrl>,
        create<FairyCtrl>,
        create<YLMateCtrl>,
        create<VipController>,
        create<StorefrontCtrl>,
        create<AirBossCtrl>,
        create<GemcopyCtrl>,
        create<EmblemTowerCtrl>,
        create<GuildBattleCtrl>,
        create<HappyChargeCtrl>,
        create<HZCopyCtrl>,
        create<ChongBangCtrl>,
        create<LianJiCtrl>,
        ask<&InvestPlanCtr::toGetInvestPlanInfoList>,
        create<YLCallActivityCtrl>,
        create<DailyActivityCtl>,
        create<YingLingShareController>,
        ask<&ContinueLoginRewardController::toGetRewardInfos>,
        create<ActiveRewardCtr>,
        create<WishingPoolCtrl>,
        create<MagicCrystalCtrl>,
        create<LevelRewardController>,
        create<YLExchangeConroller>,
        create<GuildBossController>,
        create<ArenaCtl>,
        create<DiamondRankRewardController>,
        create<VocationAwakeCtr>,
        create<SignTowerController>,
        create<PvpTeamOverServerCtr>,
    };
}

// A new link doesn't ask again for what has come since the login.
template <int answer, auto request>
void askUnlessHeard() {
    // Looked up when the step runs, not when the list is built, so an answer that arrives while
    // earlier batches are going out counts as well. With 4703 already heard, getInvestCfgInfo is
    // not called, and this step doesn't make InvestPlanCtr either. The number has to be that of
    // the answer to this very request: with another one, the request would be left out or repeated
    // for the wrong reason.
    if (!MainEssentialProxy::getInstance().hasHeard(answer))
        ask<request>();
}

// What a login asks for, a batch a frame, and each new link at once.
std::vector<Steps> batches() {
    // Each inner list is one batch. After a login the first frame runs six steps, the second six
    // more, the third three, and so on, so that the eleven batches spread their requests over
    // eleven frames. A step that needs an earlier one goes below it or into a later batch; on a
    // new link there is no frame between batches, so only the order can be relied on, not the
    // time. Whatever stands here runs again at every login and must bear being repeated. A request
    // whose answer stays good for the session can use askUnlessHeard, which spares a new link the
    // second asking.
    return {
        {
            [] { MinorController::getInstance().requestAllCopyInfo(); },
            ask<&VipManager::renewVipInfo>,
            ask<&ItemController::initItem>,
            ask<&Tujian2Ctrl::req_info>,
            ask<&CaveCtrl::reqCaveInfo>,
            ask<&MysCtrl::reqInfo>,
        },
        {
            create<VillageCtrl>,
            ask<&GemcopyCtrl::reqAutoInfo>,
            askUnlessHeard<4703, &InvestPlanCtr::getInvestCfgInfo>,
            create<WelfareController>, // hears the answer to the next request
            askUnlessHeard<4105, &WelfareRequest::reqCZAwardInfo>,
            askUnlessHeard<4104, &HappyChargeCtrl::requestAwardItem>,
        },
        {
            ask<&GuildController::init>,
            ask<&PVPController::init>,
            ask<&EconomyControal::initEconomy>,
        },
        {
            ask<&WelfareRequest::init>,
        },
        {
            ask<&YLStartController::initMercInfo>,
            ask<&YLZhaoHuanController::InitServerData>,
            ask<&DailyAwardCtr::requestAwardInfo>,
            ask<&TaskController::init>,
            ask<&MailSocketCtrl::init>,
        },
        {
            ask<&BossAttackController::sendBossStatusRequest>,
            askUnlessHeard<2202, &BossAttackController::sendCdInfoRequest>,
            ask<&BossControler::isOpenNewRequest>,
            InviteRequest::getInviteDataReq,
            ask<&ChengJiuControl::requestInitData>,
            [] { SysController::getInstance().reqTypeValue(SysController::summonOffer); },
        },
        {
            [] { SysController::getInstance().reqTypeValue(SysController::marketNews); },
            ask<&SysController::requestNotice>,
            ask<&TSkillMgr::training>,
            FriendRequest::requestFriendList,
            ask<&HappyChargeCtrl::initHappyCharge>,
        },
        {
            ask<&LianJiMgr::lianJiInfo>,
            ask<&ContinueLoginRewardController::toGetRewardInfos>,
            ask<&TalentController::toGetTalentList>,
            ask<&VocationAwakeCtr::toGetVocationAwakeList>,
            [] { GuildController::getInstance().toGetBuildNotic(); },
        },
        {
            ask<&YLExchangeConroller::leftFreeTime>,
            ask<&ArenaCtl::init>,
            [] { GuildBossController::getInstance().toGetOrSetIndex(); },
            [] { GuildBossController::getInstance().requestBossBlood(); },
            ask<&MarketCtrl::toGetMarketCfgList>,
            ask<&ChongBangCtrl::getServerChongbangCfg>,
        },
        {
            ask<&ActiveRewardCtr::toGetRewardBagList>,
            ask<&ActiveRewardCtr::toGetActiveList>,
            ask<&InvestPlanCtr::toGetInvestPlanInfoList>,
            ask<&TitleCtrl::toGetUserTitle>,
            ask<&TitleCtrl::toGetTitleRank>,
        },
        {
            ask<&TalentController::toGetTalentList>,
            ask<&YingLingDianMgr::cdTime>,
            ask<&HZCopyCtrl::toGetYingLingDianInfo>,
            askUnlessHeard<4917, &HZCopyCtrl::toGetTwoGoodsList>,
            ask<&VocationAwakeCtr::toGetVocationAwakeList>,
            ask<&HZCopyCtrl::toGetHasTime>,
            ask<&MainpageCtrl::toGetZhengRong>,
            ask<&SignTowerManager::hasEnterTimes>,
        },
    };
}

// What only a new link asks for.
Steps reconnection() {
    // These run besides the batches, not in their place, so a request that a login needs too
    // belongs there. deviceRecord() is called inside the lambda and therefore gives the values of
    // the moment when the link is renewed; called while the list is built, it would keep those of
    // the start.
    return {
        [] { LoginRequest::getInstance().tellDevice(deviceRecord()); }, // his name and level
        FriendRequest::requestGiftStates,
        ask<&HZCopyCtrl::toGetRoomList>,
        [] { PlatformSDK::getInstance().spicialCall("reconnect"); },
        ask<&PvpTeamOverServerCtr::toGetTeamList>,
    };
}

// His VIP level, guild, bag, heroes, stages and purse, which every server tells.
const std::set<int> essentials{500, 1100, 1200, 1500, 2001, 2500};

void startFeatures() {
    // Comes before the rest, so that the lists are in place before anything below can lead to a
    // login.
    startUp() = {controllers(), batches(), reconnection(), essentials};
    create<NewerGuideController>(); // hears of a logout before the windows close
    // Each sets its room up for those below: the answer to a `Source`, a hook, a tip.
    joinLogin();
    // From here down the order follows what the rooms take from one another: a new one goes below
    // those it draws on and above those that draw on it.
    joinItems();
    joinHeroes();
    joinGrowth();
    joinTreasures();
    joinBattle();
    joinPvp();
    joinHeroHall();
    joinGuild();
    joinRaids();
    joinWelfare();
    joinSummon();
    joinSocial();
    // Last of the rooms, so the home finds all the others set up.
    joinHome();
    // Nothing may follow that the login relies on, since from here on the lists, the guide and the
    // rooms can be put to use.
    LoginController::getInstance().go();
}

} // namespace

// C linkage keeps the name free of C++ decoration, so that it can be looked up as plain text. The
// new shell is handed back through `root`, which belongs to the caller.
extern "C" void enterGameShell(ModuleRoot& root) {
    create<SettingManager>(); // already obeyed while the game loads
    // The function is passed on, not called: the features remain unmade until the shell calls it.
    root = make<GameShell>(&startFeatures);
}

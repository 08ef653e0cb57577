#include "home/mainpage/MainpageView.h"

#include "battle/run/MinorDispatcher.h"
#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "engine/loop/EventLoop.h"
#include "guild/GuildEvent.h"
#include "guild/battle/GuildBattleMgr.h"
#include "heroes/cards/MainMate1.h"
#include "heroes/cards/MainMate2.h"
#include "heroes/cards/MainMateList.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "home/mainpage/MainpageCtrl.h"
#include "home/mainpage/MainpageEvent.h"
#include "home/mainpage/MainpageMrg.h"
#include "home/mainpage/buttons/MainBtnList.h"
#include "home/task/TaskView.h"
#include "login/LoginMessage.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "races/shops/SmShopCtrl.h"
#include "races/shops/SmShopMgr.h"
#include "raids/discovered/BossAttackManager.h"
#include "raids/guild/GuildBossManager.h"
#include "raids/world/AirBossManager.h"
#include "recharge/invest/InvestPlanMgr.h"
#include "recharge/promotions/HappyChargeMgr.h"
#include "welfare/WelfareManager.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/activityRules.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/levelReward/LevelRewardManager.h"

namespace {

constexpr std::string_view titleBox = "_N_bitmapex_title";
constexpr std::string_view guildBattleIcon = "_N_bitmapex_ghzc";

constexpr int rankingsGate = 8;
constexpr int activenessLevelValue = 115;
constexpr int investActivity = 47;
constexpr int firstChargeActivities[] = {32, 14};

constexpr Point earOffset{-1, -20};
constexpr double faintest = 0.2;
constexpr Millis timeToBuildCells = 1000;

// The controls that do nothing but open a content type; without a tab, on its default one.
constexpr struct {
    std::string_view control;
    int type;
    int tab = 0;
} shortcuts[] = {
    {"_N_bitmapex_letter", ContentType::TYPE_MAIL},
    {"_N_cvs_new_mail", ContentType::TYPE_MAIL},
    {"_N_bitmapex_sc", ContentType::TYPE_HAPPY_DOUBLE_CHARGE, PopKey::UI_DOUBLE_CHARGE},
    {"_N_bitmapex_lc", ContentType::TYPE_HAPPY_CHARGE},
    {"_N_bitmapex_boss", ContentType::TYPE_2, PopKey::BOSSATTACK_VIEW},
    {"_N_bitmapex_sjboss", ContentType::TYPE_2, PopKey::AIR_BOSS},
    {"_N_bitmapex_ghboss", ContentType::TYPE_GUILD_BOSS, PopKey::GUILD_BOSS},
    {"_N_bitmapex_hyd", ContentType::TYPE_6, PopKey::ACTIVE_REWARD},
    {"_N_bitmap_invest", ContentType::TYPE_INVEST_PLAN},
    {"mainpage_icon_achieve", ContentType::TYPE_CHENGJIU},
    {"_N_bitmapex_smshop", ContentType::TYPE_SM_SHOP},
};

void openRankings() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(rankingsGate))
        ShowContentEvent::send(ContentType::TYPE_RANK, PopKey::UI_RANK_FP);
}

void openGuildBattle() {
    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
    if (!battle.IsFightOPen())
        GameDispatcher::sendNotify(GuildBattleInstance::SHOW_GUILD_BATTLE_END);
    else if (std::exchange(battle._hasViewRule, true))
        ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_MAIN);
    else
        ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_ENTER, PopKey::UI_GUILD_BATTLE_ENTER);
}

bool hasActivenessReward() {
    return ActiveRewardMgr::getInstance().getActiveCanGetNum() > 0 &&
           AccountInfo::level >= EntryMgr::getInstance().getSysInt(activenessLevelValue);
}

bool offersFirstCharge() {
    const std::vector<int> open = WelfareManager::getInstance().getHDOpenType();
    return WelfareManager::getInstance()._is_first_charge &&
           std::ranges::find_first_of(open, firstChargeActivities) != open.end();
}

} // namespace

void MainpageView::init() {
    ContentView::init();
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [this] { showTitleBox(false); }});
    isShowContentBg = false;
    loadClass(MainBtn::layoutFile, {this, [this] { setUiRPath("main/mainpage.ui"); }});
}

void MainpageView::onInitView() {
    welfareBox = q("_N_bitmapex_box");
    mysteryShop = q("_N_bitmapex_smshop");
    diamondRanking = q("_N_bitmapex_lc");
    moreHint = q("_N_bitmap_xl_2");

    bindTaps();
    hide("_N_bitmapex_ghboss", mysteryShop, "_N_cvs_new_invest", "_N_cvs_new_achieve", "_N_cvs_new_hyd");
    showTitleBox(hasNewTitle);
    setNewTip("mail", AccountInfo::unReadMail > 0);
    TaskView::getInstance().init(t("_N_label_tasktext"), q("_N_bitmapex_taskbg"), findByName("_N_bitmapex_taskgo"));
    buildStrips();
    rows = featureRows::forTheGrid();
    grid = make<MainBtnList>(q("_N_list2"));
    buildEarEffect();
    ticker.emplace(*this);
    updateLevelRewardHint();
}

void MainpageView::bindTaps() {
    for (const auto& shortcut : shortcuts)
        bindTouchEvent(shortcut.control, {this, [&shortcut] { ShowContentEvent::send(shortcut.type, shortcut.tab); }});

    const auto bindNotification = [this](std::string_view controlName, std::string_view notification) {
        bindTouchEvent(controlName, {this, [sent = std::string(notification)] { GameDispatcher::sendNotify(sent); }});
    };
    bindNotification(welfareBox->name, MGUIEvent::getUIEvent(PopKey::WELFARE_BOX));
    bindNotification("_N_btn_callhelp", GuildEvent::SHOW_HJYB);
    bindNotification("_N_bitmapex_zr", MainpageEvent::ZHENG_RONG_SELCT);

    bindTouchEvent("_N_bitmapex_rank", &openRankings);
    bindTouchEvent(guildBattleIcon, &openGuildBattle);
    bindTouchEvent(titleBox, {this, &MainpageView::onTitleBoxTap});
}

void MainpageView::buildStrips() {
    team = make<MainMate1>();
    mates = make<MainMate2>();
    make<MainMateList>(q("_N_list"))->data().update({team, mates});
}

void MainpageView::buildEarEffect() {
    ears = make<EffectMovie>();
    ears->ResetAndPlay("Assets/Effects/ui/main/ear_l.atf", 0, true);
    ears->setPosition(diamondRanking->x() + earOffset.x, diamondRanking->y() + earOffset.y);
    ears->touchable = false;
    ears->setVisible(false);
    diamondRanking->parent()->addChildAt(ears, 0);
}

void MainpageView::setTitleBoxVisble() {
    showTitleBox(true);
}

void MainpageView::showTitleBox(bool shown) {
    hasNewTitle = shown;
    if (skin())
        setShown(titleBox, shown);
}

void MainpageView::onTitleBoxTap() {
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::TITLE_KEY));
    showTitleBox(false);
}

void MainpageView::setNewTip(std::string_view type, bool show) {
    setShown("_N_cvs_new_" + std::string(type), show);
}

void MainpageView::updateOther() {
    SmShopCtrl::getInstance().toGetShopList();
}

void MainpageView::onActive() {
    ContentView::onActive();
    if (!ticker)
        return;
    grid->data().update(rows);
    updateTeams();
    updateFightPoint();
    reevaluate();
    grid->moveTo(0);
    checkMoreButtons();
    EventLoop::getInstance().setTimeout(timeToBuildCells, {this, &MainpageView::checkMoreButtons});
    updateOther();
    updateLevelRewardHint();
    updatePreset();
    showTitleBox(hasNewTitle);
}

void MainpageView::listen(Listening& on) {
    if (!ticker)
        return;
    for (const std::string_view notification :
         {MGEvents::MAINPAGE_OPEN_CHANGE, WelfareEvent::WELFARE_GG_CHANGE, WelfareEvent::WELFARE_FIRST_CZ_CHANGE,
          MGEvents::EVENT_HAPPYCHARGE_CHANGE, ActiveRewardMgr::CHANGE, SmShopEvent::SM_SHOP_GOODS_CHANGE})
        on.notification(notification, {this, &MainpageView::reevaluate});
    on.event(MinorDispatcher::getInstance(), SceneEvent::COPY_INFO_CHANGE, {this, &MainpageView::reevaluate});
    on.notification(YLCommonEvent::MERC_POINT_CHANGE, {this, &MainpageView::updateFightPoint});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &MainpageView::updateTeams});
    on.notification(MainpageEvent::UPDATE_ZHENGRONG, {this, &MainpageView::updatePreset});
    // A task's reward can raise the level while the page shows.
    on.notification(LoginMessage::userDataUpdate, {this, &MainpageView::updateTeams});
    on.notification(LoginMessage::userDataUpdate, {this, &MainpageView::updateLevelRewardHint});
    on.frame({this, &MainpageView::pulse});
}

void MainpageView::reevaluate() {
    updateIcons();
    updateGuildBattleIcon();
    ticker->setActivities(WelfareManager::getInstance().getMainpageHD());
    grid->data().update(rows);
}

void MainpageView::updateIcons() {
    setShown(welfareBox, !WelfareBoxManager::getInstance().isEmpty());
    setShown("_N_bitmapex_sc", offersFirstCharge() && !welfareBox->visible());
    setShown(diamondRanking, activityRules::isHasDiamondActivity());
    setShown("_N_bitmapex_boss", BossAttackManager::getInstance().bossNum() > 0);
    setShown("_N_bitmapex_sjboss", AirBossManager::getInstance().isOpen());
    setShown("_N_bitmapex_ghboss", GuildBossManager::getInstance().isHasBossFight());
    setShown(mysteryShop, !SmShopMgr::getInstance().goods().empty());
    setShown("_N_bitmap_invest",
             WelfareManager::getInstance().getHDByType(investActivity) || InvestPlanMgr::getInstance().ishasPlan());
    setNewTip("hyd", hasActivenessReward());
    setNewTip("invest", InvestPlanMgr::getInstance().isHasReward());
}

// The icon outlasts the fight, until the player has seen how it ended.
void MainpageView::updateGuildBattleIcon() {
    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
    if (battle.IsFightOPen()) {
        battle._hasViewResult = false;
        show(guildBattleIcon);
    } else if (battle._hasViewResult) {
        hide(guildBattleIcon);
    }
}

void MainpageView::updateLevelRewardHint() {
    const int level = AccountInfo::level;
    const LevelRewardVo* reward = LevelRewardManager::getInstance().getLevelRewardVo(level);
    const bool isAhead = reward && reward->level != level;
    for (const char* part : {"_N_canvas_newer", "_N_label_newer_lv", "_N_canvas_newer_diamond", "_N_label_newer_num"})
        setShown(part, isAhead);
    if (!isAhead)
        return;
    setText("_N_label_newer_lv", "团队" + std::to_string(level) + "/" + std::to_string(reward->level) + "级可领取");
    setText("_N_label_newer_num", std::to_string(reward->rewardNum));
}

void MainpageView::updateTeams() {
    const int cost = YLStartManager::getInstance().get_now_cost();
    const int cap = YLChuzhanManager::getInstance().get_cost_by_lv(AccountInfo::level);
    setText("_cost", std::to_string(cost) + "/" + std::to_string(cap));
    team->updateInfo();
    mates->updateInfo();
}

void MainpageView::updateFightPoint() {
    setText("_point", std::to_string(YLStartController::getInstance()._point));
}

void MainpageView::updatePreset() {
    setText("_N_lbl_zr_value", std::to_string(MainpageMrg::getInstance().currentZhengrong));
}

void MainpageView::checkMoreButtons() {
    hasNewsFurtherDown = grid->hasNewsFurtherDown();
}

void MainpageView::pulse() {
    team->blick(blink.pulse(), blink.phase());
    mates->blick(blink.pulse(), blink.phase());

    const double alpha = std::max(blink.pulse(), faintest);
    if (welfareBox->visible())
        welfareBox->setAlpha(alpha);
    if (mysteryShop->visible())
        mysteryShop->setAlpha(alpha);
    ears->setVisible(diamondRanking->visible());
    if (diamondRanking->visible()) {
        diamondRanking->setAlpha(HappyChargeMgr::getInstance().canGetLength() > 0 ? alpha : 1);
        ears->setAlpha(diamondRanking->alpha());
    }
    moreHint->setAlpha(hasNewsFurtherDown ? alpha : 1);

    ticker->advance(blink);
    blink.nextFrame();
}

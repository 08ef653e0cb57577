/*
 * Builds the home page once its layout is there and keeps it current while it is active. The
 * ticker is made near the end of onInitView() and doubles as the sign that the page is built,
 * which onActive() and listen() check before they touch a control. From then on notifications lead
 * to reevaluate(), updateTeams() and the smaller updates, each of which reads its values afresh
 * from the managers. The pulsing is separate: pulse() runs on each frame and takes the brightness
 * of strips, icons and ticker from the one BlinkCycle.
 */
#include "home/mainpage/MainpageView.h"

#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/GuildEvent.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/EndlessMotion.h"
#include "engine/loop/EventLoop.h"
#include "heroes/cards/MainMate1.h"
#include "heroes/cards/MainMate2.h"
#include "heroes/cards/MainMateList.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "home/mainpage/MainpageCtrl.h"
#include "home/mainpage/MainpageMrg.h"
#include "home/mainpage/buttons/MainBtnList.h"
#include "home/mainpage/pageIcons.h"
#include "home/task/TaskView.h"
#include "login/LoginMessage.h"
#include "pages/MainpageEvent.h"
#include "races/shops/SmShopCtrl.h"
#include "races/shops/SmShopMgr.h"
#include "recharge/promotions/HappyChargeMgr.h"
#include "welfare/WelfareManager.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/levelReward/LevelRewardManager.h"

namespace {

constexpr std::string_view titleBox = "_N_bitmapex_title";

constexpr Point earOffset{-1, -20};
constexpr double earFrameRate = 10;
constexpr double faintest = 0.2;
constexpr Millis timeToBuildCells = 1000;

} // namespace

void MainpageView::init() {
    ContentView::init();
    isShowContentBg = false;
    // The page's own layout is asked for from the callback, after the button's, which the grid's
    // cells use as soon as they are made.
    loadClass(MainBtn::layoutFile, {this, [this] { setUiRPath("main/mainpage.ui"); }});
}

void MainpageView::onInitView() {
    welfareBox = q("_N_bitmapex_box");
    mysteryShop = q("_N_bitmapex_smshop");
    diamondRanking = q("_N_bitmapex_lc");
    moreHint = q("_N_bitmap_xl_2");

    bindTaps();
    hide("_N_cvs_new_achieve");
    showTitleBox(hasNewTitle);
    setNewTip("mail", AccountInfo::unReadMail > 0);
    TaskView::getInstance().init(t("_N_label_tasktext"), q("_N_bitmapex_taskbg"),
                                 {findByName("_N_bitmapex_taskgo"), findByName("_N_bitmapex_taskclaim")});
    buildStrips();
    rows = featureRows::forTheGrid();
    grid = make<MainBtnList>(q("_N_list2"));
    // A scrolled grid has a negative offset, and a tap then leads back to the first button. At the
    // top it leads to the last one: with 14 buttons, to index 13.
    bindTouchEvent(moreHint->name,
                   {this, [this] { grid->moveTo(grid->scrollHelp().offset() < 0 ? 0 : grid->length() - 1); }});
    buildEarEffect();
    // From here on onActive() and listen() take the page as built, so the grid, the strips and the
    // ears they use have to be made above.
    ticker.emplace(*this);
    updateLevelRewardHint();
}

void MainpageView::bindTaps() {
    // Both functions of an icon are optional: one without open gets no touch listener, and one
    // without isShown is left as it is by updateIcons().
    for (const PageIcon& icon : pageIcons::all())
        if (icon.open)
            bindTouchEvent(icon.control, icon.open);
    bindTouchEvent(titleBox, {this, &MainpageView::onTitleBoxTap});
}

void MainpageView::buildStrips() {
    team = make<MainMate1>();
    mates = make<MainMate2>();
    const auto strips = make<MainMateList>(q("_N_list"));
    strips->data().update({team, mates});
    // The list is not kept as a member. The two strips hold the callbacks that move it, the first
    // to index 1 and the second to index 0.
    team->showOther = {strips.get(), [&strips = *strips] { strips.moveTo(1); }};
    mates->showOther = {strips.get(), [&strips = *strips] { strips.moveTo(0); }};
}

void MainpageView::buildEarEffect() {
    ears = make<EffectMovie>();
    ears->FrameRate = earFrameRate;
    ears->ResetAndPlay("Assets/Effects/ui/main/ear_l.atf", 0, true);
    // The effect is a sibling of the icon and not its child, so it needs the icon's own position
    // added: an icon at 100, 200 puts it at 99, 180.
    ears->setPosition(diamondRanking->x() + earOffset.x, diamondRanking->y() + earOffset.y);
    ears->touchable = false;
    ears->setVisible(false);
    // Index 0 puts the effect behind the parent's other children. It stays hidden until pulse()
    // finds the icon visible.
    diamondRanking->parent()->addChildAt(ears, 0);
}

void MainpageView::setTitleBoxVisble() {
    showTitleBox(true);
}

void MainpageView::showTitleBox(bool shown) {
    // The flag is kept even without a layout, so a title that comes early is shown by
    // onInitView(), which passes the flag in again.
    hasNewTitle = shown;
    if (skin())
        setShown(titleBox, shown);
}

void MainpageView::onTitleBoxTap() {
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::TITLE_KEY));
    showTitleBox(false);
}

void MainpageView::setNewTip(std::string_view type, bool show) {
    // The type completes the control's name: "mail" leads to "_N_cvs_new_mail".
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
    // The second look, a second later, takes in buttons the list had not built at the first.
    EventLoop::getInstance().setTimeout(timeToBuildCells, {this, &MainpageView::checkMoreButtons});
    updateLevelRewardHint();
    TaskView::getInstance().draw();
    updatePreset();
    showTitleBox(hasNewTitle);
}

void MainpageView::listen(Listening& on) {
    if (!ticker)
        return;
    for (const std::string_view notification :
         {MGEvents::MAINPAGE_OPEN_CHANGE, WelfareEvent::WELFARE_GG_CHANGE, WelfareEvent::WELFARE_FIRST_CZ_CHANGE,
          MGEvents::EVENT_HAPPYCHARGE_CHANGE, ActiveRewardMgr::CHANGE, SmShopEvent::SM_SHOP_GOODS_CHANGE,
          GuildEvent::GUILD_HELP_INFO_CHANGE})
        on.notification(notification, {this, &MainpageView::reevaluate});
    on.event(MinorDispatcher::getInstance(), SceneEvent::COPY_INFO_CHANGE, {this, &MainpageView::reevaluate});
    // A battle that is left onto this page ends, as when the page is opened.
    on.notification(SceneEvent::RUN_LEFT, {&MinorController::getInstance(), &MinorController::setFree});
    on.notification(YLCommonEvent::MERC_POINT_CHANGE, {this, &MainpageView::updateFightPoint});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &MainpageView::updateTeams});
    on.notification(MGEvents::EVENT_VIP_CHANGE, {this, &MainpageView::updateTeams}); // it raises the cost limit
    on.notification(MainpageEvent::UPDATE_ZHENGRONG, {this, &MainpageView::updatePreset});
    // A task's reward can raise the level while the page shows.
    on.notification(LoginMessage::userDataUpdate, {this, &MainpageView::updateTeams});
    on.notification(LoginMessage::userDataUpdate, {this, &MainpageView::updateLevelRewardHint});
    on.notification(LoginMessage::userDataUpdate, {this, &MainpageView::reevaluate});
    on.frame({this, &MainpageView::pulse});
}

// Icons, activities and buttons are worked out together, whichever notification came, so another
// source of news needs only its line in listen(). It relies on the ticker and the grid, hence the
// check there.
void MainpageView::reevaluate() {
    updateIcons();
    ticker->setActivities(WelfareManager::getInstance().getMainpageHD());
    // The rows are the same as before. They are handed over again for the buttons' sake, whose
    // setInfo() works out dot and lock anew.
    grid->data().update(rows);
}

void MainpageView::updateIcons() {
    for (const PageIcon& icon : pageIcons::all())
        if (icon.isShown)
            setShown(icon.control, icon.isShown());
}

void MainpageView::updateLevelRewardHint() {
    const int level = AccountInfo::level;
    const LevelRewardVo* reward = LevelRewardManager::getInstance().getLevelRewardVo(level);
    // The hint is for a reward still to come. At level 12, a reward for level 15 shows it with
    // both numbers; a reward for level 12 itself, or none at all, hides all four parts.
    const bool isAhead = reward && reward->level != level;
    for (const char* part : {"_N_canvas_newer", "_N_label_newer_lv", "_N_canvas_newer_diamond", "_N_label_newer_num"})
        setShown(part, isAhead);
    // Past this point reward is not null.
    if (!isAhead)
        return;
    setText("_N_label_newer_lv", LanguageConfig::phrase("团队{0}/{1}级可领取", level, reward->level));
    setText("_N_label_newer_num", std::to_string(reward->rewardNum));
}

void MainpageView::updateTeams() {
    const int cost = YLStartManager::getInstance().get_now_cost();
    // The cap depends on the level, so a new level has to lead here as well as a change in the
    // teams.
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
    // Kept in a field so that pulse() need not search the buttons on each frame.
    hasNewsFurtherDown = grid->hasNewsFurtherDown();
}

void MainpageView::pulse() {
    const EndlessMotion motion;
    team->blick(blink.pulse(), blink.phase());
    mates->blick(blink.pulse(), blink.phase());

    // At frame 10 the pulse is 0.4 and is used as it is. At frame 2 it is 0.08, and the icons are
    // held at 0.2, so they stay visible through the trough.
    const double alpha = std::max(blink.pulse(), faintest);
    if (welfareBox->visible())
        welfareBox->setAlpha(alpha);
    if (mysteryShop->visible())
        mysteryShop->setAlpha(alpha);
    // updateIcons() knows only the icon, so the effect copies its visibility here and its
    // brightness below.
    ears->setVisible(diamondRanking->visible());
    if (diamondRanking->visible()) {
        // Full brightness is set outright when nothing can be collected; otherwise the icon would
        // stay at whatever the last blink left. The same holds for the hint below.
        diamondRanking->setAlpha(HappyChargeMgr::getInstance().canGetLength() > 0 ? alpha : 1);
        ears->setAlpha(diamondRanking->alpha());
    }
    moreHint->setAlpha(hasNewsFurtherDown ? alpha : 1);

    ticker->advance(blink);
    // Counts on last, so that everything above saw the same frame. The ticker must meet each peak
    // and trough just once, because it switches its fading at the one and steps on at the other.
    blink.nextFrame();
}

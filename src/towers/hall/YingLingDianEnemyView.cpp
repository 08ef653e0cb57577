/*
 * Prepares a single run: it shows the line-up, the enemy of the chosen difficulty with the bonus
 * for fitting heroes, and the cool-down. What it shows is read from the hall's manager, and
 * YLD_TIME_CHANGE draws the enemy and the cool-down anew. `fight` starts the run at once, or for
 * diamonds while the cool-down lasts. `askToRefresh` asks the server for another enemy, and
 * `refreshSucess` plays the effect once that has come.
 */
#include "towers/hall/YingLingDianEnemyView.h"

#include "battle/run/MinorController.h"
#include "battle/run/fightChecks.h"
#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/display/FlutterWordEffect.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "heroes/cards/MainMate1.h"
#include "heroes/cards/MainMate2.h"
#include "heroes/cards/MainMateList.h"
#include "heroes/roster/YLCommonEvent.h"
#include "pages/ShowContentEvent.h"
#include "pages/rechargeQuestion.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/enemyCard.h"
#include "towers/hall/hallRules.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int skipPriceValue = 162;
constexpr int countsText = 1685, skipQuestion = 1689, refreshQuestion = 1690, bonusLineText = 1691;
constexpr int refreshedText = 1692, coolDownText = 1693, noneBelongsText = 1698, noRunsText = 1704;
constexpr int fightText = 1705, fightAtOnceText = 1706;
constexpr std::string_view sparkleFile = "Assets/Ui/emblem/effect/cg.atf";

bool isCoolingDown() {
    // `cdTime` holds the second at which the cool-down ends, on the server's clock. With an end of
    // 1000 it still runs at 999 and is over at 1000.
    return heroHall().cdTime.last() > TimeMgr::getInstance().serverTimeSec();
}

void enter() {
    HZCopyCtrl::getInstance().toEnterYingLingCopy(heroHall().difficuleType);
}

} // namespace

void YingLingDianEnemyView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("ylhouse/ylhouse_enemy.ui");
}

void YingLingDianEnemyView::onInitView() {
    constexpr TeamStrip::Marks marks = TeamStrip::Marks::classAndCombo;
    strips = make<MainMateList>(q("headitem_list"));
    // `showTeam` later updates these two strips in place, so they are made once for the page.
    strips->data().update({make<MainMate1>(marks), make<MainMate2>(marks)});
    bindTouchEvent("_N_btn_fight", {this, &YingLingDianEnemyView::fight});
    bindTouchEvent("_N_btn_renew", {this, &YingLingDianEnemyView::askToRefresh});
    bindTouchEvent("_N_btn_difficult",
                   {this, [] { ShowContentEvent::send(ContentType::TYPE_YLDIAN_ENTRANCE_ONE, PopKey::YLD_COPY); }});
}

void YingLingDianEnemyView::listen(Listening& on) {
    on.notification(HallEvent::YLD_TIME_CHANGE, {this, &YingLingDianEnemyView::onActive});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &YingLingDianEnemyView::showTeam}); // a run raises levels
}

void YingLingDianEnemyView::OnGetFromPool() {
    // The mode is shared with the other pages of the hall, and the difficulty page reads it to
    // choose between a single run and a room.
    heroHall().selectOneOrTwo = YingLingDianMgr::SINGLE; // the return button may have led here from a room
}

void YingLingDianEnemyView::onActive() {
    updateViewInfo();
    showCoolDown();
}

void YingLingDianEnemyView::askServer() {
    heroHall().cdTime.askAnew(); // a fight may have begun another
}

void YingLingDianEnemyView::showTeam() {
    for (const Ref<TeamStrip>& strip : strips->data().toArray())
        strip->updateInfo();
}

void YingLingDianEnemyView::updateViewInfo() {
    const YLDRandomMonsterVo* enemy = heroHall().getMonsterVoByType(heroHall().difficuleType);
    setText("_N_label_name", AccountInfo::nickName);
    enemyCard::showTheme(*this, enemy);
    enemyCard::showStrength(*this, heroHall().getOneShowMonsterByLevel(), heroHall().difficuleType);
    // Without an enemy there is no theme to count heroes for, so both lines are emptied and do not
    // keep the text of an earlier one.
    if (!enemy)
        return clearTxt(t("_N_label_num"), t("_N_label_att"));
    const hallRules::Bonus bonus = hallRules::bonusFor(*enemy);
    // One fitting hero or mate is enough for the wording with counts: 1 and 0 give it, 0 and 0
    // give the other phrase.
    setText("_N_label_num", LanguageConfig::substitute(bonus.heroes + bonus.mates > 0 ? countsText : noneBelongsText,
                                                       enemy->typeName, bonus.heroes, bonus.mates));
    setText("_N_label_att", LanguageConfig::Get(bonusLineText) + hallRules::bonusText(*enemy, bonus.percent));
}

void YingLingDianEnemyView::refreshSucess() {
    // Keeps the effect away when the enemy changed without a request from this page.
    if (!refreshWasSent)
        return;
    const Control<DisplayObject> frame = q("_N_canvas_monstab");
    // The effect is added to the frame's parent, so its place is counted from the frame's own
    // position: a frame at (100, 40) puts it at (160, 98).
    sparkle.play(*frame->parent(), sparkleFile,
                 {.place = {frame->x() + 60, frame->y() + 58}, .seconds = 0.5, .frameRate = 21, .scale = {1.5, 1.6}});
    FlutterWordEffect::showWordEff({.txt = LanguageConfig::Get(refreshedText),
                                    .fontSize = 26,
                                    .color = Color::COLOR_GREEN,
                                    .bold = true,
                                    .delay = 0.7,
                                    .sy = 450,
                                    .ty = 350,
                                    .alpha = 0});
}

void YingLingDianEnemyView::showCoolDown() {
    // This runs at each activation, at each change of the times and at the countdown's own end, so
    // the old countdown is stopped and its text emptied before the state is judged again.
    coolDown.stop();
    setText("_N_label_time", "");
    setText("_N_btn_fight", LanguageConfig::Get(isCoolingDown() ? fightAtOnceText : fightText));
    // The button waits until the cool-down is known, as that decides between a free run and a paid
    // one.
    setUsable(*b("_N_btn_fight"), heroHall().cdTime.isKnown());
    if (isCoolingDown())
        coolDown.start(t("_N_label_time"), *heroHall().cdTime,
                       {.format = TimeUtil::Format::AllUnits,
                        .wording = [](const std::string& left) { return LanguageConfig::Get(coolDownText) + left; },
                        .ended = {this, &YingLingDianEnemyView::showCoolDown}});
}

void YingLingDianEnemyView::fight() {
    // The checks stop at the first that fails, so the player sees one warning and not several.
    // They come before the question about diamonds, so nobody is asked to pay for a run that
    // cannot start.
    if (!holdsOrWarns(heroHall().leftTime > 0, noRunsText) || !MinorController::getInstance().isFreeOrWarns() ||
        !hasTeamOrWarns())
        return;
    // Judged at the tap and not by the button's wording, so a cool-down that has just ended costs
    // nothing.
    if (!isCoolingDown()) {
        refreshWasSent = false;
        return enter();
    }
    const int price = EntryMgr::getInstance().getSysInt(skipPriceValue);
    // The price is kept by value because the answer comes after this method has returned. The
    // diamonds are checked after the yes, when the amount may have changed.
    const auto pay = [price] {
        if (hasDiamondsOrAsks(price))
            enter();
    };
    askYesOrNo(LanguageConfig::substitute(skipQuestion, price), {this, pay});
}

void YingLingDianEnemyView::askToRefresh() {
    // The question comes until it is first answered with yes. Later refreshes on the same page go
    // straight through, though the diamonds are still checked.
    if (asksBeforeRefresh)
        askYesOrNo(LanguageConfig::substitute(refreshQuestion, hallRules::refreshPrice()),
                   {this, &YingLingDianEnemyView::refreshEnemy});
    else
        refreshEnemy();
}

void YingLingDianEnemyView::refreshEnemy() {
    asksBeforeRefresh = false;
    if (!hasDiamondsOrAsks(hallRules::refreshPrice()))
        return;
    // Set once the diamonds suffice and before the request goes out, so `refreshSucess` finds it
    // when the answer arrives.
    refreshWasSent = true;
    HZCopyCtrl::getInstance().toRefreshEnemy(heroHall().difficuleType);
}

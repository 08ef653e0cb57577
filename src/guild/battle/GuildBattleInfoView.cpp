/*
 * Draws the guild battle's hall from the model and follows the battle's phases. Each show method
 * redraws its part from the model alone, so the same four serve the notifications and the moment
 * the hall becomes active. A tick every 500 ms derives the phase from the activity's times and
 * acts on changes: it rewrites the clock line, starts or stops the swords, and either reports to
 * the server that the player is in the hall or has the end view opened. What the last tick saw
 * outlives a closing of the hall, so an end that was missed meanwhile is still announced at the
 * next opening.
 */
#include "guild/battle/GuildBattleInfoView.h"

#include "battle/run/MinorController.h"
#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "guild/battle/GuildBattleCtrl.h"
#include "guild/battle/GuildBattleMgr.h"
#include "pages/ShowContentEvent.h"
#include "welfare/WelfareManager.h"

using namespace GuildBattleInstance;

namespace {

constexpr int livesText = 573, watchingText = 574, beginsInText = 575, endsInText = 576, nextBattleText = 577;
constexpr int battleHourValue = 107;
constexpr std::uint32_t timeColor = 0xFBE3A7;
constexpr Millis tickInterval = 500;
constexpr std::string_view swordsFile = "Assets/Ui/guild/effect/battle.atf";
constexpr EffectSlot::Play swordsPlay{.place = {320, 116}, .seconds = 120, .frameRate = 21};

constexpr std::pair<const char*, int> captions[] = {
    {"_N_label_people_1", 1540}, {"_N_label_ghpm", 1079}, {"_N_label_grpm", 1541}, {"_N_label_gh", 1003},
    {"_N_label_gh2", 1003},      {"_N_label_jf", 1306},   {"_N_label_jf2", 1306},  {"_N_label_rs", 1542},
    {"_N_label_name", 1543},     {"_N_label_pk", 1544},   {"_N_jf", 1242},         {"_N_btn", 1545},
};

// The notification has no payload, so the scene is read from the model. While the player is still
// in a guild battle fight, a further push enters nothing here.
void enterFight() {
    if (!guildBattle()._is_in_battle())
        MinorController::getInstance().enterPushedScene(guildBattle().SceneID);
}

// A place of 0 or less leaves its label empty instead of showing a number.
std::string placeText(int place) {
    return place > 0 ? std::to_string(place) : "";
}

void openRules() {
    ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_ENTER, PopKey::UI_GUILD_BATTLE_ENTER);
}

void openShop() {
    ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_CHANGE);
}

// A missing table value gives an empty text. Quotation marks are dropped wherever they stand, so
// "20:00" with its marks becomes 20:00.
std::string battleHour() {
    std::string hour = EntryMgr::getInstance().getSysValue(battleHourValue).value_or("");
    std::erase(hour, '"');
    return hour;
}

} // namespace

void GuildBattleInfoView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_battle_main.ui");
}

void GuildBattleInfoView::onInitView() {
    for (const auto& [control, text] : captions)
        setText(control, LanguageConfig::Get(text));
    // The numbers are the width of a row and how many rows are in view.
    guilds = GuildBattleList::over(q("guildRanking"), {"guild/guild_battle_rank.ui", 248, 7});
    players = GuildBattleList::over(q("playerRanking"), {"guild/guild_battle_player.ui", 312, 7});
    progress = GuildBattleList::over(q("progress"), {"guild/guild_battle_progress.ui", 568, 3});
    clockLine = make<ColorTxt>(&*t("_N_label_timedescribe"));
    clockLine->name = "clock";
    bindTouchEvent("_N_btn", &openRules);
    bindTouchEvent("_N_jf", &openShop);
}

void GuildBattleInfoView::listen(Listening& on) {
    on.notification(GUILD_BATTLE_RANK_CHANGE, {this, &GuildBattleInfoView::showGuilds});
    on.notification(GUILD_BATTLE_MY_RANK_CHANGE, {this, &GuildBattleInfoView::showPlayers});
    on.notification(GUILD_BATTLE_INFO_CHANGE, {this, &GuildBattleInfoView::showLives});
    on.notification(GUILD_BATTLE_PROGRESS_CHANGE, {this, &GuildBattleInfoView::showProgress});
    on.notification(GUILD_BATTLE_START, &enterFight);
    on.every(tickInterval, {this, &GuildBattleInfoView::tick});
}

void GuildBattleInfoView::onActive() {
    showGuilds();
    showPlayers();
    showLives();
    showProgress();
    // Opening the hall starts at the newest outcome. `showProgress` alone would leave the list
    // where it was last scrolled to.
    progress->MoveToBottom();
    // `onDeactive` stopped the swords, and `tick` restarts them only when the fighting begins or
    // ends. Without this call they would rest after a reopening in mid-fight.
    playEffect();
}

void GuildBattleInfoView::askServer() {
    GuildBattleCtrl::getInstance().send_state(HallState::entered);
    GuildBattleCtrl::getInstance().request_info();
    GuildBattleCtrl::getInstance().request_rank();
    tick(); // last: at the first sight of the fighting it sends the state once more
}

void GuildBattleInfoView::onDeactive() {
    ContentView::onDeactive();
    swords.stop();
    GuildBattleCtrl::getInstance().send_state(HallState::left);
}

void GuildBattleInfoView::showGuilds() {
    setText("_N_label_guildrank", placeText(guildBattle()._my_guild_rank));
    guilds->show(guildBattleRules::guildRows(guildBattle()));
}

void GuildBattleInfoView::showPlayers() {
    setText("_N_label_selfrank", placeText(guildBattle()._my_rank));
    players->show(guildBattleRules::playerRows(guildBattle()));
}

void GuildBattleInfoView::showLives() {
    // With both values at 0 the three labels stay hidden. One value is enough to show them all: 0
    // lives and 40 participants show a 0 beside the 40.
    const bool isTold = guildBattle()._life != 0 || guildBattle()._num != 0;
    for (const char* part : {"_N_label_reborn_1", "_N_label_reborn_2", "_N_label_people_2"})
        setShown(part, isTold);
    // A life of -1 gives the red text for watching and no number, while 2 gives the white text and
    // a 2.
    const bool watches = guildBattle()._life < 0;
    t("_N_label_reborn_1")->setColor(watches ? Color::COLOR_RED : Color::COLOR_WHITE);
    setText("_N_label_reborn_1", LanguageConfig::Get(watches ? watchingText : livesText));
    setText("_N_label_reborn_2", watches ? "" : std::to_string(guildBattle()._life));
    setText("_N_label_people_2", guildBattleRules::participants(guildBattle()._num));
}

void GuildBattleInfoView::showProgress() {
    // Asked before the rows change, because a longer list would no longer be at its bottom. A
    // player who has scrolled up to older outcomes is left there.
    const bool followsTheNewest = progress->IsAtBottom();
    progress->show(guildBattleRules::progressRows(guildBattle()));
    if (followsTheNewest)
        progress->MoveToBottom();
}

void GuildBattleInfoView::tick() {
    const BattleClock clock = guildBattleRules::clockAt(
        WelfareManager::getInstance().getHDByType(GuildBattleMgr::FIGHT_ID), TimeMgr::getInstance().serverTimeSec());
    // The comparison includes the seconds left, so the line is written about once a second while a
    // phase runs, and not again once the battle is over. `shownClock` starts empty, so the first
    // tick writes in any case.
    if (std::exchange(shownClock, clock) != clock)
        writeClock(clock);

    const bool fights = clock.phase == BattleClock::fighting;
    // The new value is stored before `playEffect` reads it. Only a change from fighting to over
    // opens the end view; if the activity already has the times of a next battle, the phase goes
    // to preparing and no end is announced.
    if (std::exchange(sawFighting, fights) != fights) {
        playEffect();
        if (fights)
            GuildBattleCtrl::getInstance().send_state(HallState::entered);
        else if (clock.phase == BattleClock::over)
            GameDispatcher::sendNotify(SHOW_GUILD_BATTLE_END);
    }
    // The effect is asked at each tick, not the phase, since it is started for 120 seconds and the
    // fighting may last longer. The resting picture then takes its place.
    q("_N_label_pk")->setVisible(swords.isPlaying());
    q("restingSwords")->setVisible(!swords.isPlaying());
}

void GuildBattleInfoView::writeClock(const BattleClock& clock) {
    if (clock.phase == BattleClock::over)
        clockLine->setTxtArr({{LanguageConfig::Get(nextBattleText)}, {battleHour(), timeColor}});
    else
        clockLine->setTxtArr({{LanguageConfig::Get(clock.phase == BattleClock::preparing ? beginsInText : endsInText)},
                              {TimeUtil::getTimeStr(clock.until), timeColor}});
}

// Also the way to stop the swords: outside the fighting it only stops them. Stopping first makes a
// second call start them over.
void GuildBattleInfoView::playEffect() {
    swords.stop();
    if (!sawFighting)
        return;
    const auto caption = q("_N_label_pk");
    Sprite& hall = *caption->parent();
    swords.play(hall, swordsFile, swordsPlay);
    hall.addChild(caption); // above them
}

/*
 * Draws the player's own room and leads it to a fight. A change of the room redraws the whole
 * page, while new points or powers redraw just their own labels, in both cases read from the
 * model. The captain starts matching by the main button or by the end of the ready countdown; the
 * teammate can only report that he is ready. Putting the page into the pool is what leaves the
 * room, so the ways out merely switch pages.
 */
#include "pvp/team/PvpTeamView.h"

#include "battle/run/MinorController.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/YLStartManager.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "pvp/team/PvpTeamOverServerEvent.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "pvp/team/teamRules.h"

using namespace PvpTeamOverServerEvent;

namespace {

constexpr int powerText = 1982, leaveQuestion = 1992, aloneQuestion = 1993, readyText = 1994, matchText = 1995;
constexpr int medalText = 1996, removeText = 1997, inviteText = 1998;
constexpr int heroCells = 5;
constexpr int seats[] = {PvpTeamOverServerMgr::captain, PvpTeamOverServerMgr::teammate};

PvpTeamOverServerCtr& requests() {
    return PvpTeamOverServerCtr::getInstance();
}

// Seats count from 0 and the layout's controls from 1: "_btn_xz" with seat 0 gives "_btn_xz1".
std::string ofSeat(const char* control, int seat) {
    return control + std::to_string(seat + 1);
}

// showRoom labels this button by the same test of isHasPartner, so the two must be changed
// together.
void inviteOrRemove() {
    if (teamBattles().isHasPartner())
        requests().toTiRen();
    else
        GameDispatcher::sendNotify(PVP_TEAM_YAOQING_VIEW);
}

void openMedal(int seat) {
    // The captain's medal opens even at 0 points; an empty teammate's seat has none to show.
    if (seat == PvpTeamOverServerMgr::captain || teamBattles().isHasPartner())
        GameDispatcher::sendNotify(PVP_XUN_ZHANG_SHOW, teamBattles().getIntegrationByIndex(seat));
}

// The countdown runs for both players, but only the captain's end asks for the fight, so that one
// request goes out for the room.
void onCountdownEnd() {
    if (!teamBattles().isCaptain())
        return;
    // A battle scene is still on show, so the fight is not asked for now; the flag keeps the fact
    // that the countdown has ended.
    if (MinorController::isSceneShown())
        teamBattles().isHasReady = true;
    else
        requests().toFight();
}

} // namespace

void PvpTeamView::init() {
    RoomPage::init();
    setUiRPath("pvpTeamOverServer/team_fight.ui");
}

void PvpTeamView::onInitView() {
    bindTouchEvent("_btn_back", {this, [this] { ask(leaveQuestion, &PvpTeamOverServerCtr::openHall); }});
    bindTouchEvent("_btn_tichu", &inviteOrRemove);
    bindTouchEvent("_btn_kspp", {this, &PvpTeamView::onMainButton});
    for (const int seat : seats) {
        // The seat is captured by value, because the loop variable is gone by the time the button
        // is pressed.
        bindTouchEvent(ofSeat("_btn_xz", seat), {this, [seat] { openMedal(seat); }});
    }
}

// The room is drawn here and not in `onActive`, which also follows a battle and would end a countdown then.
void PvpTeamView::listen(Listening& on) {
    on.notification(PVP_TEAM_INFO_CHANGE, {this, &PvpTeamView::showRoom});
    on.notification(PVP_TEAM_UPDATE_CD_TIME, {this, &PvpTeamView::followCountdown});
    on.notification(PVP_TEAM_INTEGRATION_UPDATE, {this, &PvpTeamView::showMedals});
    on.notification(PVP_TEAM_POWER_UPDATE, {this, &PvpTeamView::showPowers});
    // The controller stores the room before it opens this page, so that notification was sent
    // before anyone listened here, and the first drawing must be done by hand.
    showRoom();
}

void PvpTeamView::OnPutIntoPool() {
    RoomPage::OnPutIntoPool();
    // Gives up the seat at the server and clears the room in the model, whichever way the page was
    // left.
    requests().toQuick();
}

void PvpTeamView::leaveForBackground() {
    PvpTeamOverServerCtr::openHall();
    GameDispatcher::sendNotify(PVP_TEAM_PIPEI_VIEW_CLOSED);
}

void PvpTeamView::showRoom() {
    // The countdown belonged to the room as it was; after a change of players its end must not
    // start a fight.
    countdown.stop();
    setShown("freeSeat", !teamBattles().isHasPartner());
    setShown("_btn_tichu", teamBattles().isCaptain());
    setText("_btn_tichu", LanguageConfig::Get(teamBattles().isHasPartner() ? removeText : inviteText));
    setText("_btn_kspp", LanguageConfig::Get(teamBattles().isCaptain() ? matchText : readyText));
    for (const int seat : seats)
        showPlayer(seat);
    showMedals();
    showPowers();
}

// An empty seat is drawn too, with no picture, level 0 and no name, so that nothing of a player
// who left stays behind.
void PvpTeamView::showPlayer(int seat) {
    const SCMD5503Info* player = teamBattles().playerAt(seat);
    const Control<Sprite> block = container(ofSeat("_N_bitmap_player", seat));
    bitmap("_N_bitmap_player", block)->load(player ? heroPictures::headOfAnother(player->c_playerIcon.value) : "");
    t("_N_lbl_lv", block)->setText(LanguageConfig::phrase("LV.{0}", player ? player->e_playerLv.value : 0));
    setText(ofSeat("_N_lbl_name", seat), player ? player->b_playerName : "");

    const char* cells = seat == PvpTeamOverServerMgr::captain ? "_N_bitmap_cp_yl" : "_N_bitmap_tm_yl";
    // All five cells are visited each time. With three heroes, places 0 to 2 show them and places
    // 3 and 4 get null, which clears what they showed before.
    for (int place = 0; place < heroCells; ++place)
        showHero(q(cells + std::to_string(place + 1)),
                 player && place < std::ssize(player->g_merList) ? &player->g_merList[place] : nullptr);
}

// Everything hangs on the hero's table row and not on the hero: an id without a row is drawn like
// an empty cell. A row is looked up only for a hero, so reading hero after testing kind is
// allowed.
void PvpTeamView::showHero(AnyControl cell, const SCMD5503MerInfo* hero) {
    const MercInitCfgVo* kind = hero ? YLStartManager::getInstance().getMercInitCfgVo(hero->a_merCfgId.value) : nullptr;
    bitmap("_N_bitmap_head", cell)->load(kind ? heroPictures::head(kind->resId) : "");
    t("_N_label_lv", cell)->setText(LanguageConfig::phrase("LV.{0}", kind ? hero->b_merLv.value : 0));
    c("_N_canvas_headtab", cell)->setStyle(Color::StarHeadTab(kind ? kind->star : 1));
    heroMarks::showElite(*c("_N_canvas_jingying", cell), kind ? kind->rank : 0);
    heroMarks::showClass(*c("_N_canvas_car", cell), kind ? kind->zhuanzhi : 0);
}

void PvpTeamView::showMedals() {
    for (const int seat : seats) {
        const XunZhangVo* row = teamBattles().getXunZhangVoByIntegration(teamBattles().getIntegrationByIndex(seat));
        // Tier 0 stands for too few points for the first row; an empty seat counts as 0 points.
        const int tier = row ? row->id : 0;
        bitmap(ofSeat("_N_bitmap_xz", seat))->autoSearchTexture(teamRules::medalIcon(tier), "main");
        setText(ofSeat("_btn_xz", seat), LanguageConfig::substitute(medalText, tier));
    }
}

void PvpTeamView::showPowers() {
    for (const int seat : seats) {
        const SCMD5503Info* player = teamBattles().playerAt(seat);
        setText(ofSeat("_N_lbl_zl", seat),
                LanguageConfig::Get(powerText) + std::to_string(player ? player->d_playerPower : 0));
    }
}

void PvpTeamView::onMainButton() {
    if (!teamBattles().myTeamInfo())
        return;
    // A player alone is asked first, since he would go into the match without a teammate.
    if (!teamBattles().isHasPartner())
        ask(aloneQuestion, {this, &PvpTeamView::startMatching});
    else if (teamBattles().isCaptain())
        startMatching();
    else
        requests().toReady();
}

void PvpTeamView::startMatching() {
    // Stopped before the request, or its end would call toFight a second time.
    countdown.stop();
    requests().toFight();
}

// Also runs when the end is set to 0 as matching begins, so it passes on whatever the model holds
// now.
void PvpTeamView::followCountdown() {
    countdown.start(t("_N_lbl_time"), teamBattles().cdTime, &onCountdownEnd);
}

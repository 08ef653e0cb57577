/*
 * Runs the window shown during matching. Opening it labels the button by the player's seat, starts
 * the effect and shows a first line; after that the frame count brings the next line.
 */
#include "pvp/team/PvpTeamPiPeiView.h"

#include "core/tables/LanguageConfig.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "pvp/team/PvpTeamOverServerMgr.h"

namespace {

constexpr int cancelText = 2002, leaveText = 2003;
// Counted in frames, so how long a line stays depends on the frame rate.
constexpr int framesALine = 100;
constexpr std::string_view effectFile = "Assets/Ui/guild/effect/battle.atf";
constexpr double effectSeconds = 120, effectFrameRate = 21;

} // namespace

void PvpTeamPiPeiView::init() {
    PopWindow::init();
    setUp({.layout = "pvpTeamOverServer/team_pipei.ui", .veil = Veil::dark});
}

void PvpTeamPiPeiView::onInitView() {
    bindTouchEvent("_N_btn_no", {this, &PvpTeamPiPeiView::giveUp});
}

void PvpTeamPiPeiView::listen(Listening& on) {
    on.frame({this, [this] {
                  // Testing for equality is enough because showNextLine sets the count back to 0,
                  // which also gives the first line after opening its full time.
                  if (++framesShown == framesALine)
                      showNextLine();
              }});
}

void PvpTeamPiPeiView::onOpen() {
    setText("_N_btn_no", LanguageConfig::Get(PvpTeamOverServerMgr::getInstance().isCaptain() ? cancelText : leaveText));
    circling.play(*container("_effect"), effectFile,
                  {.place = {}, .seconds = effectSeconds, .frameRate = effectFrameRate});
    showNextLine();
}

void PvpTeamPiPeiView::showNextLine() {
    framesShown = 0;
    if (const RandomWordVo* line = PvpTeamOverServerMgr::getInstance().getRandomWord())
        setText("_N_label_yellow", line->randomWord);
}

// The captain cancels the matching and keeps his room; a teammate cannot, so he goes to the hall,
// which gives up his seat.
void PvpTeamPiPeiView::giveUp() {
    if (PvpTeamOverServerMgr::getInstance().isCaptain())
        PvpTeamOverServerCtr::getInstance().toCancelFight();
    else
        PvpTeamOverServerCtr::openHall();
    close();
}

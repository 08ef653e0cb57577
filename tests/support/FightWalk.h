// The ways in which a player begins each kind of fight, for a `Walk`.
#pragma once

#include "core/fields/recordValues.h"
#include "practice/rules/caveFloors.h"
#include "pvp/rob/PVPController.h"
#include "support/PvpWalk.h"
#include "support/RaidWalk.h"
#include "support/RoomWalk.h"

// Each way walks through the real pages up to the request for the battle. Most call beSlow() just
// before the last step, so the pages on the way are answered without this delay and only the
// request and what follows wait for answerTime. A derived walk sets answerTime first.
template <class Base = Walk>
class FightWalk : public RoomWalk<PvpWalk<RaidWalk<Base>>> {
public:
    void fightStage() { enterStage("copy1"); }
    void fightByHand() {
        enterStage("copy5");
        // The arrow shows only when the battle has come to the player's first turn, hence the long
        // limit.
        this->await(
            "his turn", [this] { return this->isShown("turnArrow"); }, 120'000);
    }

    void plunder() {
        this->openTab(PopKey::PVP_ROBMAIN);
        beSlow();
        PVPController::getInstance().rob(this->jory);
    }

    void challengeInTheArena() {
        this->openTab(PopKey::PVP_BEYOND_SERVER);
        beSlow();
        this->tapIn("rank8", "_N_btn_challenge");
    }

    void raid() { openAndTap(PopKey::AIR_BOSS, "_N_btn_zhandou"); }
    void raidWithTheGuild() { openAndTap(PopKey::GUILD_BOSS, "_N_btn_zhandou"); }

    void attackADiscoveredBoss() {
        this->open(PopKey::BOSSATTACK_VIEW);
        beSlow();
        this->tapIn("boss1", "_L_btn_zdbtn");
    }

    void runTheHallAlone() {
        this->open(PopKey::YLD_COPY_ENTRANCE);
        this->tapAndWait("_N_bitmap_bg_one");
        this->tapAndWait("_N_btn_next");
        beSlow();
        this->tapAndWait("_N_btn_fight");
    }

    void runTheHallInAPair() {
        this->open(PopKey::YLD_COPY_ENTRANCE);
        this->tapAndWait("_N_bitmap_bg_two");
        this->tapAndWait("_N_btn_build");
        this->tapAndWait("_N_btn_next");
        this->awaitPage(PopKey::YLD_COPY_ENEMY_TWO);
        this->inviteAndAwaitTheGuest("_N_btn_yaoqing", this->text(1897));
        // Only now, as the delay would also hold up the invitation and the guest's arrival.
        beSlow();
        this->tapAndWait("_N_btn_fight");
    }

    void fightInATeam() {
        this->open(PopKey::PVP_OVER_SERVER_ROOM);
        this->tapAndWait("_N_btn_build");
        this->tapAndWait("_btn_kspp");
        beSlow();
        this->tapAndWait("YES");
    }

    void fightInTheCave() {
        this->open(PopKey::UI_CAVE_ENTER);
        List<SCMD5201Info> cells;
        // Cell 1 alone is given a monster, so the tap on it leads to a fight whatever the cave
        // held before.
        for (int id = 1; id <= 30; ++id)
            cells.push_back(id == 1 ? this->caveCell(id, true, {caveFloors::monster}) : this->caveCell(id, false));
        // Written before the entrance is tapped, so that the page is filled from these cells. The
        // record serves only to turn the list into a value.
        this->game.session().state().edit("cave").set("cells", toValue(SCMD5201{cells})["a_list"]);
        this->tap("_N_btn_enter");
        this->waitFor("cell1");
        this->pass(600);
        beSlow();
        this->tap("cell1");
    }

    void hunt() {
        this->open(PopKey::MYS_ENTER);
        this->beginHunt();
        beSlow();
        this->tap("_btn_fight");
    }

    void climbTheEmblemTower() { openAndTap(PopKey::HZ_COPY, "_N_btn_fight"); }

    void climbTheGemTower() {
        this->open(PopKey::GEM_COPY);
        this->tapAndWait("_N_btn_enter");
        this->tap("hero3");
        beSlow();
        this->tap("_N_btn_challenge");
    }

    void climbTheBossTower() {
        this->open(PopKey::COPY_SIGN_TOWER);
        beSlow();
        this->tapIn("floor8", "_L_btn__jinru");
    }

protected:
    // Doesn't call beSlow(), so answerTime has no effect on fightStage() and fightByHand().
    void enterStage(std::string_view stage) {
        this->openArea(1);
        this->tap(stage);
        this->waitFor("drops");
        this->tap("_R_btn_maoxian_3");
    }

    void openAndTap(int page, std::string_view button) {
        this->open(page);
        this->pass(500);
        beSlow();
        this->tap(button);
    }

    Millis answerTime = 0; // to the request for the battle, and from then on

private:
    // The delay stays on the server after the fight has begun, until something sets another.
    void beSlow() { this->game.setDelay(answerTime); }
};

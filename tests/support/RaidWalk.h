// The steps of a player at the bosses, in the cave and on a treasure hunt, for a `Walk` or a `Screen`.
#pragma once

#include "battle/run/MinorController.h"
#include "battle/run/StepHandOut.h"
#include "practice/game/worldClock.h"
#include "raids/cave/CaveMgr.h"
#include "support/GuildWalk.h"
#include "ui/modal/Alert.h"

// Leads the veteran to the bosses, into the cave and on a hunt, and waits for battles to begin and
// to end. Steps that wait for something shown mostly let some more time pass before the next tap.
// The static helpers send nothing: they build cave records for a test to change and to push, and
// `caveState` reads the team from `CaveMgr`, which must be filled by then.
template <class Base = Walk>
class RaidWalk : public GuildWalk<Base> {
protected:
    void openAsVeteran(int panelKey) {
        this->login(Realm::veteran);
        this->open(panelKey);
    }

    void enterCave() {
        openAsVeteran(PopKey::UI_CAVE_ENTER);
        this->tap("_N_btn_enter");
        this->waitFor("cell30");
        this->pass(600);
    }

    void beginHunt() {
        this->tap("_btn_2");
        this->tap("OK");
        this->waitFor("_btn_fight");
        this->pass(300);
    }

    void answer(const std::string& question, std::string_view button) {
        this->await("a box", [] { return !Alert::openAlerts().empty(); });
        // The newest box is the last one. A wrong question fails the test but does not stop it, so
        // the button is tapped all the same.
        EXPECT_EQ(Alert::openAlerts().back()->text(), question);
        this->tap(button);
    }

    void awaitBattle() {
        this->await("the battle", &MinorController::isSceneShown);
        this->waitFor("_btnReturn");
        this->pass(600);
        // This is static, so the value outlasts the battle and the walk.
        StepHandOut::multiple = 6;
    }

    void watchUntil(const std::function<bool()>& done) {
        // The battle must be seen to begin first. Without this, the condition of `watchToItsEnd`,
        // that no scene is shown, would hold before the battle had started.
        awaitBattle();
        this->await("the battle's end", done, 120'000);
    }

    void watchToItsEnd() {
        watchUntil([] { return !MinorController::isSceneShown(); });
        this->pass(600);
    }

    static std::string cellName(int id) { return "cell" + std::to_string(id); }

    static SCMD5201Info caveCell(int id, bool isOpen, const std::vector<int>& events = {}) {
        SCMD5201Info cell{id, isOpen, {}, 1};
        for (const int event : events)
            cell.c_events.push_back({event, 0, 16041, event == 2 ? 40 : 0});
        return cell;
    }

    // The veteran's team, wounded by so many per cent each.
    static SCMD5200 caveState(const std::vector<int>& held, const std::vector<int>& wounds = {0}, int anger = 0) {
        SCMD5200 state{7, {}, {}, anger, 12, 200, 31, 1, 1};
        // Wounds of {0, 30} give the first two heroes 100 and 70 per cent, and the rest of the
        // team is left out. There must not be more wounds than heroes.
        for (std::size_t place = 0; place < wounds.size(); ++place) {
            const BattleCondition& hero = CaveMgr::getInstance().getCondictionArr().at(place);
            state.b_role.push_back({hero.battleId, hero.cfgId, 100 - wounds[place], hero.lev, 100, 1, {}});
        }
        for (const int event : held)
            state.c_buffs.push_back({event});
        return state;
    }
};

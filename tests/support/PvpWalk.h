// The steps of a player on the pages behind the "Arena" button, for a `Walk` or a `Screen`.
#pragma once

#include "pages/ShowContentEvent.h"
#include "practice/game/Session.h"
#include "practice/game/worldClock.h"
#include "practice/rules/heroes.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPManager.h"
#include "support/HomeWalk.h"
#include "ui/windows/PopContainer.h"

template <class Base = Walk>
class PvpWalk : public HomeWalk<Base> {
protected:
    // Whatever the hour of the test, the arena is open.
    void loginByDay(Realm realm = Realm::veteran) {
        constexpr int morning = 6;
        this->login(realm);
        if (const int early = worldClock::todayAt(morning) - worldClock::now(); early > 0)
            this->moveClock(early);
    }

    void openTab(int key) {
        ShowContentEvent::send(ContentType::TYPE_3, key);
        this->pass(1000);
    }

    void push(int cmd, const Message& record) {
        this->game.session().send(cmd, record);
        this->pass(300);
    }

    // Of a plunder that has just been fought.
    void pushRobResult(const SCMD1903& result) {
        PVPManager::getInstance().reportId = 1;
        this->game.setSilent(true);
        PVPController::getInstance().requestResult();
        this->game.settle();
        this->game.setSilent(false);
        push(1903, result);
    }

    void emptyTheTeam() {
        Session& session = this->game.session();
        for (SCMD1500Info& hero : heroes::all(session)) {
            hero.d_chuzhan = 0;
            heroes::store(session, hero);
        }
        heroes::pushRoster(session);
        this->pass(300);
    }

    void watchUntil(std::string_view closeButton) {
        this->await(
            "the result", [&] { return this->isShown(closeButton) && !PopContainer::lock(); }, 240'000);
    }
};

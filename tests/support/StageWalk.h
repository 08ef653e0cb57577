// The steps of a player on the stage pages, for a `Walk` or a `Screen`.
#pragma once

#include "Walk.h"
#include "net/records/mysteryShop.h"
#include "net/records/run.h"
#include "practice/game/Session.h"
#include "practice/game/worldClock.h"
#include "ui/windows/PopContainer.h"

template <class Base>
class StageWalk : public Base {
protected:
    void openArea(int id) {
        this->tap("_B_m_btn_2");
        this->tap("area" + std::to_string(id));
        this->waitFor("_N_label_copy_lev_limit");
        this->pass(1000); // the pages glide
    }

    void openCopy(int id) {
        // Ten copies to an area, counted from 0: copy 9 lies in area 1, copy 10 in area 2.
        openArea(id / 10 + 1);
        this->tap("copy" + std::to_string(id));
        this->waitFor("drops");
    }

    void openTrial() {
        this->tap("_B_m_btn_2");
        this->tap("tab_255");
        this->waitFor("_N_btn_ckyb");
        this->pass(200);
    }

    // The close button alone is not enough, as it can show while PopContainer still holds its
    // lock. The limit is in milliseconds; long battles pass a larger one.
    void awaitResult(Millis limit = 5000) {
        this->await(
            "the result", [this] { return this->isShown("_L_btn_close_1") && !PopContainer::lock(); }, limit);
    }

    // Sent from the server's side of the session, so the client shows a result without a battle
    // having been fought there.
    void pushResult(const SCMD2003& result) {
        this->game.session().send(2003, result);
        awaitResult();
        this->pass(100);
    }

    // Winning or losing changes the flag and the two explore values, 100 against 42. The rewards
    // and the levels are the same either way.
    static SCMD2003 resultOf(int fightType, bool won = true) {
        SCMD2003 result;
        result.a_fightType = fightType;
        result.b_isWin = won;
        result.c_explore = result.l_sexplore = won ? 100 : 42;
        result.e_gold = 1200;
        result.p_role_exp = result.h1_exp = 260;
        result.h2_levAfterAward = 18;
        result.h3_expAfterAward = 1600;
        result.h4_expTotalAfterAward = 2400;
        result.o_power_cost = 6;
        return result;
    }

    // Repeats one offer `count` times, with the same id 7 in each. The end time is reckoned on the
    // world clock, so 600 means ten minutes from now.
    void pushOffers(std::size_t count, int price = 60, int seconds = 600) {
        const SCMD1233Info offer{
            7, 1, 3003, 3, "Three Dragon Fires", "Hot enough for masterwork.", price, 150, worldClock::now() + seconds};
        SCMD1233 push;
        push.a_smGoods.assign(count, offer);
        this->game.session().send(1233, push);
    }
};

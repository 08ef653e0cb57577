// From the world boss through the cave to a treasure hunt with the guild, by taps alone.
#include "core/config/AccountInfo.h"
#include "raids/cave/CaveInstance.h"
#include "raids/hunt/MysMgr.h"
#include "support/RaidWalk.h"

namespace {

// Plays two veteran sessions: one against the world boss, the guild's boss and a discovered boss,
// the other through a cave floor and a hunt with mates. Fights are started by taps and mostly
// watched to their end, after which labels, sent commands or the managers' data tell the outcome.
// The cave helpers read CaveMgr to choose a cell, but the cell itself is opened by a tap. The
// first two boss fights end on the home page, because the next step looks for its icon there.
class RaidDay : public RaidWalk<> {
protected:
    static CaveMgr& cave() { return CaveMgr::getInstance(); }

    // stoi throws when the label does not begin with a number, so this is for pages where the
    // merit is already on show.
    int merit() { return std::stoi(textOf("_N_label_gxnum")); }

    void fightTheWorldBoss() {
        tap("_N_bitmapex_sjboss");
        expectText("_N_label_bossname", "Leviathan");
        // The bar's width stands for the boss's remaining strength, so it is kept here to show
        // that the fight has narrowed it.
        const double bar = shown("_N_canvas_blood")->width();
        tap("_N_btn_zhandou");
        watchToItsEnd();
        const int firstMerit = merit();
        EXPECT_GT(firstMerit, 0);
        EXPECT_LT(shown("_N_canvas_blood")->width(), bar);
        EXPECT_NE(textOf("_N_label_timmer2"), "00:00");

        // Ending the countdown early has a price: the timer must drop to 00:00 and the balance by
        // exactly 10 diamonds.
        const auto diamonds = AccountInfo::diamond;
        tap("_N_btn_qcCD");
        tap("YES");
        expectText("_N_label_timmer2", "00:00");
        EXPECT_EQ(AccountInfo::diamond, diamonds - 10);

        // Forgets the requests of the first fight, so that the comparison with a single 2402
        // speaks of the second fight alone.
        game.requests.clear();
        tap("_N_canvas_quan2");
        watchToItsEnd();
        EXPECT_EQ(sent({2402}), Commands{2402});
        EXPECT_GT(merit(), firstMerit);
        goHome();
        closeTip(words(1658));
    }

    void fightTheGuildBoss() {
        tap("_N_bitmapex_ghboss");
        tap("_N_btn_change_bossTime");
        tap("_N_btn_bosstime_2");
        expectText("_N_label_text1", "Second: all day");
        tap("_N_btn_zhandou");
        watchToItsEnd();
        EXPECT_GT(merit(), 0);
        goHome();
    }

    void slayADiscoveredBoss() {
        tap("_N_bitmapex_boss");
        pass(500);
        tapIn("boss1", "_L_btn_zdbtn");
        watchToItsEnd();
        EXPECT_EQ(game.last(2205).as<int>(), 1);
        tap("_L_btn_close_1");
        pass(1000);
        EXPECT_EQ(textIn("boss1", "_L_label_zdhhs"), words(812) + "Aldric");
    }

    // Gives the first open cell whose first event has this type, or 0 when there is none. A cell
    // may have no event, so the pointer is tested before its type is read.
    int openCellWith(int type) const {
        for (const auto& [id, place] : cave().getAllBlock())
            if (const CaveEventCfg* thing = cave().firstEventOf(place); place.isOpen() && thing && thing->type == type)
                return id;
        return 0;
    }

    // Gives a closed cell that can be dug next, or 0 when none is left, which is what ends the
    // digging loop.
    int cellInReach() const {
        for (const auto& [id, place] : cave().getAllBlock())
            if (!place.isOpen() && cave().is_near_open(id))
                return id;
        return 0;
    }

    void digToTheSecondFloor() {
        tapOnHomePage("mainpage_icon_mj");
        tap("_N_btn_enter");
        pass(1000);
        while (const int closed = cellInReach()) {
            tap(cellName(closed));
            // The loop chooses from the live map, so it must not go on before this cell is open:
            // it would pick the same one again. A failure leaves the method at once.
            ASSERT_TRUE(passUntil([&] { return cave().getAllBlock().at(closed).isOpen(); }));
            if (const int monster = openCellWith(CaveInstance::TYPE_MONSTER)) {
                tap(cellName(monster));
                watchToItsEnd();
            }
        }
        EXPECT_GT(cave()._mon, 0);
        const std::string door = cellName(openCellWith(CaveInstance::TYPE_DOOR));
        // The door is tried before the key is taken and must refuse, although spare keys are at
        // hand. Only after the key cell has been tapped does the same door lead to floor 2.
        tap(door);
        expectText("_T_label_info", "Spare keys fit only boxes. Find this floor's own.");
        tap(cellName(openCellWith(CaveInstance::TYPE_KEY)));
        expectText("_N_label_value_ys", "4");
        tap(door);
        expectText("_N_label_value_cs", "2");
        tap("_N_bitmap_fh");
        pass(1500);
    }

    void huntWithTheGuild() {
        tapOnHomePage("mainpage_icon_sjiao");
        tap("_B_btn_smbz");
        beginHunt();
        tap("_N_bitmap_player2");
        pass(600);
        tap("_N_btn_fs");
        // The mates join by themselves, so the fight waits for at least three members; the check
        // of everyone's share below then covers them too.
        await("the mates", [] { return MysMgr::getInstance()._scmd->i_memeber.size() > 2; });
        tap("_btn_fight");
        awaitBattle();
        answer(words(950), "OK"); // the guardian stands longer than the fight lasts
        await("its end", [] { return !MinorController::isSceneShown(); });
        pass(600);
        for (const SCMD5400Member& member : MysMgr::getInstance()._scmd->i_memeber)
            EXPECT_GT(member.d_rate.value, 0) << member.a_name;
        // The empty view serves only for its lookup, which finds the bar inside the player's
        // picture.
        EXPECT_GT(make<BaseView>()->q("_bar", shown("_N_bitmap_player1"))->scaleX(), 0);

        tap("_M_btn_return");
        waitFor("_B_btn_smbz");
    }
};

TEST_F(RaidDay, AtTheBosses) {
    login(Realm::veteran);
    fightTheWorldBoss();
    fightTheGuildBoss();
    slayADiscoveredBoss();
}

TEST_F(RaidDay, AfterTreasures) {
    login(Realm::veteran);
    digToTheSecondFloor();
    huntWithTheGuild();
}

} // namespace

// Who has scrolled a list goes on reading there when the server sends it anew.
#include "Walk.h"

#include "core/display/PopKey.h"
#include "net/records/arena.h"
#include "net/records/bossRaids.h"
#include "net/records/guild.h"
#include "net/records/items.h"
#include "practice/game/Session.h"
#include "support/sights.h"

namespace {

// Checks that a scrolled list stays where it is when the server sends its data again, for grids of
// items and for lists of records. expectToStay does the comparing, and each test hands it a drag
// and a way to send the data. The lists must be longer than their windows, or nothing could
// scroll, so the bag is filled with copies and the records are made twenty at a time.
class ReadersPlace : public Walk {
protected:
    void SetUp() override { login(Realm::veteran); }

    // Each thing that the veteran has in his bag, many times over.
    void fillTheBag() {
        Value::Array& bag = game.session().state().edit("bag").editArray();
        // A copy, because the loop appends to bag: a reference would choose from a growing list,
        // and push_back may move the elements it reads.
        const Value::Array owned = bag;
        for (int worldId = 10'000; worldId < 10'400; ++worldId) {
            // The remainder goes round the owned things in turn: with 7 of them, 10'000 % 7 = 4
            // picks the fifth, and the next id the sixth. The bag must not be empty, as the
            // remainder by zero is undefined.
            Value thing = owned[worldId % owned.size()];
            thing.set("a_world_id", worldId);
            thing.set("c_role_id", 0);
            bag.push_back(std::move(thing));
        }
        game.session().answer("1200");
        pass(100);
    }

    void expectToStay(Point from, Point to, const std::function<void()>& sendAnew) {
        // Sent once before the drag, so that the second sending is a mere repeat and any
        // difference after it comes from the list having moved.
        sendAnew();
        pass(1000);
        const Sights top = sightsOn(stage, Places::told);
        drag(from, to, 10);
        pass(1500);
        const Sights read = sightsOn(stage, Places::told);
        // Without this check a drag that moved nothing would let the last comparison pass even for
        // a list that jumps back to its top.
        EXPECT_NE(unlike(top, read), Sights()) << "nothing was scrolled";
        sendAnew();
        pass(1000);
        EXPECT_EQ(unlike(read, sightsOn(stage, Places::told)), Sights());
    }
};

TEST_F(ReadersPlace, InTheGridsOfThingsOutlastsANewBag) {
    fillTheBag();
    for (const auto& [page, x] : {std::pair(PopKey::UI_GEM_CP, 170.0),
                                  {PopKey::UI_EMBLEM, 390.0},
                                  {PopKey::UI_FAIRY_WEAR, 170.0},
                                  {PopKey::RUNE_CP, 170.0}}) {
        SCOPED_TRACE("page " + std::to_string(page));
        open(page);
        expectToStay({x, 730}, {x, 600}, [this] { game.session().answer("1200"); });
    }
}

TEST_F(ReadersPlace, InTheRecordsOutlastsNewOnes) {
    SCMD5103 realms;
    SCMD5104 fights{0, {}};
    SCMD1155 donations;
    SCMD2405 merits;
    // Every record carries its own number, so a shift by a single row already changes what is
    // seen.
    for (int number = 1; number <= 20; ++number) {
        const std::string name = "Player " + std::to_string(number);
        realms.a_infoList.push_back({number, {{number}}, {{number}}});
        fights.b_infoList.push_back({30001, "Aldric", 2001, number, name, 5, 1, number});
        donations.a_guildNoticList.push_back({name, number, 10 * number});
        merits.a_ranks.push_back({number, name, 1652, 12, 1000 - number});
    }
    open(PopKey::PVP_RANK_SERVER);
    expectToStay({320, 700}, {320, 570}, [&] { push(5103, realms); });
    open(PopKey::PVP_BEYOND_SERVER);
    // This drag goes down, from 720 to 800, so it can scroll only if there are rows above those
    // first shown.
    expectToStay({320, 720}, {320, 800}, [&] { push(5104, fights); });
    open(PopKey::GUILD_BUILD);
    expectToStay({540, 400}, {540, 270}, [&] { push(1155, donations); });
    open(PopKey::AIR_BOSS);
    tapAndWait("_N_btn_ckpm");
    expectToStay({320, 600}, {320, 470}, [&] { push(2405, merits); });
}

} // namespace

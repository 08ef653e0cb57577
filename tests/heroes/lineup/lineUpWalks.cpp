/*
 * Walks through the line-up page as the veteran, with presses, drags and the practice server's
 * answers. Seats are read from the page's cells, and what the client sent is read from the
 * server's list of requests, where 1535 is the exchange of two heroes. Times given to pass are
 * milliseconds, whereas the combos' turns are counted in frames.
 */
#include "heroes/PickerWalk.h"

#include "core/color/ColorTxt.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/lineup/LineUpView.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/ContentType.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/heroes.h"
#include "practice/rules/levels.h"
#include "support/vipStanding.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace {

// Rows of the combo table, and friends.
constexpr std::string_view windAndWave = "combo83", forestPicnic = "combo93", deepWinter = "combo104";
constexpr int seraphine = 700001, thorgrim = 700002;

using Ids = std::vector<int>;

TEST(ComboCycle, HoldsFadesOutAndNamesTheNextAtFullStrength) {
    // Strength falls to 0 and climbs by 0.1 a frame. The lit combo changes at the bottom, in frame
    // 59, but the name waits for full strength in frame 70, so between them the two differ.
    const struct {
        int frame, lit, named;
        double strength;
    } moments[] = {
        {0, 1, 1, 1},
        {50, 1, 1, 1},
        {51, 1, 1, 0.8},
        {58, 1, 1, 0.1},
        {59, 0, 1, 0}, // after the last comes the
                       // first
        {60, 0, 1, 0},
        {69, 0, 1, 0.9},
        {70, 0, 0, 1},
        {120, 0, 0, 1},
        {121, 0, 0, 0.9},
        {141, 1, 1, 1},
    };
    ComboCycle cycle(2, 1, ComboCycle::usualHold);
    int frame = 0;
    for (const auto& moment : moments) {
        // One cycle runs through the whole table, so the moments have to stand in rising order.
        for (; frame < moment.frame; ++frame)
            cycle.advance();
        EXPECT_EQ(std::pair(cycle.lit(), cycle.named()), std::pair(moment.lit, moment.named)) << frame;
        EXPECT_DOUBLE_EQ(cycle.strength(), moment.strength) << frame;
    }
}

class LineUp : public PickerWalk {
protected:
    // Numbers start at 1 as on the page, and at() throws when the cell is missing.
    static YLMateItem& cell(int number) { return *page().getClassChildren<YLMateItem>().at(number - 1); }
    // The cell after the ten seats is the copy that follows the finger.
    static YLMateItem& dragCopy() { return cell(11); }
    static Point middleOf(int number) { return page().localToGlobal(cell(number).centre()); }

    // Gives what the page shows, not what the roster holds; a free seat reads 0.
    static Ids seated() {
        Ids ids;
        for (int number = 1; number <= 10; ++number)
            ids.push_back(cell(number).heroId());
        return ids;
    }

    static Ids lit() {
        Ids ids;
        // Only full alpha counts, so the list is empty while a combo fades in or out.
        for (int number = 1; number <= 10; ++number)
            if (cell(number).q("_N_bitmap_choose")->alpha() == 1)
                ids.push_back(cell(number).heroId());
        return ids;
    }

    bool isFramed(std::string_view combo) const {
        return static_cast<BaseView&>(*shown(combo)).q("_N_btn_bg")->visible();
    }

    void open() {
        ShowContentEvent::send(ContentType::TYPE_YINGLING_MATE, PopKey::YINGLING_MATE);
        waitFor("_N_btn_select");
        // Forgets what was sent so far, so that later checks see the walk's own commands alone.
        game.requests.clear();
    }

    void hold(int number) {
        press(middleOf(number));
        // Long enough to turn the press into a drag. A press of 100 is still a tap and opens the
        // hero's details.
        pass(250);
    }

    void dragCell(int number, Point to) {
        hold(number);
        moveTo(to);
        release();
    }

    void openFromHome() {
        drag({540, 740}, {100, 740});
        pass(1000);
        tap("_btn");
        waitFor("_N_btn_select");
    }

    const Ids atFirst{captain, vesper, isolde, zephyr, marina, bramble, fox, panda, 0, 0};
};

TEST_F(LineUp, CombosTakeTurnsAndATappedOneStaysLonger) {
    open();
    tap(windAndWave);
    // The usual hold ends after 50 frames, so a combo still lit now shows the longer stay.
    frames(115);
    EXPECT_EQ(lit(), (Ids{zephyr, marina}));
    EXPECT_EQ(textOf("_N_label_title"), "Wind and Wave");

    frames(20);
    EXPECT_EQ(lit(), Ids{});
    EXPECT_TRUE(isFramed(windAndWave)) << "the next is still fading in";

    frames(10);
    EXPECT_EQ(lit(), (Ids{bramble, fox, panda}));
    EXPECT_EQ(textOf("_N_label_title"), "Forest Picnic");
    EXPECT_EQ(static_cast<ColorTxt&>(*shown("effect")).text(), "Health +12%");
    EXPECT_TRUE(isFramed(forestPicnic));
    EXPECT_FALSE(isFramed(windAndWave));

    // Takes a member from the combos seen above, and the page has to clear its title as well as
    // its lights.
    heroes::remove(game.session(), {vesper, marina, fox});
    waitFor("_noCombo");
    EXPECT_EQ(lit(), Ids{});
    EXPECT_EQ(textOf("_N_label_title"), "");
}

TEST_F(LineUp, OnlyADropOnAnotherHeroExchanges) {
    open();
    // The hero's own seat, a free seat and a point beside the seats.
    for (const Point nowhere : {middleOf(6), middleOf(9), Point{520, 700}})
        dragCell(6, nowhere);
    // Gives a wrongly sent command time to reach the server before its absence is checked.
    pass(500);
    EXPECT_EQ(seated(), atFirst);
    EXPECT_THAT(game.commands(), Not(Contains(1535)));
    EXPECT_FALSE(isShown("_N_hp1"));

    hold(6);
    EXPECT_TRUE(dragCopy().visible());
    press(middleOf(9), 1); // another finger leaves the drag alone
    release(1);
    moveTo(middleOf(1));
    release();
    // The seats are compared right after the release, so the page must exchange them without
    // waiting for the server. In the command the dragged hero comes first.
    EXPECT_EQ(std::pair(cell(1).heroId(), cell(6).heroId()), std::pair(bramble, captain));
    EXPECT_FALSE(dragCopy().visible());
    const auto sent = expectSent(1535).as<CCMD1535>();
    EXPECT_EQ(std::pair(sent.a_id, sent.b_id), std::pair(bramble, captain));

    press(middleOf(2));
    pass(100);
    release();
    waitFor("_N_hp1");
    EXPECT_EQ(YLZiLiaoManager::getInstance().curMecrId(), vesper);
}

TEST_F(LineUp, AnExchangeIsTakenBackWhateverTheServersPace) {
    open();
    game.setDelay(5000);
    dragCell(6, middleOf(1));
    // The first exchange is still unanswered here. Dragging Bramble back from seat 1 must be sent
    // too, not held until the answer comes.
    dragCell(1, middleOf(6));
    pass(100);
    EXPECT_THAT(game.commands(), ElementsAre(1535, 1535));
}

TEST_F(LineUp, AnExchangeThatTheServerRefusesIsUndone) {
    open();
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1535)
            session.refuse("Not now.");
        // True keeps the request from the server's usual handling; other commands go through.
        return request.cmd == 1535;
    };
    dragCell(6, middleOf(1));
    EXPECT_NE(seated(), atFirst);
    pass(500);
    EXPECT_EQ(seated(), atFirst);
}

TEST_F(LineUp, ADragEndsWithItsHeroOrItsPage) {
    open();
    hold(6);
    heroes::remove(game.session(), {bramble});
    // Fox moves up into the seat from which Bramble was being dragged. The drop that follows must
    // not exchange Fox in his place.
    await("the mates to close up", [&] { return cell(6).heroId() == fox; });
    moveTo(middleOf(1));
    release();

    hold(6);
    const Point overCaptain = middleOf(1);
    moveTo(overCaptain);
    // Leaves the page with the finger still down. The late release on the reopened page must not
    // finish the old drag.
    MainContent::getInstance().turnBack();
    waitFor("_point");
    EXPECT_THAT(game.commands(), Not(Contains(1535)));
    open();
    EXPECT_FALSE(dragCopy().visible());
    release();
    pass(500);
    EXPECT_THAT(game.commands(), Not(Contains(1535)));
}

TEST_F(LineUp, TheCostLimitRisesWithTheTeamsLevelAndTheVipLevel) {
    open();
    const auto limit = [] {
        const std::string cost = page().t("_N_label_cost_num")->text();
        // The label reads as cost, slash, limit; the part after the slash is the limit.
        return std::stoi(cost.substr(cost.find('/') + 1));
    };
    const int atFirst = limit();
    levels::raise(game.session(), 1);
    await("the level's limit", [&] { return limit() > atFirst; });
    const int higher = limit();
    setVipStanding(1, {{VIPTypeDefine::VIP_PRIVILEGE_EXTRA_COST, 500}});
    EXPECT_GT(limit(), higher);
}

TEST_F(LineUp, AnotherPlayersStaysAwayFromWhoHasOpenedAnotherPageMeanwhile) {
    // The answer comes after the mail page has opened, and it must not pull the player back.
    game.setDelay(1000);
    YLSeeOtherCtrl::getInstance().seeOtherInfo(thorgrim);
    ShowContentEvent::send(ContentType::TYPE_MAIL);
    pass(3000);
    EXPECT_EQ(MainContent::getInstance().currentPanel()->key, PopKey::MAIL);
}

TEST_F(LineUp, AnotherPlayersCanOnlyBeLookedAt) {
    YLSeeOtherCtrl::getInstance().seeOtherInfo(thorgrim);
    expectText("_N_label_info_2", "Thorgrim");
    YLSeeOtherCtrl::getInstance().seeOtherInfo(seraphine);
    expectText("_N_label_info_2", "Seraphine");
    const heroes::LineUp hers = heroes::lineUpOf(*cast::find(seraphine));
    EXPECT_EQ(textOf("_N_label_point"), std::to_string(hers.fightPoint()));
    // Seats 1 to 5 hold the team, so the first mate sits in seat 6.
    EXPECT_EQ(cell(6)._vo->mercCfgId, hers.mates.at(0).base.b_mercCfgId.value);
    EXPECT_FALSE(isShown("_N_label_cost_num"));
    EXPECT_FALSE(lit().empty());

    tap("_N_btn_select");
    tap(middleOf(10));
    pass(500);
    ASSERT_EQ(page().key, PopKey::YINGLING_OTHER_MATE);
    ASSERT_EQ(cell(2).heroId(), vesper) << "an id that the player has too";
    // Here the same gesture shows the hero's details instead of exchanging.
    dragCell(2, middleOf(3));
    expectText("_N_name", templateOf(*cell(2)._vo)->name);
    EXPECT_FALSE(isShown("_N_BitmapEx_lock"));
    EXPECT_THAT(game.commands(), Not(Contains(1535)));
}

TEST_F(LineUp, ANewCaptainANewComboAndAnExchangeOutlastALogOut) {
    pass(1000);
    const std::string pointAtFirst = textOf("_point");
    tap("_mer1");
    sortBy(SortOption::highStarFirst);
    tap(*row(fencer).q("_mer"));
    waitFor("_N_hp1");
    pass(500);
    tap("_N_BitmapEx_lock");
    expectSent(1548);
    TipsManager::hide();
    tap("_N_BitmapEx_qy");
    pass(1000);
    tap("_N_BitmapEx_back");
    pass(1000);
    tap(row(fencer));
    // The new captain changes the team's fight point on the home page, which tells that the choice
    // has taken effect.
    await("another fight point", [&] { return isShown("_point") && textOf("_point") != pointAtFirst; });
    EXPECT_EQ(page().t("_lv", shown("_mer1"))->text(), "80");

    openFromHome();
    // Deep Winter needs Isolde and Flurry, and Flurry is not among the mates yet.
    EXPECT_FALSE(isShown(deepWinter));
    tap("_N_btn_select");
    waitFor("_btnS");
    tap(row(flurry));
    tap("_M_btn_return");
    tap(deepWinter);
    EXPECT_EQ(lit(), (Ids{isolde, flurry}));

    const std::string point = textOf("_N_label_point");
    dragCell(9, middleOf(2));
    await("the new team's fight point", [&] { return textOf("_N_label_point") != point; });
    // Flurry joined in seat 9 and was dragged to seat 2, which sent Vesper to 9.
    const Ids asLeft{fencer, flurry, isolde, zephyr, marina, bramble, fox, panda, vesper, 0};
    EXPECT_EQ(seated(), asLeft);

    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_zxdl");
    tap("YES");
    waitFor("loginBackground");
    // The new login has to bring back the seats and Fencer's lock from the server.
    login(Realm::veteran);
    pass(1000);
    openFromHome();
    EXPECT_EQ(seated(), asLeft);
    EXPECT_TRUE(YLStartManager::getInstance().getBaseInfoByMercId(fencer)->isLock);
}

} // namespace

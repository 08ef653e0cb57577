#include "Walk.h"

#include "core/display/FlutterWordEffect.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/alchemy/LianJiCtrl.h"
#include "items/alchemy/LianJiMgr.h"
#include "items/economy/EconomyManager.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class Alchemy : public Walk {
protected:
    void SetUp() override {
        game.world.initialState.edit("vip").set("diamondsBought", 300); // VIP 2, which has three free tries
        login();
        expectSent(2700);
        GameDispatcher::addNotify("FlutterWordEffect", {this, [this](Event& event) {
                                                            floated.push_back(event.data.get<FlutterWord>().txt);
                                                        }});

        game.session().refuse(106, "Not enough gold.");
        tap("YES");
        EXPECT_EQ(expectSent(2700).body, Bytes{0});
        waitFor("_N_label_free");
    }

    void pushCrits(List<SCMD2701BaoJiInfo> crits) {
        game.session().send(2701, SCMD2701{.a_gold = 500, .b_type = 2, .c_baoji = std::move(crits)});
        game.settle();
    }

    void goTo(int key) {
        ShowContentEvent::sendForKey(key);
        await("the page", [&] { return MainContent::getInstance().currentPanel()->key == key; });
    }

    double widthOf(std::string_view name) const { return MainContent::getInstance().q(name)->width(); }
    long stateRequests() const { return std::ranges::count(game.commands(), 2700); }
    static EconomyInfo purse() { return EconomyManager::getInstance().economy(); }

    std::vector<std::string> floated;
};

TEST_F(Alchemy, FreeTriesComeFirstThenDiamondsBuyGold) {
    const EconomyInfo start = purse();
    EXPECT_EQ(textOf("_N_label_free"), "Free tries: 3");
    EXPECT_FALSE(isShown("_N_1time_label") || isShown("_N_1time_diamond") || isShown("_N_label_resultgold"));

    tap("_N_btn_1");
    EXPECT_EQ(expectSent(2701).body, Bytes{1});
    expectText("_N_label_free", "Free tries: 2");
    EXPECT_FALSE(isShown("_N_label_resultgold")); // until the effect has ended
    expectText("_N_label_resultgold", "1930");
    EXPECT_EQ(purse().gold, start.gold + 1930);

    tap("_N_btn_1");
    tap("_N_btn_1");
    expectText("_N_1time_label", "10");
    EXPECT_FALSE(isShown("_N_label_free"));
    EXPECT_EQ(purse().diamond, start.diamond);

    game.requests.clear();
    const int price = std::stoi(textOf("_N_10time_label")), gold = purse().gold;
    tap("_N_btn_10");
    EXPECT_EQ(expectSent(2701).body, Bytes{2});
    waitFor("_N_label_resultgold");
    EXPECT_EQ(purse().diamond, start.diamond - price);
    EXPECT_EQ(purse().gold, gold + std::stoi(textOf("_N_label_resultgold")));
}

TEST_F(Alchemy, ASecondTapJustAfterASlowAnswerPaysNoRisenPrice) {
    game.setDelay(900);
    const std::string price = textOf("_N_10time_label");
    tap("_N_btn_10");
    await("the next price", [&] { return textOf("_N_10time_label") != price; });
    pass(50);
    hastyTap(shown("_N_btn_10")->getBounds(&stage).center());
    EXPECT_EQ(timesSent(2701), 1);
    pass(500);
    tap("_N_btn_10");
    EXPECT_EQ(timesSent(2701), 2);
}

TEST_F(Alchemy, BarsStayWithinTheirTracks) {
    int recounts = 0;
    GameDispatcher::addNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, {this, [&] { ++recounts; }});
    constexpr double bar = 488, line = 548;
    struct {
        int level, exp, progress, end;
        double barWidth, lineWidth;
        const char* bonus;
    } cases[] = {
        {1, 5, 10, 20, bar / 4, line / 2, "+300"},
        {1, 999, 30, 20, bar, line, "+300"},
        {50, -5, 3, 0, 0, 0, "+22500"},
        {100, 0, 0, 20, bar, 0, "+60000"}, // the last level
        {101, 0, 0, 20, bar, 0, "+0"},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.level);
        game.session().send(
            2700, SCMD2700{.d_exp = c.progress, .e_maxExp = c.end, .g_lianjiLv = c.level, .h_lianExp = c.exp});
        game.settle();
        EXPECT_EQ(textOf("_N_label_ljs"), "Alchemist level " + std::to_string(c.level));
        EXPECT_EQ(textOf("_N_label_gold_value"), c.bonus);
        EXPECT_DOUBLE_EQ(widthOf("_N_bitmap_exp"), c.barWidth);
        EXPECT_DOUBLE_EQ(widthOf("_N_canvas_linein"), c.lineWidth);
    }
    EXPECT_EQ(recounts, std::ssize(cases));
}

TEST_F(Alchemy, CritsFloatFromTheLastAndANewResultGoesFirst) {
    pushCrits({{1, 1}, {2, 2}, {3, 3}});
    pass(190);
    EXPECT_THAT(floated, ElementsAre("Huge crit! Exp +3"));
    pass(20);
    pushCrits({{4, 9}, {5, 1}});
    EXPECT_EQ(floated.size(), 3u);
    pass(1000);
    EXPECT_THAT(floated, ElementsAre("Huge crit! Exp +3", "Big crit! Exp +2", "Crit! Exp +5", "4", "Crit! Exp +1"));
}

TEST_F(Alchemy, LeavingDropsTheCritsButKeepsTheResult) {
    pushCrits(List<SCMD2701BaoJiInfo>(20, {1, 1}));
    goTo(PopKey::UI_MAIN_PAGE);
    floated.clear();
    pass(300);
    goTo(PopKey::LIANJI);
    expectText("_N_label_resultgold", "500");
    EXPECT_TRUE(floated.empty());
}

TEST_F(Alchemy, AsksForTheStateEveryMinuteOnlyWhileItShows) {
    pass(58'000);
    EXPECT_EQ(stateRequests(), 0);
    pass(3000);
    EXPECT_EQ(stateRequests(), 1);
    goTo(PopKey::UI_MAIN_PAGE);
    pass(62'000);
    EXPECT_EQ(stateRequests(), 1);
}

TEST_F(Alchemy, TheRulesCoverThePageUntilTheyAreClosed) {
    for (int round = 0; round < 2; ++round) {
        tap("_N_bitmap_bg_tips");
        waitFor("_close");
        tap("_N_btn_1");
        tap("_close");
        EXPECT_FALSE(isShown("_close"));
    }
    EXPECT_THAT(game.commands(), testing::Not(testing::Contains(2701)));
}

} // namespace

TEST_F(Alchemy, AnotherRoleFindsNoResultOfTheLast) {
    pushCrits({});
    ASSERT_TRUE(LianJiMgr::getInstance().getInfo);
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    waitFor("loginBackground");
    login(Realm::veteran);
    EXPECT_FALSE(LianJiMgr::getInstance().getInfo);
}

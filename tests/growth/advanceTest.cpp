/*
 * Checks how a hero advances: first the preview computed from the tables, then the screen itself
 * against a simulated server. A press sends request 1555, the answer sets the targets of the
 * reels, and the button is untouchable until the run ends, which is what the tests wait for. Some
 * helpers change the client alone or answer for the server, so that rare states need no luck.
 */
#include "net/records/advance.h"
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "growth/GrowthWalk.h"
#include "growth/advance/YLAdvanceItem.h"
#include "growth/advance/YLAdvanceMgr.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/vip.h"
#include "support/lostWord.h"

using testing::Each;
using testing::ElementsAre;

namespace {

// Eight tokens complete a tier. With 3 right, the missing 5 bring 3, 0 and 1 each plus a bonus of
// 5: 100 + 15 + 5 = 120, 60 + 5 = 65 and 40 + 5 + 5 = 50. A ninth token counts as −1 missing and
// takes 3 and 1 off again. addType picks the values that grow: all at 7, agility alone at 4, none
// at 0.
TEST(AdvancePreview, AddsEachMissingTokenAndTheBonus) {
    const YLAdvanceMgr& tables = YLAdvanceMgr::getInstance();
    const struct {
        int level, career, right, addType;
        std::array<int, 3> after;
    } cases[] = {
        {1, 2, 3, 7, {120, 65, 50}},  {1, 9, 3, 7, {110, 70, 50}}, // no correction for such a career
        {1, 2, 8, 7, {105, 65, 45}},                               // the bonus alone
        {1, 2, 9, 7, {102, 65, 44}},                               // not clamped
        {4, 4, 6, 4, {100, 60, 100}},                              // agility alone
        {1, 2, 3, 0, {100, 60, 40}},
    };
    for (const auto& c : cases) {
        YLAdvanceCfg level = *tables.getCfg(c.level);
        level.add_type = c.addType;
        const SCMD1501Info after = YLAdvanceMgr::calMax({.j_str = 100, .k_int = 60, .l_aig = 40}, c.right, level,
                                                        tables.getFixCfg(c.level), c.career);
        EXPECT_EQ((std::array<int, 3>{after.j_str.value, after.k_int.value, after.l_aig.value}), c.after) << &c - cases;
    }
    EXPECT_EQ(tables.getCfg(0), nullptr);
    EXPECT_EQ(tables.getFixCfg(9), nullptr);
}

constexpr int captain = 1; // the first of the veteran's elite heroes

class Advance : public GrowthWalk {
protected:
    void SetUp() override {
        login(Realm::veteran);
        goTo(PopKey::YINGLING_ADVANCE);
    }

    static const MercBaseInfo& hero() { return *YLStartManager::getInstance().getBaseInfoByMercId(captain); }
    std::string line(std::string_view name) { return dynamic_cast<ColorTxt&>(*shown(name)).text(); }
    bool isIdle() { return shown("_N_btn_ts")->touchable; }
    void awaitEnd() {
        await("the run's end", [&] { return isIdle(); });
    }

    static std::vector<int> faces() {
        std::vector<int> all;
        for (const auto& slot : MainContent::getInstance().currentPanel()->getClassChildren<YLAdvanceItem>())
            all.push_back(slot->_cur);
        return all;
    }

    // The server counts the three uses and the client is told separately: no free run left, 20 for
    // one run and 180 for ten.
    void useUpFreeRuns() {
        vip::countUse(game.session(), VIPTypeDefine::VIP_PRIVILEGE_YINGLING_UP, 3);
        game.session().send(1556, SCMD1556{0, 20, 180});
        game.settle();
    }

    // In the client alone.
    void give(int advanLv, const std::vector<int>& tokens = {}) {
        MercBaseInfo base = hero();
        base.advanLv = advanLv;
        SCMD1501Info values = *YLStartManager::getInstance().getExInfoByMercId(captain);
        values.w_advan_list.clear();
        for (const int token : tokens)
            values.w_advan_list.push_back({token});
        YLStartController::getInstance().setMercEx({values});
        YLStartController::getInstance().setMercBase({base});
    }

    // The test answers in the server's place.
    void pressAndReceive(const std::vector<int>& tokens) {
        // Returning true keeps the request from the server, while other requests still reach it.
        // The intercept stays in place after the call.
        game.intercept = [](Session&, const Request& request) { return request.cmd == 1555; };
        tap("_N_btn_ts");
        game.settle();
        SCMD1555 reply;
        for (const int token : tokens)
            reply.a_list.push_back({token});
        game.session().send(1555, reply);
        game.settle();
    }
};

TEST_F(Advance, FreeRunsGoOutAtOnceAndPaidOnesAfterThePrice) {
    EXPECT_EQ(line("_N_label_mfcs"), "免费次数:3");
    EXPECT_EQ(line("_N_label_miaoshu"), "获得0/8个Bell可进阶");
    tap("_N_btn_ts");
    tap("_N_btn_ts");
    const auto request = expectSent(1555).as<CCMD1555>();
    EXPECT_EQ(request.a_mercId, unsigned{captain});
    EXPECT_EQ(request.b_times.value, 1);
    // expectSent has taken the first request off the record, so this would find a second one.
    EXPECT_FALSE(hasSent(1555)) << "two quick presses start one run";
    EXPECT_EQ(line("_N_label_miaoshu"), "获得0/8个Bell可进阶") << "nothing is given away while the reels turn";
    awaitEnd();
    EXPECT_EQ(faces(), YLAdvanceMgr::getInstance()._runArr);
    EXPECT_EQ(line("_N_label_mfcs"), "免费次数:2");

    useUpFreeRuns();
    EXPECT_EQ(line("_N_label_mfcs"), "消耗:20钻石");
    const int diamonds = AccountInfo::diamond;
    tap("_N_btn_ts");
    tap("cancelBtn");
    EXPECT_FALSE(hasSent(1555));
    tap("_N_btn_ts");
    tap("okBtn");
    awaitEnd();
    EXPECT_EQ(AccountInfo::diamond, diamonds - 20);

    // Leaves 179, one short of the price of ten runs.
    purse::add(game.session(), Currency::diamonds, 179 - AccountInfo::diamond);
    game.settle();
    tap("_N_btn_ts10");
    waitFor("CANCEL"); // of the offer to recharge
}

TEST_F(Advance, ARunEndsThoughItIsRefusedOrItsAnswerIsLostWithTheLink) {
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1555)
            session.refuse("Not today!");
        return request.cmd == 1555;
    };
    tap("_N_btn_ts");
    EXPECT_EQ(takeTip(), "Not today!");
    awaitEnd();

    // The server carries out the ten runs though its answer is lost, so the new tier has to reach
    // the client another way.
    const std::string tier = textOf("_N_label_chenghao1");
    loseTheWordAbout(game, [&] { tap("_N_btn_ts10"); });
    awaitEnd();
    EXPECT_NE(textOf("_N_label_chenghao1"), tier);
}

TEST_F(Advance, NothingIsOfferedBeforeItsPriceIsKnown) {
    YLAdvanceMgr::getInstance().prices.forget();
    // The page asks for the prices when it opens and goTo waits just 300 after that, so the button
    // is seen while the answer is still under way.
    game.setDelay(1000);
    goTo(PopKey::YINGLING_DELIVER);
    goTo(PopKey::YINGLING_ADVANCE);
    EXPECT_FALSE(isIdle());
    awaitEnd();
    EXPECT_EQ(line("_N_label_mfcs"), "免费次数:3");
}

TEST_F(Advance, AGainedTierBringsThePreviewedValuesAndNamesItsCost) {
    const std::string goal = textOf("_N_label_ll_value2"), tier = textOf("_N_label_chenghao2");
    useUpFreeRuns();
    int diamonds = 0;
    for (int tries = 0; tries < 5 && hero().advanLv == 1; ++tries) {
        // Taken anew before each press, since the tip names the cost of the last press alone. Ten
        // runs cost 180, hence 18 for one: a tier gained at the fourth would cost 72.
        diamonds = AccountInfo::diamond;
        tap("_N_btn_ts10");
        tap("okBtn");
        awaitEnd();
    }
    const int spent = diamonds - AccountInfo::diamond;
    EXPECT_EQ(takeTip(), "进阶成功!实际提升" + std::to_string(spent / 18) + "次,花费" + std::to_string(spent) + "钻石");
    EXPECT_EQ(textOf("_N_label_ll_value1"), goal);
    EXPECT_EQ(textOf("_N_label_chenghao1"), tier);
    EXPECT_THAT(faces(), Each(0));
}

TEST_F(Advance, RightSlotsStandStillAndOddTargetsAreEmpty) {
    // Tokens 0 and 77 and the missing eighth all show as empty.
    give(1, {1, 1, 5, 5, 5, 0, 77});
    EXPECT_THAT(faces(), ElementsAre(1, 1, 5, 5, 5, 0, 0, 0));
    pressAndReceive({3, 0, 99, 0, 5, -4, 1});
    std::vector<int> last;
    await("the run's end", [&] {
        if (!isIdle())
            last = faces();
        // Checked at each poll, since the two right slots must not turn at all. last keeps the
        // faces from before the end, because the ended run may show the hero's tokens again.
        EXPECT_THAT(std::vector(last.begin(), last.begin() + 2), Each(1));
        return isIdle();
    });
    EXPECT_THAT(std::vector(last.begin() + 2, last.begin() + 4), Each(0));
    EXPECT_EQ(last[5], 0);
}

TEST_F(Advance, ARunWithoutAReelEndsAtOnce) {
    pressAndReceive({});
    EXPECT_TRUE(isIdle());
}

TEST_F(Advance, LeavingStopsTheReelsAndStillTellsOfTheTier) {
    tap("_N_btn_ts");
    game.settle();
    give(2);
    // Held here so that the slots can still be read after the page has been left.
    const Ref<ContentView> page = MainContent::getInstance().currentPanel();
    goTo(PopKey::YINGLING_CHIP);
    const int face = page->getClassChildren<YLAdvanceItem>().at(0)->_cur;
    EXPECT_EQ(takeTip(), "进阶成功!实际提升1次,花费0钻石");
    // takeTip lets time pass, so a reel still turning would show another face.
    EXPECT_EQ(page->getClassChildren<YLAdvanceItem>().at(0)->_cur, face);

    goTo(PopKey::YINGLING_ADVANCE);
    EXPECT_TRUE(isIdle());
}

TEST_F(Advance, NoRunAtTheTopOrWithoutARow) {
    give(9);
    EXPECT_EQ(line("_N_label_miaoshu"), "已进阶到顶级");
    EXPECT_EQ(textOf("_N_label_chenghao2"), textOf("_N_label_chenghao1"));
    EXPECT_EQ(textOf("_N_label_ll_value2"), "");
    tap("_N_btn_ts10");
    EXPECT_EQ(takeTip(), "已进阶到顶级");

    // No row exists for tier 0, so the text stays empty and the button is off, while at the top it
    // can be pressed and explains itself.
    give(0);
    EXPECT_EQ(line("_N_label_miaoshu"), "");
    EXPECT_FALSE(shown("_N_btn_ts")->touchable);

    tap("hero3");
    EXPECT_EQ(textOf("_N_label_chenghao1"), "Extra");
    tap("_N_label_question");
    tap("_close");
    EXPECT_FALSE(isShown("_close"));
}

} // namespace

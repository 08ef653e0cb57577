/*
 * Plays through the hero picker and the details page by taps, drags and waits, then compares the
 * widgets, the client's models and the messages sent. The managers are singletons shared by the
 * screens and the tests, while game.session() holds what the practice server believes. A tap often
 * changes the client first and the server's answer arrives later, so the tests wait for a message
 * or a state before they look. The helpers fetch the page, list and rows anew at each use, because
 * these change as screens open and close.
 */
#include "heroes/PickerWalk.h"

#include "core/color/ColorTxt.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectList.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/MainContent.h"
#include "practice/rules/heroes.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

using namespace YLSelectInstance;
using testing::Contains;
using testing::Not;

namespace {

class HeroScreens : public PickerWalk {
protected:
    static std::vector<int> chosen() { return YLSelectManager::getInstance().getCurSelectArr(); }
    static std::string nameOf(int hero) { return templateOf(roster().baseMercDic.at(hero))->name; }
    static YLStartManager& roster() { return YLStartManager::getInstance(); }
    // Works only while a picker is on the page; without one, at(0) throws.
    static YLSelectList& list() { return *page().getClassChildren<YLSelectList>().at(0); }
    static int firstRow() { return list().DataProvider()->data.at(0).mercId; }

    void openPicker(int mode) {
        YLSelectCtrl::openPicker(mode);
        waitFor("_btnS");
        // Opening may send requests of its own. They are dropped so that later checks see just
        // what the test's taps have sent.
        game.requests.clear();
    }

    void openDetails(int hero) {
        YLZiLiaoManager::getInstance().setCurMecrId(hero);
        waitFor("_N_hp1");
        pass(500);
    }

    double placeOf(std::string_view name) const { return shown(name)->localToGlobal({}).x; }
    // The label can count as shown while its page has slid off to the left, so its place on the
    // stage is checked as well. isShown comes first because placeOf needs the label to exist.
    bool showsSkills() const { return isShown("_N_hp1") && placeOf("_N_hp1") > 0; }
};

} // namespace

TEST_F(HeroScreens, ATapOnTheCaptainStaysAndOneOnAnotherReturns) {
    const int home = page().key;
    openPicker(MERC_SELECT_MAIN);
    EXPECT_EQ(page().btnStyle(), ContentBtnType::BTN_SURE_RETURN);

    // Tapping the present captain takes him out. The picker then stays open without a captain, and
    // the button changes from confirming to plain returning.
    tap(row(captain));
    expectSent(1521);
    EXPECT_FALSE(roster().getCaptain());
    EXPECT_EQ(page().key, PopKey::YINGLING_SELECT);
    EXPECT_EQ(page().btnStyle(), ContentBtnType::BTN_RETURN);

    tap(row(isolde));
    expectSent(1521);
    // Choosing a new captain closes the picker by itself; no button is tapped.
    await("the home page", [&] { return page().key == home; });
    // Asks the server's side too, since the client's own roster would look right even if the
    // message had been lost.
    EXPECT_EQ(heroes::lineUpOf(game.session()).team.at(0).base.a_mercId, unsigned{isolde});
}

TEST_F(HeroScreens, AFifthMemberNeedsAFreePlaceAndTheListStaysWhereItIs) {
    openPicker(MERC_SELECT_SUB);
    sortBy(SortOption::highLevelFirst);
    // Remembered because each change of the team refreshes the list, which must neither scroll nor
    // move the row under the player's finger.
    const double place = row(fencer).localToGlobal({}).y;
    tap(row(fencer));
    expectText("_T_label_info", LanguageConfig::Get(112));
    TipsManager::hide();
    // The client turns the fifth member away by itself, so no line-up message may have gone out.
    EXPECT_THAT(game.commands(), Not(Contains(1515)));

    // Taking marina out frees the place that the fencer is then given.
    tap(row(marina));
    expectSent(1515);
    tap(row(fencer));
    expectSent(1515);
    pass(500);
    EXPECT_EQ(roster().getBaseInfoByMercId(fencer)->isChuZhan, MercBaseInfo::BATTLE_TEAM);
    EXPECT_TRUE(row(fencer).q("_gou")->visible());
    EXPECT_FALSE(row(marina).q("_gou")->visible());
    EXPECT_EQ(row(fencer).localToGlobal({}).y, place);
}

TEST_F(HeroScreens, AMateThatTheServerRefusesLosesItsTick) {
    game.session().state().edit("role").set("c_level", 30); // three slots, while the client believes in five
    openPicker(MERC_SELECT_MATE);
    tap(row(flurry));
    // The client has already put flurry among the mates. The wait ends when the server's roster
    // has put it back on the bench, and only then is the tick worth checking.
    await("the true roster", [&] { return roster().getBaseInfoByMercId(flurry)->isChuZhan == MercBaseInfo::BENCH; });
    EXPECT_FALSE(row(flurry).q("_gou")->visible());
}

TEST_F(HeroScreens, AnyTouchClosesTheSortMenuAndAnOptionReordersAtOnce) {
    // Set by hand so that the check below can see the picker clear it on opening.
    YLMateMgr::getInstance()._mainpageBlick = true;
    openPicker(MERC_SELECT_MATE);
    EXPECT_FALSE(YLMateMgr::getInstance()._mainpageBlick);

    sortBy(SortOption::lowLevelFirst);
    EXPECT_FALSE(isShown("_tabs"));
    EXPECT_EQ(textOf("_btnS"), YLSelectManager::getSortDes(SortOption::lowLevelFirst));
    // Read without any wait, so the list must have been reordered within the tap itself.
    EXPECT_EQ(roster().getBaseInfoByMercId(firstRow())->mercLv, 1);

    // Four ways to touch the screen outside the options: the button that opened the menu, a drag
    // over the list, a label and a portrait. Each must close the menu.
    const std::function<void()> touches[] = {[&] { tap("_btnS"); },
                                             [&] {
                                                 drag({200, 700}, {200, 600});
                                             },
                                             [&] { tap("_des"); },
                                             [&] {
                                                 tap(Point{76, 420});
                                             }}; // a portrait
    for (const auto& touch : touches) {
        tap("_btnS");
        ASSERT_TRUE(isShown("_tabs"));
        touch();
        EXPECT_FALSE(isShown("_tabs"));
        // Gives whatever the touch set going, such as the scrolling after a drag, time to end
        // before the menu is opened again.
        pass(1000);
    }
}

TEST_F(HeroScreens, CheapFoodIsChosenOnceAtEachOpening) {
    openPicker(MERC_SELECT_SHENGJI_SUB);
    sortBy(SortOption::chooseCheapFood);
    const std::vector<int> all = chosen();
    const int first = firstRow();
    // The tap below unticks this hero only if it was ticked; on an unticked one the size would
    // grow instead.
    ASSERT_THAT(all, Contains(first));
    tap(row(first));
    // The tap refreshes the list under the same option. If the option chose again, the hero would
    // be ticked at once and the size would not drop.
    EXPECT_EQ(chosen().size(), all.size() - 1);

    tap("_M_btn_return");
    // openPicker waits for this same button, so a picker still on its way out would be mistaken
    // for the new one.
    await("the picker to leave", [&] { return !isShown("_btnS"); });
    openPicker(MERC_SELECT_SHENGJI_SUB);
    // A new opening lets the remembered option choose afresh, which brings back the hero unticked
    // before.
    EXPECT_EQ(chosen(), all);
}

TEST_F(HeroScreens, APortraitOpensTheDetailsAndAHeroLockedThereIsFoodNoMore) {
    openPicker(MERC_SELECT_SHENGJI_SUB);
    tap(row(pip));
    // The portrait lies within the row, yet tapping it opens the details and must not untick the
    // hero.
    tap(*row(pip).q("_mer"));
    expectText("_N_name", nameOf(pip));
    EXPECT_EQ(chosen(), std::vector{pip});

    pass(500);
    tap("_N_BitmapEx_lock");
    expectSent(1548);
    EXPECT_EQ(static_cast<BitmapEx&>(*shown("_N_BitmapEx_lock")).textureName, "yl_bn_lock_down");
    // The picker is still on the page behind the details and follows the lock: pip leaves both the
    // choice and the list.
    EXPECT_TRUE(chosen().empty());
    EXPECT_THAT(idsOf(list().DataProvider()->data), Not(Contains(pip)));
}

TEST_F(HeroScreens, AComboMemberOpensOnTheFirstPage) {
    openDetails(isolde);
    drag({560, 600}, {60, 600}); // only the buttons turn the page
    pass(1000);
    EXPECT_TRUE(showsSkills());

    tap("_N_BitmapEx_qy");
    pass(1000);
    EXPECT_FALSE(showsSkills());
    tap(Point{320, 236}); // an empty place
    // The tap on the empty place must do nothing. This one opens another member of the combo,
    // whose details start on the skills page again.
    tap(Point{216, 236});
    pass(1000);
    EXPECT_TRUE(showsSkills());
    EXPECT_EQ(YLZiLiaoManager::getInstance().curMecrId(), vesper);

    tap("_N_BitmapEx_qy");
    // Closing halfway through the slide must not leave the page where it stopped. After the next
    // opening the background has to be back at 268, give or take 1.
    tap("_N_BitmapEx_back"); // in the middle of the slide
    pass(1000);
    openDetails(isolde);
    EXPECT_NEAR(placeOf("_N_bitmap_pointbg"), 268, 1);
}

TEST_F(HeroScreens, TheDetailsFollowTheirHeroAndCloseWhenItHasGone) {
    // Without its entry here the client knows the hero but not its values, so the details must
    // open with empty texts rather than fail.
    roster().exMercDic.erase(flurry);
    openDetails(flurry);
    // Joining the texts checks at once that all three are empty.
    EXPECT_EQ(textOf("_N_hp1") + textOf("_N_skill_lead") + textOf("_N_skill_aoyi"), "");
    EXPECT_FALSE(isShown("_N_str_bg"));

    SCMD1501Info values;
    values.a_mercId = flurry;
    values.d_hp = 77;
    // Intelligence is the only one of the three attributes given, so the joined text below also
    // proves that strength and agility print nothing.
    values.k_int = Int16(12);
    // Goes through the controller, as the details are already open and must fill in without being
    // opened again.
    YLStartController::getInstance().setMercEx({values});
    EXPECT_EQ(textOf("_N_hp1"), "77");
    EXPECT_EQ(textOf("_N_str") + textOf("_N_int") + textOf("_N_agi"), "智力:12");
    EXPECT_TRUE(isShown("_N_str_bg"));

    // Removed on the server's side only; the client has to learn of it from the message and close
    // the page itself.
    heroes::remove(game.session(), {flurry});
    await("the details to close", [&] { return !isShown("_N_BitmapEx_back"); });
}

TEST_F(HeroScreens, ARewardsHeroOpensWithoutALock) {
    // Opens by template instead of by owned hero. There is no hero of the player's to lock, and
    // the level shown is 1.
    YLZiLiaoManager::getInstance().show_cfg(roster().getBaseInfoByMercId(isolde)->mercCfgId);
    expectText("_N_lv", "1");
    EXPECT_FALSE(isShown("_N_BitmapEx_lock"));
}

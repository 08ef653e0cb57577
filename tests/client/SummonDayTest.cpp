// From a ten-draw to the hero book, by taps alone.
#include "heroes/PickerWalk.h"

#include "core/color/Color.h"
#include "heroes/picker/YLSelectInstance.h"
#include "heroes/picker/pickerRules.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/draw/resultRules.h"
#include "summon/exchange/YLExchangeConroller.h"
#include "support/HomeWalk.h"

namespace {

// Lets the veteran draw heroes, find his draws counted in a race, trade three spare heroes for a
// new one and see that one in the hero book. The roster's size ties the steps together: it is
// noted once at the start, and every gain and loss is reckoned from it. The dice are set before
// the first draw, so that its outcome does not hang on chance.
class SummonDay : public HomeWalk<PickerWalk> {
protected:
    // Gives how many there were.
    int welcomeNewHeroes() {
        pass(2000);
        int count = 0;
        // Closing one hero's window may bring up the next, so the share button is looked for again
        // each time. The count is 0 when no window came.
        for (; isShown("_N_btn_share"); ++count)
            tap("_N_btn_close");
        return count;
    }

    int collectedInLastChapter() {
        tapOnHomePage("mainpage_icon_cl");
        pass(1000);
        tap("_N_canvas_tujian");
        pass(1000);
        // stoi reads the number at the start and ignores what follows, so "12/40" would give 12.
        // The book stays open, and the caller has to close it or go on in it.
        return std::stoi(textIn("chapter2", "_N_label_num"));
    }

    YLStartManager& roster = YLStartManager::getInstance();
};

TEST_F(SummonDay, TheVeteranSummonsRacesTradesAndFindsHisNewHeroInTheBook) {
    const int owned = roster.GetMercNum();
    game.session().state().set("nextDice", 2); // which bring a hero whom he lacks
    tap("_B_m_btn_5");
    tap("summon3");
    tap("okBtn");
    EXPECT_GT(welcomeNewHeroes(), 0);
    EXPECT_EQ(roster.GetMercNum(), owned + 10);

    const Summoned best = resultRules::cellsOf(*YLZhaoHuanManager::getInstance().ZHResultCmd()).front();
    tap("summoned" + std::to_string(best.hero));
    expectText("_N_name", best.name);
    pass(500);
    tap("_N_BitmapEx_back");
    pass(500);

    tap("_M_btn_return");
    tap("tab_319");
    tap("summon7");
    welcomeNewHeroes();
    tap("_M_btn_return");
    // Only the minutes are compared, because the seconds keep running.
    EXPECT_TRUE(textIn("summon7", "_N_time_label").starts_with("14m"));

    tap("tab_9");
    tap("_N_btn_rkbtn");
    tap("tab_352");
    // The ten-draw and the single one make 10 + 1 = 11.
    await("his summons", [this] { return textIn("ownPlace", "_N_lbl_sju") == "11"; });

    const int collected = collectedInLastChapter();
    tap("_N_close");
    pass(1000);
    tap("_N_canvas_close");
    pass(1000);

    tapOnHomePage("mainpage_icon_zh");
    waitFor("_N_btn_zhihuan");
    pass(500);
    tap("_mer1");
    waitFor("_btnS");
    // Three heroes are given in the trade, taken from the head of the picker's list; at() throws
    // if there are fewer.
    const std::vector<MercBaseInfo> spares = pickerRules::list(YLSelectInstance::MERC_SELECT_YL_EXCHANGE);
    for (int place = 0; place < 3; ++place)
        tap(row(spares.at(place).mercId));
    tap("_M_btn_return");
    // Noted before the trade, since the current offer may be another one afterwards.
    const MercInitCfgVo& offer = *roster.getMercInitCfgVo(YLExchangeConroller::getInstance()._currentFreshId);
    tap("_N_btn_zhihuan");
    tap("OK");
    EXPECT_EQ(welcomeNewHeroes(), 1);
    // Eleven were drawn, three given away and one received, which leaves 9 more than at the start.
    EXPECT_EQ(roster.GetMercNum(), owned + 11 - 3 + 1);

    EXPECT_EQ(collectedInLastChapter(), collected + 1);
    tap("chapter2");
    EXPECT_EQ(view("entry" + std::to_string(offer.id)).t("_N_label_name")->color(), Color::StarColor(offer.star));
}

} // namespace

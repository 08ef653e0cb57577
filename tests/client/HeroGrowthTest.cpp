// The veteran uses every way to make heroes stronger, by taps alone.
#include "heroes/PickerWalk.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/TabCell.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

namespace {

// Ids of heroes in the veteran's roster. All five are used up on the way, and the test expects
// each of them to be gone at the end.
constexpr int jinx = 15, spareBramble = 27;
constexpr int storyBook = 37, otherStoryBook = 38, coach = 42;

// Each way of growing is one method that starts on the page where the one before it ended and
// closes its own tip or reward. Their order therefore matters, and so do the heroes they use up.
// The test compares the roster before, between and after them.
class HeroGrowth : public PickerWalk {
protected:
    // Points into the roster and is null once the hero has been used up. Ask again after each
    // change; to compare with an earlier state, copy the record as the test does.
    static const MercBaseInfo* hero(int mercId) { return YLStartManager::getInstance().getBaseInfoByMercId(mercId); }

    void goHome() {
        tap("_B_m_btn_1");
        waitFor("_point");
        pass(1000);
    }

    void openTab(int key) {
        tap(TabCell::nameOf(key));
        await("the tab's page", [&] { return page().key == key; });
        pass(400);
    }

    // One choice in the picker. With "noFood" it can stay open for more: levelUp() taps a second
    // book in the same list and then leaves by the return button.
    void pick(std::string_view card, int mercId) {
        tap(card);
        waitFor("_btnS");
        pass(300);
        tap(row(mercId));
        pass(500);
    }

    // Scrolls until the hero's cell is in view.
    void pickFromStrip(std::string_view stripName, int mercId) {
        const Ref<DisplayObject> strip = page().q(stripName);
        for (int drags = 0; drags < 10; ++drags) {
            const Ref<DisplayObject> cell = page().getChildDeeply("hero" + std::to_string(mercId), strip);
            // A cell counts as in view when its left edge lies less than 330 from the strip's. One
            // at 400 is too far; a drag of 120 brings it to about 280, where it is tapped. A cell
            // that isn't found yet is also a reason to drag on.
            if (cell && cell->localToGlobal({}).x < strip->localToGlobal({}).x + 330)
                return tap(*cell);
            drag(strip->localToGlobal({300, 50}), strip->localToGlobal({180, 50}), 20);
            pass(1000);
        }
        throw std::runtime_error("no cell for hero " + std::to_string(mercId));
    }

    // Waits until the tip has gone, so that the next call can't read the old tip as its own.
    void expectTip(const testing::Matcher<std::string>& words) {
        waitFor("_T_label_info");
        EXPECT_THAT(textOf("_T_label_info"), words);
        tap(Point{320, 140});
        await("the tip's end", [] { return !TipsManager::current(); });
    }
    void expectTip(int text) { expectTip(LanguageConfig::Get(text)); }

    void expectReward(std::string_view name) {
        expectText("_txt2", name);
        tap("_txt2");
    }

    void composeAndDecompose() {
        tap("mainpage_icon_cl");
        pass(700);
        tap("_N_btn_compose");
        expectReward("Marina");
        tap("_N_bitmap_yl");
        tap("entry" + std::to_string(spareBramble));
        tap("_N_btn_use_2");
        expectReward("Tutor Shard");
        tap("_N_canvas_close");
        pass(700);
    }

    void levelUp() {
        tap("mainpage_icon_sj");
        pick("_card", zephyr);
        pick("noFood", storyBook);
        tap(row(otherStoryBook));
        tap("_M_btn_return");
        tap("_btnSJ");
        waitFor("_lv2");
        tap("_btn");
    }

    void breakThrough() {
        openTab(PopKey::YINGLING_TUPO);
        pick("_card", zephyr);
        pick("noFood", coach);
        tap("_btnSJ");
        expectTip(73);
    }

    void starUp() {
        openTab(PopKey::YINGLING_CP);
        pick("_source", zephyr);
        tap("_btnCp");
        expectTip(81);
    }

    // The heir is chosen before the giver. Afterwards the fencer is back at level 1 and zephyr
    // stands above the level he reached by food.
    void inherit() {
        openTab(PopKey::YINGLING_DELIVER);
        pickFromStrip("_heirs", zephyr);
        pickFromStrip("_givers", fencer);
        tap("_mc_6");
        tap("_N_btn_sure");
        expectTip(1230);
    }

    // The hero whose class changes is the captain. Flurry takes the first place on the home page
    // beforehand, and the captain is put back at the end, so that he is in the battle team again
    // when the test checks it.
    void changeClass() {
        goHome();
        pick("_mer1", flurry);
        tap("mainpage_icon_sj");
        pass(500);
        // Draws the row of tabs to the left, as the tab wanted next lies beyond its right end.
        drag({500, 220}, {100, 220}, 20);
        pass(1000);
        openTab(PopKey::YINGLING_ZHUANZHI);
        tap("_item2");
        tap("_btnCp");
        tap("YES");
        expectTip(1879);
        tap("_N_btn_close"); // a form never owned before is presented as a new hero
        goHome();
        pick("_mer1", captain);
    }

    void advance() {
        // The icon itself serves as the handle: pulling it up by 200 brings the lower icons of the
        // page into reach.
        const Point from = shown("mainpage_icon_cl")->localToGlobal({60, 60});
        drag(from, {from.x, from.y - 200}, 20);
        pass(1500);
        tap("mainpage_icon_zh");
        openTab(PopKey::YINGLING_ADVANCE);
        pass(500);
        // One press need not be enough, so it goes on until the level leaves 1, but ten times at
        // most. A question may come up after a press and is agreed to. The button can't be touched
        // while the reels turn, and a press in that time would be lost.
        for (int presses = 0; presses < 10 && hero(captain)->advanLv == 1; ++presses) {
            tap("_N_btn_ts10");
            if (isShown("okBtn"))
                tap("okBtn");
            await("the reels", [&] { return shown("_N_btn_ts10")->touchable; });
        }
        expectTip(testing::StartsWith("进阶成功"));
    }
};

TEST_F(HeroGrowth, EveryWayEndsInItsTipAndRaisesTheFightPoint) {
    goHome();
    const int pointAtFirst = std::stoi(textOf("_point")), classAtFirst = hero(captain)->mercCfgId;
    // A copy, not the pointer, since the record in the roster changes with every step below.
    const MercBaseInfo before = *hero(zephyr);

    composeAndDecompose();
    levelUp();
    breakThrough();
    EXPECT_EQ(hero(zephyr)->tupoNum, before.tupoNum + 1);
    starUp();
    // Read between feeding and inheriting, so that each of the two has to raise the level by
    // itself.
    const int fedLevel = hero(zephyr)->mercLv;
    inherit();
    changeClass();
    advance();

    for (const int consumed : {spareBramble, storyBook, otherStoryBook, coach, jinx})
        EXPECT_EQ(hero(consumed), nullptr) << consumed;
    EXPECT_GT(fedLevel, before.mercLv);
    EXPECT_GT(hero(zephyr)->mercLv, fedLevel);
    EXPECT_EQ(templateOf(*hero(zephyr))->star, templateOf(before)->star + 1);
    EXPECT_EQ(hero(fencer)->mercLv, 1);
    EXPECT_NE(hero(captain)->mercCfgId, classAtFirst);
    EXPECT_EQ(hero(captain)->isChuZhan, MercBaseInfo::BATTLE_TEAM);
    EXPECT_EQ(hero(captain)->advanLv, 2);
    goHome();
    // The sum must have grown although five heroes have been used up.
    EXPECT_GT(std::stoi(textOf("_point")), pointAtFirst);
}

} // namespace

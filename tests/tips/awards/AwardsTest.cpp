/*
 * Checks the windows that show rewards: a list that gathers what was received, a tip for a single
 * award, an offer with two answers and an item card. The fixture hands one small catalogue to
 * AwardSource, so names, texts and owned counts are known in advance. The tests then drive the
 * windows by taps and read what the stage shows. Skins and pictures arrive some time after a
 * window is asked for, so most checks wait for them first. Several tests also count the references
 * to a picture, which must be back at zero once its window has closed.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "support/UiTest.h"
#include "support/storedAssets.h"
#include "tips/awards/AwardItem.h"
#include "tips/awards/AwardSource.h"
#include "tips/awards/AwardTip.h"
#include "tips/awards/AwardTip2.h"
#include "tips/awards/AwardTip3.h"
#include "tips/awards/AwardTip4.h"
#include "tips/awards/awardRules.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

constexpr int scroll = 101, shard = 102, knight = 7, unknown = 999;
constexpr const char* scrollIcon = "Assets/GoodsIcon/241.png";
constexpr const char* knightHead = "Assets/ModelPic/Player/Head/9007.png";
constexpr Point corner{20, 20};

// Knows two items and one hero; every other id gives nullopt, which is how the tests reach the
// handling of unknown rewards. A request for a hero's detail opens nothing and is only written
// down.
struct Catalogue : AwardSource {
    std::optional<Item> findItem(int cfgId) const override {
        // The text holds a backslash followed by an n, not a line break. The windows are expected
        // to turn it into a real one.
        if (cfgId == scroll)
            return Item{scroll, "Old Scroll", 3, scrollIcon, "Teaches\\na trick."};
        // The text is long on purpose: its row has to cut it and end in "...". The last value ties
        // the shard to the knight, and its row is expected to carry the same badge as the hero's.
        if (cfgId == shard)
            return Item{shard,
                        "Knight's Shard",
                        4,
                        "Assets/GoodsIcon/44.png",
                        "Gather thirty of these shards and the knight of the northern marches will join your troupe.",
                        knight};
        return std::nullopt;
    }
    std::optional<Hero> findHero(int cfgId) const override {
        return cfgId == knight ? std::optional(Hero{"Sir Aldric", 5, 9007, 1}) : std::nullopt;
    }
    int countOwned(int cfgId) const override { return cfgId == scroll ? 12 : 0; }
    void showHeroDetail(int cfgId) const override { detailsShown.push_back(cfgId); }

    // Mutable because showHeroDetail is const in the interface.
    mutable std::vector<int> detailsShown;
};

class AwardsTest : public UiTest {
protected:
    AwardsTest() {
        AwardSource::provide(&catalogue);
        putPicture(knightHead, 96, 108, 0xFF3FA6C8);
    }

    // A cast to a reference throws when the node is of another type, so a wrong name cannot pass
    // for an empty picture. The result is null as long as no texture has been set.
    Ref<Texture> pictureIn(std::string_view holder) { return dynamic_cast<BitmapEx&>(*shown(holder)).texture(); }
    std::uint32_t colorOf(std::string_view label) { return dynamic_cast<TextField&>(*shown(label)).color(); }
    static int references(const char* path) { return GAssetsMgr::getInstance().referenceCount(path); }

    std::vector<Ref<AwardItem>> rows() { return BaseView().getClassChildren<AwardItem>(share(&stage)); }

    // "name|first line|second line" of every row, once that many are built.
    std::vector<std::string> rowTexts(std::size_t count) {
        // The size is compared first, so back() is not reached on an empty list. EXPECT is used
        // because ASSERT cannot stand in a function that returns a value.
        EXPECT_TRUE(passUntil([&] { return rows().size() == count && rows().back()->skin(); }));
        pass(300);
        std::vector<std::string> texts;
        for (const Ref<AwardItem>& row : rows())
            texts.push_back(row->t("_txt2")->text() + '|' + row->t("_txt3")->text() + '|' + row->t("_txt4")->text());
        return texts;
    }

    Catalogue catalogue;
};

TEST_F(AwardsTest, EveryKnownRewardHasANameAndAPictureInThePack) {
    std::vector<std::string> pictures;
    // Relies on the award types being consecutive numbers from diamonds to arenaPoints.
    for (int type = AwardType::diamonds; type <= AwardType::arenaPoints; ++type) {
        const AwardLook look = awardLook(type, 0);
        // The pattern has to match the whole name, so an empty one, a single blank and something
        // like "T12" are all refused.
        EXPECT_THAT(look.name, testing::Not(testing::MatchesRegex("( |T[0-9]+)?"))) << type;
        pictures.push_back(look.picture);
    }
    loadAssets(pictures);

    // Three types outside the known range, then an item and a hero that the catalogue lacks.
    // Neither may yield a name or a picture.
    for (const auto& [type, id] : {std::pair{0, 0}, {17, 0}, {-1, 0}, {1, unknown}, {2, unknown}}) {
        const AwardLook look = awardLook(type, id);
        EXPECT_EQ(look.name + look.picture, "") << type;
    }
}

TEST_F(AwardsTest, ReceivedRewardsGatherUntilTheirListIsClosed) {
    AwardTip3::tellReceived({{1, scroll, 2}, {5, 0, 100}, {1, scroll, 3}}, "You receive");
    EXPECT_THAT(rowTexts(2), ElementsAre("Old Scroll|Teaches\na trick.|x5", "Gold|x100|"));

    // The list is still open, so the gold grows from 100 to 150 in its old row and new rewards
    // follow below. An unknown item keeps a row with nothing but its count.
    AwardTip3::tellReceived({{5, 0, 50}, {2, knight, 1}, {1, shard, 30}, {1, unknown, 4}}, "You receive");
    EXPECT_THAT(rowTexts(5), ElementsAre(testing::EndsWith("x5"), "Gold|x150|", "Sir Aldric|x1|",
                                         testing::EndsWith("...|x30"), "|x4|"));
    EXPECT_EQ(textOf("_txt1"), "You receive");
    std::vector<bool> badges;
    for (const Ref<AwardItem>& row : rows())
        badges.push_back(row->q("_jy")->visible());
    EXPECT_THAT(badges, ElementsAre(false, false, true, true, false));

    // The tap beside the list must not close it, since the button is needed right after.
    tap(corner);
    tap("_btn");
    EXPECT_FALSE(isShown("_txt1"));
    EXPECT_EQ(references(knightHead), 0);

    // A single row shows that closing has emptied the list: neither the 150 gold nor the five
    // scrolls return.
    AwardTip3::tellReceived({{3, 0, 8}}, "You receive");
    EXPECT_THAT(rowTexts(1), ElementsAre("Diamonds|x8|"));
}

TEST_F(AwardsTest, OnlyATapOnAHerosPictureOpensItsDetail) {
    // The first entry has the knight's number but is an item, so a tap on it must not be taken for
    // one on the hero.
    AwardTip3::getInstance().showTip({{1, knight, 1}, {2, knight, 1}, {3, 0, 1}, {4, 0, 1}, {5, 0, 1}}, "Gifts");
    rowTexts(5);
    tap(*rows()[0]->q("_itemPic"));
    const Point head = rows()[1]->q("_itemPic")->localToGlobal({30, 50});
    // A touch that begins on the head and moves 40 up scrolls the list; it does not count as a
    // tap.
    drag(head, {head.x, head.y - 40});
    pass(2000);
    EXPECT_THAT(catalogue.detailsShown, IsEmpty());

    tap(*rows()[1]->q("_itemPic"));
    EXPECT_THAT(catalogue.detailsShown, ElementsAre(knight));
}

TEST_F(AwardsTest, ASingleAwardShowsUntilTheNextTapAndGivesItsPictureBack) {
    AwardTip& tip = AwardTip::getInstance();
    tip.showTip(AwardType::item, scroll, 5, "You have composed");
    expectText("_txt3", "×5");
    ASSERT_TRUE(passUntil([&] { return pictureIn("_itemPic") != nullptr; }));
    EXPECT_EQ(textOf("_txt1") + '|' + textOf("_txt2"), "You have composed|Old Scroll");
    EXPECT_EQ(colorOf("_txt2"), 0x00FFFFu);

    // While something else lies on top of the layer, a tap is not meant for the tip and leaves it
    // open.
    const auto another = LayerMgr::TipsLayer->add<TextField>(100, 100); // above it
    tap(corner);
    EXPECT_TRUE(tip.parent());
    another->removeFromParent();
    tap(corner);
    EXPECT_FALSE(tip.parent());
    EXPECT_EQ(references(scrollIcon), 0);

    tip.showTip(AwardType::hero, knight, 1, "A hero"); // replaced while its picture is loading
    // Gold shows neither name nor picture here, so a hero's head that arrives late would be
    // noticed.
    tip.showTip(AwardType::gold, 0, 9, "Coins");
    pass(500);
    EXPECT_EQ(textOf("_txt2") + textOf("_txt3"), "×9");
    EXPECT_FALSE(pictureIn("_itemPic"));
}

TEST_F(AwardsTest, TheTouchThatOpensASingleAwardDoesNotCloseIt) {
    AwardTip& tip = AwardTip::getInstance();
    ASSERT_TRUE(passUntil([&] { return tip.skin() != nullptr; }));
    // Opened at the start of a touch, the tip still sees the end of that same touch; opened at the
    // end, it sees nothing more of it. Both must leave it open, and the next tap must close it
    // without opening it anew.
    for (const TouchPhase opening : {TouchPhase::began, TouchPhase::ended}) {
        const auto opener = LayerMgr::UILayer->add<TextField>(100, 100);
        opener->addTouchListener({this, [&](TouchEvent& event) {
                                      if (event.touch(opening))
                                          tip.showTip(AwardType::item, scroll, 1, "Found");
                                  }});
        tap(*opener);
        EXPECT_TRUE(tip.parent());
        tap(*opener);
        EXPECT_FALSE(tip.parent());
        opener->removeFromParent();
    }
}

TEST_F(AwardsTest, AHelpRequestIsAnsweredForItsAccountOnly) {
    std::vector<std::pair<int, std::uint32_t>> answers;
    AwardTip2::setHelpAnswer(
        {this, [&](int accepted, std::uint32_t account) { answers.emplace_back(accepted, account); }});
    AwardTip2& tip = AwardTip2::offers();
    const auto ask = [&](std::uint32_t account) {
        tip.showOffer({{"Rowan", 0xFFCC00}, {" offers you a hero"}}, {{"Sir Aldric", 0xEB6100}, {" Lv.18"}}, account);
    };

    // Account 0 stands for nobody who could be answered: both buttons leave the offer open, and
    // the list of answers checked at the end has no entry for it.
    ask(0);
    waitFor("_btn_2");
    tap("_btn_2");
    tap("_btn_3");
    EXPECT_TRUE(tip.parent());
    EXPECT_FALSE(isShown("_btn"));
    const auto lines = tip.getClassChildren<ColorTxt>();
    ASSERT_EQ(lines.size(), 2u);
    // The middle of each line has to lie at x 320 whatever the line's width, so both are centred
    // on the same axis.
    for (const Ref<ColorTxt>& line : lines)
        EXPECT_NEAR(line->localToGlobal({line->_width / 2, 0}).x, 320, 0.01);
    tip.close();

    for (const char* button : {"_btn_2", "_btn_3"}) {
        ask(77);
        waitFor(button);
        tap(button);
        EXPECT_FALSE(tip.parent());
    }

    AwardTip2::getInstance().showTip("Your gift code was accepted, and the troupe sends you these",
                                     "#Energy#0x00ff00# +60");
    EXPECT_FALSE(isShown("_btn_2") || isShown("_btn_3"));
    tap("_btn");
    EXPECT_FALSE(AwardTip2::getInstance().parent());
    // One entry for each button, 1 for the first and 0 for the second. The plain message closed by
    // its own button adds none.
    EXPECT_THAT(answers, ElementsAre(Pair(1, 77), Pair(0, 77)));
}

TEST_F(AwardsTest, TheItemCardClosesByItsButtonOnly) {
    AwardTip4& card = AwardTip4::getInstance();
    // showTip takes no argument here; the card reads its item from this field, so it has to be set
    // first.
    card.itemCfg = scroll;
    card.showTip();
    expectText("_N_label_itemnum", "Owned so far: 12");
    ASSERT_TRUE(passUntil([&] { return pictureIn("_N_bitmap_icon") != nullptr; }));
    EXPECT_EQ(textOf("_N_label_itemdes"), "Teaches\na trick.");
    EXPECT_EQ(card.c("_N_item_tab")->styleName(), Color::StarHeadTab(3));

    tap(corner);
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 1);
    tap("closeBtn");
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 0);
}

} // namespace

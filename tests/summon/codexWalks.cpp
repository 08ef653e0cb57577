/*
 * Walks through the hero codex as a player would and compares the pages with the records that the
 * practice session sends. Codex logs in, collects the badge counts and offers steps for pushing
 * records and opening pages; its tests then look at the client's managers and at the views.
 * CodexBonuses works on the session's state instead, and checks that the bonuses paid there match
 * the words in the book. Time moves on only through the walk, so a record or a tap needs some of
 * it to pass before its effect can be checked.
 */
#include "Walk.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemManager.h"
#include "net/CustomSocket.h"
#include "net/records/summon.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/heroes.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/TuJianProxy.h"
#include "summon/codex/Tujian2Mgr.h"
#include "summon/codex/codexRules.h"
#include "support/wordings.h"
#include "tips/TujianHeTip.h"

#include <gmock/gmock.h>

#include <span>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The level-18 account: Zephyr (106), Bramble (101), and most heroes of one and two stars.
struct Codex : Walk {
    // The listener is added after the login, so what the login itself announces is not in badges.
    // Counts for tabs other than 301 are dropped.
    Codex() {
        login();
        GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                                  {this, [this](Event& event) {
                                       if (const auto count = event.data.get<TabCount>(); count.key == 301)
                                           badges.push_back(count.msgNum);
                                   }});
    }

    // The wait lets the client handle the record, so the caller can check the result on its next
    // line.
    void push(int cmd, const Message& record) {
        game.session().send(cmd, record);
        pass(100);
    }

    // The tests expect this record to replace what was known before, so an empty list is a way to
    // start from nothing.
    void haveCollected(const std::vector<int>& cfgIds) {
        SCMD3010 record;
        for (const int cfgId : cfgIds)
            record.a_list.push_back({cfgId});
        push(3010, record);
    }

    // One notification both opens and closes the book, so the result depends on whether it is open
    // at the time.
    void toggleHeroBook() {
        GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_TUJIAN);
        pass(1000);
    }

    void open(int key) {
        ShowContentEvent::sendForKey(key);
        pass(1000);
    }

    // The part is looked up inside its slot because the slots of a view share their part names.
    // Both must exist, since the results are used without a null check.
    bool showsIn(BaseView& view, std::string_view slot, std::string_view part) {
        return view.q(part, view.q(slot))->visible();
    }

    static std::vector<int> collections(int group) {
        std::vector<int> ids;
        for (const TuJianZuHeVo* combo : codexRules::collections(group))
            ids.push_back(combo->id);
        return ids;
    }

    Tujian2Mgr& book = Tujian2Mgr::getInstance();
    // Counts in order of arrival, including the 0 that clears the badge, so a test can compare the
    // whole sequence.
    std::vector<int> badges;
};

TEST_F(Codex, OnlyPushedEntriesThatAreCollectedRaiseTheBadgeUntilAPageOpens) {
    const auto& entries = TuJianProxy::getInstance().list;
    push(3001, SCMD3001{.a_id = 101, .d_state = 1});
    // State 7 leaves entry 101 at 1, and of the two records for 102 the later one stays. The
    // badges below show that this list adds none.
    push(3000, SCMD3000{3, {{.a_id = 101, .d_state = 7}, {.a_id = 102, .d_state = 1}, {.a_id = 102, .d_state = 2}}});
    EXPECT_EQ(entries.at(101).d_state.value, 1);
    EXPECT_EQ(entries.at(102).d_state.value, 2);
    push(3001, SCMD3001{.a_id = 103, .d_state = 0});
    push(3001, SCMD3001{.a_id = 101, .d_state = 2});
    EXPECT_EQ(entries.at(101).d_state.value, 2);
    EXPECT_THAT(badges, ElementsAre(1, 2));

    // Cleared first, so that 3010 is found only if opening the page asks for it.
    game.requests.clear();
    open(PopKey::TUJIAN_3);
    expectSent(3010);
    push(3001, SCMD3001{.a_id = 104, .d_state = 1});
    // Opening the page announced 0, and the next entry counts from 1 again rather than from 3.
    EXPECT_THAT(badges, ElementsAre(1, 2, 0, 1));
}

TEST_F(Codex, TheBannerComesOnceWhenExactlyTheShownHeroesAreComplete) {
    auto& banner = TujianHeTip::getInstance().vo;
    haveCollected({202, 999, 103}); // Pip in another grade, and nobody
    // 202 is filed under its main form 102, and the unknown 999 is dropped.
    EXPECT_THAT(book._hasArrMain, ElementsAre(102, 103));
    push(3011, SCMD3011{110});
    EXPECT_FALSE(banner);
    // 102 was already listed through its grade 202, yet the banner waits for 102 itself.
    push(3011, SCMD3011{102});
    expectText("_N_label_content", "Mill Pond");
    // Emptied by hand, so that a second banner for the same hero would be noticed.
    banner.reset();
    push(3011, SCMD3011{102});
    EXPECT_FALSE(banner);
}

TEST_F(Codex, TheAccountRemembersWhatItOnceOwnedAndAnnouncesEachTemplateOnce) {
    std::vector<int> shownOff;
    CustomSocket::getInstance().addCmdListener(1542, {this, [&](const SCMD1542& record) {
                                                          for (const SCMD1542Info& hero : record.a_arr)
                                                              shownOff.push_back(hero.a_yinglingId.value);
                                                      }});
    heroes::remove(game.session(), {2}); // the only Zephyr
    // Five heroes raise three badges: 106 was owned before, although it has just been removed, and
    // 124 comes twice. For the same reason 124 is shown off once.
    heroes::addAll(game.session(), {106, 113, 124, 124, 1016});
    pass(100);
    EXPECT_THAT(badges, ElementsAre(1, 2, 3));
    EXPECT_THAT(shownOff, ElementsAre(124));

    SCMD1500Info spare = heroes::find(game.session(), 4).value();
    // A hero already owned who changes its template must count as well, not just one that is
    // added.
    spare.b_mercCfgId = 201;
    heroes::change(game.session(), spare);
    pass(100);
    EXPECT_TRUE(book.hasTemplate(201));
}

TEST_F(Codex, AHeroThatCompletesASetRaisesEverybodyAtOnce) {
    constexpr int sirAldous = 104, pip = 51, forTheSet = 5, forTheBook = 2;
    // Looked up afresh on each call, so that a value from before the hero came is not read again.
    const auto defenceOfPip = [] { return YLStartManager::getInstance().getExInfoByMercId(pip)->i_def; };
    const int before = defenceOfPip();
    heroes::add(game.session(), sirAldous);
    pass(100);
    EXPECT_EQ(defenceOfPip(), before + forTheSet + forTheBook);
    heroes::add(game.session(), sirAldous);
    pass(100);
    // The second copy completes nothing new, so the gain stays at 5 + 2 = 7.
    EXPECT_EQ(defenceOfPip(), before + forTheSet + forTheBook);
}

struct CodexBonuses : Walk {
    using Gains = std::map<std::string, double>;

    CodexBonuses() {
        takeWordingsBack(); // the hero book's are in its table
        login();
    }

    // Replaces the session's heroes and collection, so calls do not add up and no owned hero can
    // contribute. The result has six keys whatever was collected, with zero for those that were
    // not paid.
    Gains paidFor(std::span<const int> collected) {
        Value& state = game.session().state();
        state.set("heroes", Value::Array());
        state.set("collectedHeroes", Value::Array(collected.begin(), collected.end()));
        heroes::Bonus bonus;
        OnRosterValues::run(game.session(), bonus);
        const auto& [amounts, percents] = bonus;
        return {{"att", amounts.attack},       {"def", amounts.defence},       {"hp", amounts.health},
                {"att_rate", percents.attack}, {"def_rate", percents.defence}, {"hp_rate", percents.health}};
    }

    // A gain of zero yields no words. The map is sorted by key, so several gains are worded in the
    // order att, att_rate, def, def_rate, hp, hp_rate.
    static std::string wordsFor(const Gains& gains) {
        std::string words;
        for (const auto& [key, value] : gains)
            if (value != 0)
                words += ItemManager::get_attri_format_3(key, static_cast<int>(value));
        return words;
    }
};

TEST_F(CodexBonuses, ArePaidAsTheyAreTold) {
    for (const TujianVo& chapter : Tujian2Mgr::getInstance().getAllChap(Tujian2Mgr::EVERY_HERO))
        for (const TujianVo& entry : Tujian2Mgr::getInstance().getChapInfo(chapter.id, Tujian2Mgr::EVERY_HERO))
            EXPECT_EQ(wordsFor(paidFor({&entry.cfg, 1})), entry.des) << entry.cfg;

    for (const TuJianZuHeVo* set : TuJianProxy::getInstance().getTuJianZuHeVo(TuJianCmd::everyBonus)) {
        const auto members = set->members();
        // Paying for a whole set also pays for each member's own entry. Taking those away leaves
        // the set's share: if three members gave 2 each and the total were 11, 11 - 3 * 2 = 5
        // would remain.
        Gains gains = paidFor(members);
        for (const int& member : members)
            for (const auto& [key, ofTheBook] : paidFor({&member, 1}))
                gains[key] -= ofTheBook;
        EXPECT_EQ(wordsFor(gains), ItemManager::get_attri_format_3(set->attributeType, set->attributeValue))
            << set->zuHeName;
    }
}

TEST_F(Codex, CollectionsAreListedByMembersCollectedAndCountedOverAllGroups) {
    open(PopKey::ACHIEVEMENT_TUJIAN);
    haveCollected({});
    expectText("_N_label_group_2", "0/10");
    haveCollected({107, 317, 205, 122, 118, 119, 123});
    // Collections with more members collected come first; within the runs 8, 9, 10 and 1, 2, 3, 4,
    // 6 the ids ascend.
    EXPECT_THAT(collections(TuJianCmd::everyBonus), ElementsAre(7, 5, 8, 9, 10, 1, 2, 3, 4, 6));
    EXPECT_THAT(collections(TuJianCmd::otherBonus), ElementsAre(9, 6));
    EXPECT_EQ(view("collection7").t("_N_label_title")->color(), 0xFF00FFu);
    EXPECT_EQ(textIn("collection7", "_N_label_shuxing_2"), "+10");
    EXPECT_FALSE(showsIn(view("collection7"), "tujian_head_2", "_N_bitmap_whd"));
    EXPECT_TRUE(showsIn(view("collection5"), "tujian_head_3", "_N_bitmap_whd"));

    tap("_N_btn_rand");
    tap("_N_btn_panelchoose_2");
    expectText("_N_label_text_2", "Attack");
    EXPECT_FALSE(isShown("_N_btn_panelchoose_2"));
    EXPECT_FALSE(isShown("collection7"));
    // The filter hides collection7, but the total still includes it because it runs over all
    // groups.
    EXPECT_EQ(textOf("_N_label_group_2"), "1/10");
    tapIn("collection5", "tujian_head_3");
    expectText("_N_name", "Jinx");
}

TEST_F(Codex, TheHeroBookCountsExactFormsAndColoursAnyForm) {
    toggleHeroBook();
    expectText("_N_label_hero", "Pip");
    haveCollected({102, 109, 110, 104, 111, 203});
    // 203 is another form of 103, so it does not count among the twelve, though it is enough to
    // give entry103 its star colour below.
    EXPECT_EQ(textIn("chapter0", "_N_label_num"), "5/12");
    tap("chapter0");
    EXPECT_EQ(view("entry103").t("_N_label_name")->color(), Color::StarColor(2));
    EXPECT_EQ(view("entry112").t("_N_label_name")->color(), TuJianCmd::uncollectedColor);
    // The number is the entry's place in its chapter, padded to two digits, and not its id.
    EXPECT_EQ(textIn("entry112", "_N_label_num"), "07");
    EXPECT_EQ(textIn("entry116", "_N_label_num"), "12");

    tap("entry114");
    EXPECT_TRUE(view("entry114").q("_N_bitmap_tab")->visible());
    EXPECT_FALSE(view("entry102").q("_N_bitmap_tab")->visible());
    tap("_N_label_skill");
    // The casts are unchecked: the title must be a ColorTxt whose last child is a TextField.
    const auto lastPieceOf = [&](std::string_view title) {
        return std::static_pointer_cast<TextField>(static_cast<ColorTxt&>(*shown(title)).children().back());
    };
    EXPECT_EQ(lastPieceOf("skillTitle1")->color(), Color::COLOR_GREEN);
    EXPECT_EQ(lastPieceOf("skillTitle3")->color(), Color::COLOR_RED);

    toggleHeroBook();
    EXPECT_FALSE(isShown("_N_next"));
    toggleHeroBook();
    // The choice made before closing is kept; a fresh book would show Pip again.
    EXPECT_EQ(textOf("_N_label_hero"), "Rusk");
    tap("openChapter");
    waitFor("chapter1");
}

TEST_F(Codex, NextGoesRoundTheBookAndAFilterStartsItAnew) {
    toggleHeroBook();
    tap("chapter1");
    tap("entry121");
    tap("_N_next");
    EXPECT_EQ(book._cfgId, 107);
    tap("entry218");
    tap("_N_next");
    // 218 ends the book, so the next one is its first hero, in another chapter, which has to open
    // for entry102 to appear.
    EXPECT_EQ(book._cfgId, 102);
    waitFor("entry102");

    tap("_N_btn_choose");
    tap("_N_btn_choose_3");
    expectText("_N_btn_choose", "Defence");
    EXPECT_EQ(textOf("_N_label_hero"), "Sir Aldous");
    EXPECT_EQ(textIn("chapter0", "_N_label_num"), "1/2");
    EXPECT_FALSE(isShown("_N_btn_choose_3"));
    // Numbers outside the filters give an empty list, not the whole book.
    for (const int noFilter : {0, 6})
        EXPECT_THAT(book.getAllChap(noFilter), IsEmpty());
}

TEST_F(Codex, TheComboBookListsWhatIsActiveFirstAndEmptiesTheSlotsOfAReusedCell) {
    SCMD1500Info marina = heroes::find(game.session(), heroes::add(game.session(), 105)).value();
    marina.d_chuzhan = MercBaseInfo::MATES;
    marina.e_pos = 6;
    // Marina takes her place before the page opens, so the list is built with her in it.
    heroes::change(game.session(), marina);
    open(PopKey::TUJIAN_3);
    EXPECT_THAT(textIn("combo83", "_N_label_effect"), testing::EndsWith("+9%(已激活)"));
    EXPECT_THAT(textIn("combo83", "_N_label_effect2"), testing::EndsWith("+11%"));
    EXPECT_THAT(textIn("combo61", "_N_label_effect"), testing::EndsWith("(可激活)"));
    EXPECT_LT(view("combo83").y(), view("combo61").y());
    const std::string count = textOf("_N_label_group_2");

    tap("_N_btn_choose_4");
    expectText("_N_label_text_2", "加生命");
    // Scrolls the list up by 400 to bring combo124 into sight; the wait lets it come to rest.
    drag({320, 780}, {320, 380}, 20);
    pass(1500);
    EXPECT_TRUE(showsIn(view("combo124"), "combotujian_head_5", "_N_bitmap_whd"));
    EXPECT_EQ(textIn("combo124", "_N_label_effect2"), "");
    EXPECT_EQ(textOf("_N_label_group_2"), count);

    tap("_N_btn_choose_5");
    pass(500);
    // combo83 has no heroes for slots 3 and 5, while combo124 filled slot 5. A cell used again
    // must hide each part of such a slot, or the earlier heads would remain.
    for (const char* part : {"_L_icon_yingling_1", "_N_bitmap_whd", "_N_canvas_car", "_N_canvas_carbg"})
        for (const char* slot : {"combotujian_head_3", "combotujian_head_5"})
            EXPECT_FALSE(showsIn(view("combo83"), slot, part)) << slot << part;
    tapIn("combo83", "combotujian_head_3");
    // Nothing is expected to appear, so the test has to let time pass before it looks.
    pass(500);
    EXPECT_FALSE(isShown("_N_name"));
    tapIn("combo83", "combotujian_head_2");
    expectText("_N_name", "Zephyr");
}

} // namespace

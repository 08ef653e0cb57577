/*
 * Checks which tabs a content type lists, which of them is marked or the default, and how a key
 * leads back to its type. The lists are shared state: for types such as 3, 37 and 47 getTypeArr
 * rebuilds them from the arena and activity sources of the moment, so the same call gives other
 * tabs once a source has changed. The order of calls within a test therefore matters. The last
 * test covers the history of opened types by itself.
 */
#include "pages/ContentPopDic.h"

#include "core/notify/GameDispatcher.h"
#include "pages/MainPanelHistory.h"
#include "pages/ShowContentEvent.h"
#include "pages/sources/ActivitySource.h"
#include "pages/sources/ArenaSource.h"
#include "pages/tabTable.h"
#include "support/scratch.h"

#include <gmock/gmock.h>
#include <set>

using testing::ElementsAre, testing::IsEmpty;

namespace {

std::vector<int> keysOf(int type) {
    std::vector<int> keys;
    for (const Ref<TabEntry>& tab : ContentPopDic::getTypeArr(type)->tabs)
        keys.push_back(tab->key);
    return keys;
}

std::vector<int> marked(const ContentRow* row) {
    std::vector<int> keys;
    for (const Ref<TabEntry>& tab : row->tabs)
        if (tab->isSelected)
            keys.push_back(tab->key);
    return keys;
}

// Provides itself on construction, so a local instance counts from its declaration on.
struct Arena : ArenaSource {
    Arena() { provide(this); }
    bool hasStarted() const override { return started; }
    bool isRanked() const override { return ranked; }

    bool started = false, ranked = false;
};

struct Activities : ActivitySource {
    Activities() { provide(this); }
    bool isRunning(int id) const override { return running.contains(id); }
    bool isNotEnded(int id) const override { return running.contains(id) || coming.contains(id); }

    std::set<int> running, coming;
};

} // namespace

TEST(ShowContentEvent, ReadsTheTypeOutOfAName) {
    // The prefix is taken out wherever it stands and the rest is read as a whole number:
    // 1evt_show_content_2 leaves 12, and 7.9 with its blanks gives 7. What holds no number gives
    // 0.
    const std::pair<const char*, int> cases[] = {
        {"evt_show_content_-100", -100}, {"evt_show_content_2002", 2002}, {"evt_show_content_", 0},
        {"evt_show_content_abc", 0},     {"evt_show_content_ 7.9 ", 7},   {"12", 12},
        {"1evt_show_content_2", 12},     {"MAIN_TAB_MSG_CHANGE", 0},
    };
    for (const auto& [name, type] : cases)
        EXPECT_EQ(ShowContentEvent::getType(name), type) << name;
}

TEST(ContentPopDic, FindsTheLowestTypeThatListsAKey) {
    const std::pair<int, int> cases[] = {{76, 30}, {79, 71}, {367, 72}, {9999, 0}, {46, 5},
                                         {45, 6},  {-1, 23}, {1, -100}, {1901, 3}};
    for (const auto& [key, type] : cases)
        EXPECT_EQ(ContentPopDic::getTypeByKey(key), type) << key;

    // This must follow the loop, which still expects type 3 for key 1901: fetching the list
    // rebuilds it without that key.
    ContentPopDic::getTypeArr(3);
    EXPECT_EQ(ContentPopDic::getTypeByKey(1901), 0); // no rebuilt list has it
}

TEST(ContentPopDic, MarksOnlyWhenGivenAKey) {
    EXPECT_THAT(marked(ContentPopDic::getTypeArr(8, 118)), ElementsAre(118));
    // Without a key the mark of the call before stays; key 5, which the type lacks, clears it.
    EXPECT_THAT(marked(ContentPopDic::getTypeArr(8)), ElementsAre(118));
    EXPECT_THAT(marked(ContentPopDic::getTypeArr(8, 5)), IsEmpty());
    for (const int type : {0, 20, 22, 1101, 1103})
        EXPECT_EQ(ContentPopDic::getTypeArr(type, 36), nullptr) << type;
}

TEST(ContentPopDic, ArenaTabsFollowItsStartAndThePlayersRank) {
    EXPECT_THAT(keysOf(3), ElementsAre(1900, 1902, 414, 1903));
    // Index 3 is tab 1903 here. Once 1905, 1906 and 1907 stand before it, it is at index 6, where
    // its count is looked for below.
    ContentPopDic::getTypeArr(3)->tabs[3]->msgNum = 2;

    Arena arena;
    arena.started = true;
    EXPECT_THAT(keysOf(3), ElementsAre(1900, 1902, 414, 1906, 1907, 1903, 1908));
    arena.ranked = true;
    EXPECT_THAT(keysOf(3), ElementsAre(1900, 1902, 1905, 414, 1906, 1907, 1903, 1908));
    EXPECT_EQ(ContentPopDic::getTypeArr(3)->tabs[6]->msgNum, 2); // the count went with its tab
}

TEST(ContentPopDic, WelfareEndsWithTheInvitations) {
    EXPECT_THAT(keysOf(6), ElementsAre(117, 320, 61, 45, 300, 66, 67));
    EXPECT_EQ(ContentPopDic::getTypeArr(6)->defaultKey, 45);
}

TEST(ContentPopDic, WelfareLacksTheInvitationsWhileTheyAreOff) {
    putInStorage("Assets/Config/LoadJIT/sys.xml", R"(<root><item id="166" value="0"/></root>)");
    EXPECT_THAT(keysOf(6), ElementsAre(117, 320, 61, 45, 300));
}

TEST(ContentPopDic, ActivityTabsAndTheirDefaultsFollowTheRegistry) {
    EXPECT_THAT(keysOf(47), IsEmpty());
    EXPECT_EQ(ContentPopDic::getTypeArr(47)->defaultKey, 0);

    Activities activities;
    activities.running = {34, 49};
    activities.coming = {33, 43, 48, 74}; // only the races show before they begin
    EXPECT_THAT(keysOf(37), ElementsAre(100));
    EXPECT_EQ(ContentPopDic::getTypeArr(37)->defaultKey, 100);
    EXPECT_THAT(keysOf(47), ElementsAre(330, 331, 333, 332, 336));
    EXPECT_EQ(ContentPopDic::getTypeArr(47)->defaultKey, 330);
    EXPECT_THAT(keysOf(55), ElementsAre(350, 352));
}

TEST(ShowContentEvent, ALinkLeadsToTheTabsOfThisMoment) {
    std::vector<std::string> heard;
    Owner listener;
    for (const int type : {3, 37, 41, 43, 47})
        GameDispatcher::addNotify(ShowContentEvent::nameOf(type),
                                  {&listener, [&](const Event& event) { heard.push_back(event.type); }});
    // These lists are built while no activity runs. The links below still reach 47 and 37, so
    // sendForKey must look at lists rebuilt since; a stale list of 37 would also claim key 98,
    // which has to lead to 43.
    ContentPopDic::getTypeArr(37);
    ContentPopDic::getTypeArr(47);
    Activities activities;
    activities.running = {75, 86};
    ContentPopDic::registerTabToType(98, "Double", 37, 0);
    for (const int key : {334, 124, 98, 99, 414})
        ShowContentEvent::sendForKey(key);
    EXPECT_THAT(heard, ElementsAre("evt_show_content_47", "evt_show_content_37", "evt_show_content_43",
                                   "evt_show_content_41", "evt_show_content_3"));
}

TEST(ContentPopDic, TabsAreAddedOnceAndRemoved) {
    // Tab 90 is there already and stays single, position 99 is past the end and means last, and
    // removing from type 20, which has no row, does nothing.
    ContentPopDic::registerTabToType(90, "Twice", 29, 0);
    ContentPopDic::registerTabToType(500, "Last", 29, 99);
    ContentPopDic::registerTabToType(501, "Second", 29, 1);
    ContentPopDic::unRegisterTabKey(80, 29);
    ContentPopDic::unRegisterTabKey(80, 20);
    EXPECT_THAT(keysOf(29), ElementsAre(90, 501, 83, 81, 500));

    ContentPopDic::registerTabToType(98, "Double", 37, 0);
    EXPECT_FALSE(ContentPopDic::isContentKey(98, 37)); // gone with the rebuild
}

TEST(ContentPopDic, NoTwoRowsHaveOneType) {
    // The dictionary is keyed by type, so two rows of one type would leave it smaller than the
    // table.
    EXPECT_EQ(ContentPopDic::KEY_MAP_DIC().size(), tabTable::rows().size());
}

TEST(ContentPopDic, EveryTabHasACaptionThatFits) {
    Arena arena;
    arena.started = arena.ranked = true;
    Activities activities;
    for (int id = 0; id <= 110; ++id)
        activities.running.insert(id);

    for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC()) {
        EXPECT_TRUE(ContentPopDic::isContentKey(ContentPopDic::getTypeArr(type)->defaultKey, type)) << type;
        // A plain caption is a capital and one to six further letters or blanks, so at most seven
        // characters.
        for (const Ref<TabEntry>& tab : row.tabs)
            EXPECT_THAT(tab->name, testing::MatchesRegex("[A-Z][A-Za-z ]{1,6}|[1-6]-star|(pc)?[^ -~]+")) << tab->key;
    }
}

TEST(MainPanelHistory, KeepsTheLastSevenTypesOnceEach) {
    for (int type = 1; type <= 8; ++type)
        MainPanelHistory::addOpenHistory(type, 10 * type);
    // Eight additions leave types 2 to 8. Adding 3 again moves it to the end with key 33, and
    // deleting key 50 takes type 5 out. getPreHistory(8) skips type 8 itself and hands out the
    // rest newest first, removing what it returns, which ends the loop.
    MainPanelHistory::addOpenHistory(3, 33);
    MainPanelHistory::deleteOpenHistory(50);

    std::vector<int> keys;
    while (const auto entry = MainPanelHistory::getPreHistory(8))
        keys.push_back(entry->key);
    EXPECT_THAT(keys, ElementsAre(33, 70, 60, 40, 20));
}

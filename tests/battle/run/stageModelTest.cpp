/*
 * Checks what the stage model makes of the server's reports: which copies and areas are open or
 * passed, what they drop, and how much of a map is explored. The fixture stores its own small
 * tables, fetches the shared model and notes the names of the events that it sends. The tests then
 * feed reports in and compare the lists, the rates and the noted events. The model keeps its state
 * from one report to the next, so the order of the calls within a test matters, and beginLogin is
 * what empties it.
 */
#include "battle/fight/BattleConditionMgr.h"
#include "battle/map/MapManager.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "support/LoopTest.h"
#include "support/storedTables.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Notes = std::vector<std::string>;

// The tables are stored before the model is fetched, so that it can't meet other rows on its first
// use. Copies 10 and 14, of type 7, are the key mazes of area 1. Copy 99 names area 8, which the
// area table lacks.
MSSceneManger& modelWithOwnTables() {
    putXmlTable("area.xml", R"(<item id="1"/><item id="2"/><item id="3"/>)");
    putXmlTable("minorFight_dropYL.xml", R"(<item id="11" goods="530,531,0,0" merc="0,105,0" recommendLev="7"/>)");
    putCopies(R"([{"id":9, "areaId":1, "type":1}, {"id":11, "areaId":1, "type":1, "name":"Cave", "lev":4},
                  {"id":12, "areaId":1, "type":1}, {"id":10, "areaId":1, "type":7}, {"id":14, "areaId":1, "type":7},
                  {"id":21, "areaId":2, "type":1}, {"id":99, "areaId":8, "type":1}])");
    return MSSceneManger::getInstance();
}

// Takes a range of pointers and keeps its order, so the tests check the sorting of a list too.
template <class Rows>
std::vector<int> idsOf(const Rows& rows) {
    std::vector<int> ids;
    for (const auto* row : rows)
        ids.push_back(row->id);
    return ids;
}

class StageModel : public LoopTest {
protected:
    StageModel() {
        for (const char* name : {"AREA_INFO_CHANGE", "AREA_INFO_CHANGE_2", "COPY_OPEN", "HIDE_OPEN", "HIDE_COMPLETE",
                                 "COPY_LEV_LIMIT_CHANGE", "COPY_INFO_CHANGE"})
            MinorDispatcher::getInstance().addEventListener(name, {this, [this, name] { heard.push_back(name); }});
    }

    MSSceneManger& stages = modelWithOwnTables();
    Notes heard;
};

TEST_F(StageModel, AnnouncesWhatEachListOfCopiesChanges) {
    // The rows build on each other. Copy 12 opens in the second, so the third and fourth announce
    // just the change of its hidden part. The -128 is a rate in a signed byte: 256 - 128 = 128.
    const struct {
        List<SCMD2001Copy> entries;
        Notes heard;
    } reports[] = {
        {{{9, 100}, {11, 0}}, {"AREA_INFO_CHANGE", "COPY_INFO_CHANGE"}}, // new, but among others
        {{{12, 0}}, {"COPY_OPEN", "COPY_LEV_LIMIT_CHANGE", "COPY_INFO_CHANGE"}},
        {{{12, 0, 40, 1}}, {"HIDE_OPEN", "COPY_INFO_CHANGE"}},
        {{{12, 100, 100, 1}}, {"HIDE_COMPLETE", "COPY_INFO_CHANGE"}},
        {{{404, 0}}, {"COPY_INFO_CHANGE"}},                         // no such copy
        {{{11, -128}}, {"AREA_INFO_CHANGE_2", "COPY_INFO_CHANGE"}}, // the rate 128
        {{{99, 5}}, {"AREA_INFO_CHANGE_2", "COPY_INFO_CHANGE"}},    // no such area
        {{{21, 5}}, {"AREA_INFO_CHANGE", "COPY_INFO_CHANGE"}},
    };
    for (const auto& report : reports) {
        stages.initCopy({report.entries});
        // The exchange empties the notes, so each row is compared with its own events; the pointer
        // difference prints the row's index.
        EXPECT_EQ(std::exchange(heard, {}), report.heard) << &report - reports;
    }
    // Area 3 has no open copy and area 8 no row, so neither is listed. Copy 99 still counts as
    // open, while the unknown 404 does not.
    EXPECT_THAT(idsOf(stages.getAreaList()), ElementsAre(2, 1));
    EXPECT_THAT(stages.getAllOpenId(), ElementsAre(99, 21, 12, 11, 9));
    EXPECT_TRUE(stages.isFreshAreaCopy(*stages.getCopyVo(21)));

    EXPECT_FALSE(stages.isShowGotoYaoshiCopyText());
    stages.initCopy({{{21, 100}}});
    EXPECT_TRUE(stages.isShowGotoYaoshiCopyText());
}

TEST_F(StageModel, AnAreaListsItsOpenCopiesWithOneKeyMaze) {
    stages.initCopy({{{12, 0}, {11, 100}, {14, 30}, {10, 0}}});
    // Both mazes are open, but one is listed, at first 10. The report below names 14 for area 1,
    // and its second entry, an unknown copy, doesn't undo that.
    EXPECT_THAT(idsOf(stages.getCopyListByAreaId(1)), ElementsAre(10, 11, 12));
    EXPECT_THAT(idsOf(stages.getNewCopyList()), ElementsAre(10, 12));

    stages.setYSCopyInfo({{{1, 14}, {1, 404}}});
    EXPECT_THAT(idsOf(stages.getCopyListByAreaId(1)), ElementsAre(11, 12, 14));
    EXPECT_THAT(idsOf(stages.getYSOpenCopyList(1)), ElementsAre(10, 14));
}

TEST_F(StageModel, AnAreaIsNotPassedWhileItsNextCopyWaitsForTheLevel) {
    stages.initCopy({{{11, 100}}});
    // Copy 11 is the one open copy, and it is complete. Waiting copy 12 belongs to the same area
    // and holds it back; copy 21 belongs to area 2 and doesn't.
    for (const auto& [waiting, isPassed] : {std::pair(12, false), std::pair(21, true)}) {
        stages.setCopyLevLimit(SCMD2011{waiting, 36});
        EXPECT_EQ(stages.isAllCopyComplete(1), isPassed) << waiting;
    }
    stages.setCopyLevLimit(SCMD2011{12, 36});
    stages.initCopy({{{11, 100}, {12, 100}}}); // after a lost link it opens among others
    EXPECT_TRUE(stages.isAllCopyComplete(1));
    EXPECT_FALSE(stages.copyLevLimit());
}

TEST_F(StageModel, TheNextRoleFindsNothingOfTheLastOnesProgress) {
    stages.initCopy({{{11, 100}}});
    stages.setYSCopyInfo({{{1, 14}}});
    stages.setBuyInfo({.c_tiems = 3, .d_list = {{11, 1}}});
    stages.setAreaVo(stages.freshAreaVo());
    stages.updateHideList({.c_hideList = {{404, 2, ""}, {11, 2, "By a map"}, {12, 3, ""}}});
    // Copy 11 has its own entry of 1, while copy 12 has none and falls back on the common 3.
    EXPECT_EQ(stages.getResTimes(11), 1);
    EXPECT_EQ(stages.getResTimes(12), 3);
    // Three hidden entries were sent, but 404 is no known copy and is left out.
    EXPECT_EQ(stages.getHideList(0).size(), 2u);
    EXPECT_THAT(stages.getHideList(HideVo::STATE_NOT_SEARCH), ElementsAre(testing::Field(&HideVo::name, "Cave")));

    beginLogin();
    EXPECT_THAT(stages.getAreaList(), IsEmpty());
    EXPECT_THAT(stages.getCopyListByAreaId(1), IsEmpty());
    EXPECT_THAT(stages.getHideList(0), IsEmpty());
    EXPECT_EQ(stages.getResTimes(11), std::nullopt);
    EXPECT_EQ(stages.areaVo(), nullptr) << "the copies page would open on it";
    // The copy can still be looked up, because the rows of the tables outlive the role's progress.
    EXPECT_FALSE(stages.isFreshAreaCopy(*stages.getCopyVo(11)));
}

// The zeros in goods and merc are empty slots. Copy 12 has no row in the drop table, so its
// recommended level falls back on 1.
TEST_F(StageModel, DropsLeaveTheirEmptySlotsOut) {
    EXPECT_THAT(stages.getDropGoods(11), ElementsAre(IdAndCount{530, 0}, IdAndCount{531, 0}));
    EXPECT_THAT(stages.getDropYL(11), ElementsAre(IdAndCount{105, 1}));
    EXPECT_EQ(stages.getRecommendLev(11), 7);
    EXPECT_EQ(stages.getRecommendLev(12), 1);
}

TEST_F(StageModel, TheRolesCellStaysExploredWhenTheSceneStateComesLate) {
    MapManager::getInstance().loadMapData(9);
    stages.mapData = MapManager::getInstance().getMapData(9, MapManager::getIsNewMap());
    stages.setPosExplorated({1, 0});
    stages.setPosExplorated({2, 0}); // outside, and not the first of the next row
    // The map is two cells wide and the status runs row by row, so (1,0) is the second character.
    // It is one of two cells that count, hence 50%.
    EXPECT_EQ(stages.explorationStatus(), "01");
    EXPECT_EQ(stages.explorationRate(), 50);

    stages.initExplorationStatus({9, {{0x90 - 256}}, {{7}}, 30, 120, 2500});
    // The byte 0x90 is 10010000, and the cell explored before it came is kept: 10010000 | 01000000
    // = 11010000.
    EXPECT_EQ(stages.explorationStatus(), "11010000");
    EXPECT_EQ(stages.explorationRate(), 100) << "walls and masks don't count";
    EXPECT_FALSE(stages.getExplorateStatus({0, 1}));
    EXPECT_TRUE(stages.isBoxOpen(7));
    EXPECT_EQ(BattleConditionMgr::getInstance().teamAnger, 2500);

    stages.clear();
    stages.initExplorationStatus({9, {{0}}, {}, 30, 100, 0});
    EXPECT_EQ(stages.explorationRate(), 0);
}

} // namespace

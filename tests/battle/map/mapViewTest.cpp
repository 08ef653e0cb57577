/*
 * Lays out map pictures in the slanted and the flat view, and checks the manager that reads map
 * files and finds paths on them. The fixture stores one tile picture; load hands a view its
 * entries and waits for LOAD_COMPLETE, after which places, order and references can be checked.
 * The manager's test changes a stored file between two loads to see which copies read it again.
 */
#include "battle/map/MapManager.h"
#include "battle/map/MinorMap.h"
#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "engine/files/files.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "support/storedAssets.h"
#include "support/storedTables.h"

#include <gmock/gmock.h>

class MapViewTest : public UiTest {
protected:
    static constexpr auto tilePath = "Assets/scene/res/newFace/t.png";

    MapViewTest() { putPicture(tilePath, 70, 40); }

    void load(MinorMap& view, const std::vector<MapRes>& entries) {
        // The listener outlives this call, and a view may be loaded twice. A shared counter stays
        // valid for the old listener, and each load waits for its own.
        const auto loaded = std::make_shared<int>();
        view.addEventListener(MinorMap::LOAD_COMPLETE, {this, [loaded] { ++*loaded; }});
        view.loadMapImage(entries);
        ASSERT_TRUE(passUntil([&] { return *loaded == 1; }));
    }

    static MapRes tileAt(int column, int row, const char* path = "newFace/t.png") {
        return {.filePath = path, .x = 40.0 * column, .y = 40.0 * row};
    }
};

TEST_F(MapViewTest, TheSlantedViewCentresItsTilesAndLaysLowerOnesOnTop) {
    const auto view = make<Pseudo3DMap>();
    // The third path differs in case only and must still give a picture.
    load(*view, {tileAt(12, 7), tileAt(12, 6), tileAt(13, 6, "newface/t.png")});

    // Later children lie on top: row 7 covers row 6, and within a row the smaller column covers
    // the larger.
    EXPECT_THAT(view->children(),
                testing::ElementsAre(view->getImage({13, 6}), view->getImage({12, 6}), view->getImage({12, 7})));
    EXPECT_NEAR(view->bounds().center().x, 300, 1e-6);
    EXPECT_NEAR(view->bounds().center().y, 300, 1e-6);
    EXPECT_NEAR(view->getImage({13, 6})->x() - view->getImage({12, 6})->x(), 35.95, 1e-6);
    EXPECT_DOUBLE_EQ(view->getImage({12, 7})->y(), view->mapTransform().tile2Pixel({12, 7}).y);
    EXPECT_EQ(view->getImage({0, 0}), nullptr);
}

TEST_F(MapViewTest, AMapComesWithoutThePicturesThatFailAndGivesTheOthersBack) {
    const auto view = make<FlatMap>();
    // The first picture doesn't exist, yet LOAD_COMPLETE must come, or load would fail.
    load(*view, {tileAt(0, 0, "newFace/none.png"), tileAt(3, 2), tileAt(4, 2)});
    EXPECT_EQ(view->numChildren(), 2);
    EXPECT_EQ(view->getImage({3, 2})->bounds(), (Rect{120, 80, 70, 40}));
    // Both tiles share one reference, which goes when the view is loaded with an empty list.
    EXPECT_EQ(GAssetsMgr::getInstance().referenceCount(tilePath), 1);

    load(*view, {});
    EXPECT_EQ(view->numChildren(), 0);
    EXPECT_EQ(GAssetsMgr::getInstance().referenceCount(tilePath), 0);
}

TEST_F(MapViewTest, ADevelopersFileReplacesEveryMeasureUnlessItIsDamaged) {
    const std::string path = ConfigManager::EXTERNAL_SD_CARD() + "newMap.cfg";
    files::write(path, asBytes("<map><xOffset1>10</xOffset1></map>"));
    // The file names only one measure, and the others count as 0 instead of keeping their usual
    // values: 2 x 10 = 20, and row 5 adds nothing. A damaged file is ignored as a whole.
    EXPECT_EQ(make<Pseudo3DMap>()->mapTransform().tile2Pixel({2, 5}), (Point{20, 0}));

    files::write(path, asBytes("<map><xOffset1>"));
    EXPECT_EQ(make<Pseudo3DMap>()->mapTransform().tile2Pixel({0, 1}), (Point{35.45, 18.25}));
}

TEST_F(MapViewTest, TheManagerReadsAFileOnceACopyAndFindsPathsOnFlatMaps) {
    putXmlTable("sys.xml", R"(<item id="79" value="2"/>)");
    putCopies(R"([{"id":1, "xmlId":900}, {"id":2, "xmlId":900}, {"id":3, "xmlId":901}])");
    const auto putMap = [](int width) {
        putInStorage("Assets/scene/xmlNew/900.xml",
                     "<map><background height='32' width='" + std::to_string(width) + "'/></map>");
        // Without this the loader might answer from its own store, and the test wouldn't show what
        // the manager remembers.
        FileLoader::getInstance().clearAllFileStorage();
    };
    MapManager& maps = MapManager::getInstance();
    putMap(192);
    maps.loadMapData(1);
    putMap(64);
    maps.loadMapData(1);
    maps.loadMapData(2);

    // Copies 1 and 2 share a file, but each is read once for itself. Copy 1 keeps the width of
    // 192, and copy 2 gets the 64 written since.
    EXPECT_EQ(maps.getMapData(1, false)->mapWidth, 192u);
    EXPECT_EQ(maps.getMapData(2, false)->mapWidth, 64u);
    EXPECT_EQ(maps.getMapData(1, true), nullptr);
    // Cells are 32 wide, and -5 counts as cell 0. The cells 0, 1, 3 and 5 remain after thinning,
    // and their middles are 16, 48, 112 and 5 x 32 + 16 = 176. On copy 2, only 64 wide, 170 is
    // outside.
    EXPECT_EQ(maps.GetPathPix({-5, 0}, {170, 31}, 1), (std::vector<Point>{{16, 16}, {48, 16}, {112, 16}, {176, 16}}));
    EXPECT_EQ(maps.GetPathPix({0, 0}, {170, 31}, 2), std::nullopt);

    // Copy 3 has no stored map file and copy 4 isn't in the table. Neither may leave an entry
    // behind.
    EXPECT_ANY_THROW(maps.loadMapData(3));
    EXPECT_ANY_THROW(maps.loadMapData(4));
    EXPECT_EQ(maps.getMapData(3, false), nullptr);
}

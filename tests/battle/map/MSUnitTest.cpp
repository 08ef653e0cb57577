/*
 * Plays effect clips and rising gains on units, and checks where they stand, when they end, what
 * is heard and which textures stay in use. Most tests store a clip with putClip, make a unit with
 * counted and wait in show until its picture is there; ends then counts the COMPLETE events. The
 * last test instead looks for the pictures of the sample maps in the built pack.
 */
#include "battle/map/GainUp.h"
#include "battle/run/StepHandOut.h"
#include "core/assets/GAssetsMgr.h"
#include "engine/files/files.h"
#include "practice/sampleMaps.h"
#include "support/CopyScreenDouble.h"
#include "support/RecordingAudio.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "support/storedAssets.h"

#include <gmock/gmock.h>

class MSUnitTest : public UiTest {
protected:
    // The speed is static and one test raises it to 6, so each test sets it back before it begins.
    MSUnitTest() { StepHandOut::multiple = 2; }

    // The counter belongs to the test and not to the unit, so loops that make several units set
    // ends to 0 first.
    template <class T = MSUnit>
    Ref<T> counted() {
        const auto made = make<T>();
        made->addEventListener(MSUnit::COMPLETE, {this, [this] { ++ends; }});
        return made;
    }

    // 25 frames of 20 x 30: half a second at the lowest speed.
    static std::string putClip(const std::string& name, const std::string& style = "new", std::string frames = {}) {
        // Given frames come before these 25. Numbers from 10 to 34 have two digits each, so they
        // sort alike as text and as numbers.
        for (int i = 10; i < 35; ++i)
            frames += "<frame name='f" + std::to_string(i) + "' x='0' y='0' width='20' height='30'/>";
        const std::string path = "Assets/Effects/Battle/common/" + style + '/' + name + ".atf";
        putAtlas(path, frames);
        return path;
    }

    void show(MSUnit& unit, const std::string& name, bool isNewMap = true, bool loop = false) {
        // Loading takes time, so the unit has no picture yet when setEffect returns. The wait ends
        // with its one child.
        unit.setEffect({UnitType::COMMON_ATLAS, name, loop}, isNewMap);
        ASSERT_TRUE(passUntil([&] { return unit.numChildren() == 1; }));
    }

    int ends = 0;
};

TEST_F(MSUnitTest, StandsOnItsPlaceLiesInItsCellOrFollowsItsAnchor) {
    putClip("plain");
    putClip("plain", "old");
    putClip("anchored", "new",
            "<frame name='z' x='0' y='0' width='2' height='2' left='7' top='9' fullWidth='20' fullHeight='30'/>");
    const auto unit = counted();

    show(*unit, "plain");
    // On a new map the middle of the lower edge lies on the unit's place: -20 / 2 = -10 and -30.
    // On an old one the picture lies at 10 and 5, which centres 20 x 30 in 40 x 40. An anchor of 7
    // and 9 moves it by -7 and -9.
    EXPECT_EQ(unit->bounds(), (Rect{-10, -30, 20, 30}));
    show(*unit, "plain", false);
    EXPECT_EQ(unit->bounds(), (Rect{10, 5, 20, 30}));
    show(*unit, "anchored");
    EXPECT_EQ(unit->bounds(), (Rect{-7, -9, 20, 30}));
}

TEST_F(MSUnitTest, AnEffectThatIsReplacedWhileItLoadsNeverShowsOrSounds) {
    const auto audio = RecordingAudio::install();
    const std::string first = putClip("win9"), second = putClip("Lv.up9");
    const auto unit = counted();
    // There is no wait here, so the next effect replaces this one while it still loads. One end
    // and one sound must be all that follows.
    unit->setEffect({UnitType::COMMON_ATLAS, "win9"}, true);
    show(*unit, "Lv.up9");
    pass(1000);

    GAssetsMgr& assets = GAssetsMgr::getInstance();
    EXPECT_EQ(ends, 1);
    // From here on there is a copy screen that isn't shown. The clip still appears, but the list
    // of sounds must not grow.
    const CopyScreenDouble closed;
    show(*unit, "Lv.up9");
    EXPECT_THAT(audio->started(), testing::ElementsAre("level_up"))
        << "nobody hears the effects of a run that was left";
    assets.clearStackTexture();
    EXPECT_FALSE(assets.hasTextureAltas(first));
    // The clip was shown twice, yet the unit holds one reference, which dispose() gives back.
    EXPECT_EQ(assets.referenceCount(second), 1);
    unit->dispose();
    EXPECT_EQ(assets.referenceCount(second), 0);
}

TEST_F(MSUnitTest, EachMainHeroHasItsOwnLevelUpClip) {
    const std::string first = putClip("Lv.up8"), second = putClip("Lv.up9");
    const auto unit = counted();
    show(*unit, "Lv.up8");
    // Both clips are stored, so only the references tell that the second hero's own file was taken
    // and the first one given up.
    show(*unit, "Lv.up9");
    GAssetsMgr::getInstance().clearStackTexture();
    EXPECT_FALSE(GAssetsMgr::getInstance().hasTextureAltas(first));
    EXPECT_EQ(GAssetsMgr::getInstance().referenceCount(second), 1);
}

TEST_F(MSUnitTest, FollowsTheSpeedAndEndsOnceUnlessItLoops) {
    putClip("plain");
    const auto unit = counted();
    show(*unit, "plain");
    pass(250);
    EXPECT_EQ(ends, 0);
    StepHandOut::multiple = 6;
    // Half of the clip is left. At three times the speed its 250 ms take about 83, while a clip
    // begun anew would need 167 and miss the 140.
    pass(140);
    EXPECT_EQ(ends, 1);

    show(*unit, "plain", true, true);
    pass(2000);
    EXPECT_EQ(ends, 1);
}

TEST_F(MSUnitTest, WhatCannotBeShownStillEnds) {
    for (const SceneUnit& look : {SceneUnit{UnitType::COMMON_ATLAS, "none"}, {UnitType::EFFECT, "-4"}, {77}}) {
        ends = 0;
        const auto unit = counted();
        unit->setEffect(look, true);
        // The end must not come within setEffect itself, where the caller may not be ready for it,
        // but soon afterwards.
        EXPECT_EQ(ends, 0);
        EXPECT_TRUE(passUntil([&] { return ends == 1; })) << look.kind;
    }
}

TEST_F(MSUnitTest, AGainRisesStaysAndEndsOnceWithOrWithoutAnIcon) {
    for (const int type : {StepGain::GOLD, StepGain::EXP, StepGain::GOODS, 99}) {
        ends = 0;
        const auto gain = counted<GainUp>();
        gain->setGain(type, 12, true);
        // The whole takes 375 + 750 = 1125 ms. The checks are at 450, when it has risen, at 1050,
        // just before the end, and at 1250, after it.
        pass(450); // it rises for 375 ms and stays for 750
        EXPECT_EQ(gain->y(), -40) << type;
        EXPECT_EQ(gain->numChildren(), type == 99 ? 1 : 2) << type;
        pass(600);
        EXPECT_EQ(ends, 0) << type;
        pass(200);
        EXPECT_EQ(ends, 1) << type;
    }
}

TEST(SampleMaps, HaveTheirTilesUnitsAndClipsInBothStyles) {
    std::vector<SceneUnit> looks{{UnitType::BOSS_MON}, {UnitType::MOVE_MON}, {UnitType::CAIJI}, {UnitType::ICON}};
    for (const char* icon : {"1", "2", "3", "5", "6", "7", "wp"})
        looks.push_back({UnitType::ICON, icon});
    for (const char* effect : {"fog", "dumiao", "shuizhao", "door"})
        looks.push_back({UnitType::COMMON_ATLAS, effect});
    for (const char* role : {"0", "1", "2", "3", "4"})
        for (const std::string effect : {"role", "win", "lose", "Lv.up"})
            looks.push_back({UnitType::COMMON_ATLAS, effect + role});

    std::vector<std::string> paths;
    for (const SceneUnit& look : looks)
        for (const bool isNewMap : {true, false})
            paths.push_back(lookOf(look, isNewMap).path);
    // Both style names have three letters, so cutting off as many turns "newFace/a.png" into
    // "oldFace/a.png" for the old style.
    for (const int id : {1, 2, 3, 4, 5, 6, 7, 10000, 10001})
        for (const MapRes& tile : sampleMap(id).imageList)
            for (const std::string style : {"new", "old"})
                paths.push_back("Assets/scene/res/" + style + tile.filePath.substr(style.size()));

    for (const std::string& path : paths)
        EXPECT_TRUE(files::exists(buildFolder() / "pack" / path)) << path;
}

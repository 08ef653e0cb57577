/*
 * Loads pictures, atlases and fonts through the asset manager and checks what is kept, shared,
 * counted and thrown out. A test puts files into storage, enqueues their paths as a group, starts
 * the queue and lets time pass, while the group reports its share of finished files. Taking a
 * texture adds a reference and disposing of it removes one; a texture without references stays
 * loaded until the budget or an explicit clearing evicts it. The later tests cover the source of
 * the budget, a lost graphics context and the shared textures of plain colours.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/assets/ColorImageMgr.h"
#include "core/assets/assetFiles.h"
#include "core/files/FileLoader.h"
#include "core/tables/EntryMgr.h"
#include "engine/text/fonts.h"
#include "engine/texture/TextureAtlas.h"
#include "support/EngineTest.h"
#include "support/scratch.h"
#include "support/storedAssets.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const std::string FRAME = R"(<frame name="star" x="0" y="0" width="8" height="8"/>)";
// Four bytes for each pixel, so one icon counts 400 towards the budget.
constexpr int ICON_BYTES = 10 * 10 * 4;

// Collects what the manager and the file loader report, so that a test can compare whole sequences
// instead of single events.
class GAssetsMgrTest : public EngineTest {
protected:
    GAssetsMgrTest() {
        files.addEventListener(FileLoader::LOAD_ERROR,
                               {this, [this](Event& event) { failed.push_back(event.data.toText()); }});
    }

    // What the group reports, from now on.
    std::vector<double>& ask(const std::vector<std::string>& paths) {
        // Both the progress callback and the caller keep this reference. It stays valid because a
        // deque doesn't move its elements when one is added at the end; a vector would.
        std::vector<double>& seen = reports.emplace_back();
        // The callback is set before the queue starts, since a group whose files are already
        // loaded reports during loadQueue().
        assets.enqueue(paths)->setProgress({this, [&seen](double share) { seen.push_back(share); }});
        assets.loadQueue();
        return seen;
    }
    std::vector<double>& load(const std::vector<std::string>& paths) {
        std::vector<double>& seen = ask(paths);
        pass(50);
        return seen;
    }
    // One icon for each letter, loaded and taken.
    void takeIcons(std::string_view letters) {
        // The icons are loaded one after another and each is taken once, so each starts with one
        // reference and can't be evicted before it is released.
        for (const char letter : letters) {
            const std::string path = std::string("Assets/t/") + letter + ".png";
            putPicture(path, 10, 10);
            load({path});
            ASSERT_TRUE(assets.getTexture(path));
        }
    }
    // The names carry no ending, so the last character of "Assets/t/a" is the icon's letter.
    std::string iconsLeft() const {
        std::string letters;
        for (const std::string& name : assets.getTextureNames("Assets/t/"))
            letters += name.back();
        return letters;
    }

    GAssetsMgr& assets = GAssetsMgr::getInstance();
    FileLoader& files = FileLoader::getInstance();
    std::deque<std::vector<double>> reports;
    std::vector<std::string> failed;
};

TEST(AssetNames, ComeFromThePath) {
    // Only the last ending is cut off: dots in folders and inside the file name stay. An escaped
    // blank is decoded, and an empty path gives an empty name, whereas a path that doesn't have
    // the expected form throws.
    const std::pair<const char*, const char*> cases[] = {
        {"Assets/Ui/hc1.xml", "Assets/Ui/hc1"},
        {"Assets/v1.2/a.b.png", "Assets/v1.2/a.b"},
        {"Assets/old%20map-2_x.png", "Assets/old map-2_x"},
        {"Assets/Ui\\hc1.png", "Assets/hc1"},
        {"ui", "ui"},
        {"", ""},
    };
    for (const auto& [path, name] : cases)
        EXPECT_EQ(GAssetsMgr::getDirectName(path), name);
    EXPECT_THROW(GAssetsMgr::getDirectName("/.?"), std::invalid_argument);
}

TEST_F(GAssetsMgrTest, PictureAndDescriptionInEitherOrderGiveAnAtlas) {
    const std::string compressed = "Assets/t/c.atf";
    for (const std::string& picture : {std::string("Assets/t/a.png"), std::string("Assets/t/b.PNG"), compressed})
        putAtlas(picture, FRAME);

    const std::vector<std::string> orders[] = {
        {"Assets/t/a.png", "Assets/t/a.xml"}, {"Assets/t/b.xml", "Assets/t/b.PNG"}, {"Assets/t/c.xml", compressed}};
    for (const auto& paths : orders) {
        // Each share is stored with whether the atlas existed at that moment. The atlas must be
        // missing at 0.5 and ready at 1, since callers use it as soon as the last report arrives.
        std::vector<std::pair<double, bool>> seen;
        assets.enqueue(paths)->setProgress(
            {this, [&](double share) { seen.emplace_back(share, assets.hasTextureAltas(paths[0])); }});
        assets.loadQueue();
        pass(50);
        EXPECT_THAT(seen, ElementsAre(std::pair(0.5, false), std::pair(1.0, true))) << paths[0];
        EXPECT_FALSE(assets.hasTexture(paths[0]));
    }
    // Three atlases of 64 by 64 pixels make 49152 bytes; their frames add nothing.
    EXPECT_EQ(assets.textureBytes(), 3 * 64 * 64 * 4);
    EXPECT_TRUE(assets.hasTexture("star"));
    // No time passes here: a group that is already loaded reports 1 at once, without a step at
    // 0.5.
    EXPECT_THAT(ask(orders[0]), ElementsAre(1));
}

TEST_F(GAssetsMgrTest, AFontIsRegisteredAndLeavesTheTotal) {
    putPicture("Assets/t/runes.png", 16, 16);
    putInStorage("Assets/t/runes.fnt", R"(<font name="Runes" size="16" lineHeight="18" base="14"/>)");
    EXPECT_THAT(load({"Assets/t/runes.fnt", "Assets/t/runes.png"}), ElementsAre(0.5, 1));
    EXPECT_TRUE(fonts::getBitmapFont("Runes"));
    // The picture now belongs to the registered font, so the manager no longer counts its bytes.
    EXPECT_EQ(assets.textureBytes(), 0);
}

TEST_F(GAssetsMgrTest, GroupsShareAFileAndSurviveEachOthersErrors) {
    putPicture("Assets/t/a.png", 10, 10);
    putPicture("Assets/u/a.png", 20, 20);
    // This group's callback throws while the next group waits for the same file. The error must be
    // kept for later and not stop the other group's reports.
    assets.load({"Assets/t/a.png"}, {this, [] { throw std::runtime_error("broken view"); }});
    // The repeated path counts once, so the group has two files and reports 0.5 and 1, not thirds.
    const auto& both = ask({"Assets/t/a.png", "Assets/u/a.png", "Assets/t/a.png"});
    pass(50);
    EXPECT_THAT(both, ElementsAre(0.5, 1));
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("broken view"));

    // The path, the name without ending and the bare file name lead to one texture, and each call
    // adds a reference: three in all. The bare name finds the picture 10 wide, although another
    // folder holds an "a" too.
    for (const char* name : {"Assets/t/a.png", "Assets/t/a", "a"})
        EXPECT_EQ(assets.getTexture(name)->width(), 10) << name;
    EXPECT_EQ(assets.getTexture("Assets/u/a")->width(), 20);
    EXPECT_EQ(assets.referenceCount("a"), 3);
    EXPECT_FALSE(assets.getTexture(""));
}

TEST_F(GAssetsMgrTest, AFailedFileEndsOnlyItsOwnGroupsAndCanBeAskedForAgain) {
    const std::string atlas = "<TextureAtlas>" + FRAME + "</TextureAtlas>";
    // Each case spoils one half of a pair. The order matters as well, because a fault may show
    // while the first file is handled or only when its partner arrives.
    const struct {
        std::string name, ending, content; // of the bad file; no content: it is missing
        bool descriptionFirst;
    } cases[] = {
        {"missing", "png", "", false},
        {"missingLater", "png", "", true},
        {"undescribed", "xml", "", false},
        {"noPicture", "png", "rubbish", false},
        {"noTexture", std::string(assetFiles::COMPRESSED_TEXTURE_ENDING), "rubbish", true},
        {"malformed", "xml", "<TextureAtlas", true},
        {"strange", "xml", "<table/>", false},
        {"sizeless", "xml", "<font/>", true}, // shows only when the picture comes
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.name);
        const std::string stem = "Assets/t/" + c.name + ".", description = stem + "xml",
                          other = "Assets/u/" + c.name + ".png";
        const std::string picture = stem + (c.ending == "xml" ? "png" : c.ending);
        // Stores the sound half: the picture if the description is the bad file, otherwise the
        // description.
        c.ending == "xml" ? putPicture(picture, 64, 64) : putInStorage(description, atlas);
        if (!c.content.empty())
            putInStorage(stem + c.ending, c.content);
        putPicture(other, 10, 10);
        const auto paths = c.descriptionFirst ? std::vector{description, picture} : std::vector{picture, description};

        // Both groups are queued before time passes, so the failure happens while the other group
        // is still loading, and that one must finish all the same.
        const auto& broken = ask(paths);
        EXPECT_THAT(load({other}), ElementsAre(1));
        // The list is emptied with the check, so the next case starts without old errors. One bad
        // file must give exactly one.
        EXPECT_THAT(std::exchange(failed, {}), ElementsAre(testing::StartsWith(stem)));

        // Overwrites both halves with good ones. The new group succeeds, but the old one must not
        // report completion afterwards: a failed group has ended for good.
        putAtlas(picture, FRAME);
        EXPECT_THAT(load(paths), testing::Contains(1));
        EXPECT_TRUE(assets.hasTextureAltas(picture));
        EXPECT_THAT(broken, testing::Not(testing::Contains(1)));
    }
}

TEST_F(GAssetsMgrTest, APathThatLeavesTheAssetTreeFails) {
    putPicture("Assets/t/a.png", 10, 10);
    // The path leads back to the very file that the second group loads, so it is refused for its
    // form and not for a missing file.
    const auto& refused = ask({"Assets/t/../t/a.png"});
    EXPECT_THAT(load({"Assets/t/a.png"}), ElementsAre(1));
    EXPECT_THAT(refused, IsEmpty());
    EXPECT_EQ(failed.size(), 1u);
}

TEST_F(GAssetsMgrTest, OverTheBudgetTheOldestReleaseGoesFirst) {
    takeIcons("abcde");
    // Adds a second reference to "d", which is why "d" is released twice below. The texture is
    // also held here to show that eviction disposes of it even while somebody keeps a pointer.
    const Ref<Texture> evicted = assets.getTexture("d");
    // The references run out in the order b, d, a, c. Taking "b" again removes it from that line,
    // so d is now the oldest release, then a, then c.
    assets.disposeTexture(std::vector<std::string>{"b", "d", "d", "a", "c"});
    assets.getTexture("b");
    EXPECT_EQ(iconsLeft(), "abcde");

    assets.textureBudget = 4 * ICON_BYTES;
    // The sixth icon brings the total to 2400 bytes against a budget of 1600, so two must go: d
    // and a. The released "c" may stay because the total fits again.
    takeIcons("f");
    EXPECT_EQ(iconsLeft(), "bcef");
    EXPECT_TRUE(evicted->disposed());

    assets.clearStackTexture();
    EXPECT_EQ(iconsLeft(), "bef");
    takeIcons("d");
    EXPECT_EQ(assets.textureBytes(), 4 * ICON_BYTES);
}

TEST_F(GAssetsMgrTest, ACheckStopsAfterFiveMilliseconds) {
    struct SlowClock : ManualClock {
        // Each reading moves the time on by 3 milliseconds, so two evictions use up the five that
        // a check may take. "c" and "d" stay, although the budget is 0. The clock is set after the
        // icons are loaded, so loading runs at normal speed.
        Millis now() const override { return time += 3; }
        mutable Millis time = 0;
    };
    takeIcons("abcd");
    assets.textureBudget = 0;
    loop.setClock(std::make_shared<SlowClock>());
    assets.disposeTexture(std::vector<std::string>{"a", "b", "c", "d"});
    EXPECT_EQ(iconsLeft(), "cd");
}

TEST_F(GAssetsMgrTest, WhatAnUnfinishedGroupAskedForIsNotEvicted) {
    takeIcons("a");
    putPicture("Assets/t/b.png", 10, 10);
    // "a" loses its last reference, and "b" is released before it was ever loaded. Without the
    // group below, nothing would protect either of them.
    assets.disposeTexture(std::vector<std::string>{"a", "Assets/t/b"});
    assets.textureBudget = 0;
    std::string atTheEnd;
    assets.load({"Assets/t/a.png", "Assets/t/b.png"}, {this, [&] { atTheEnd = iconsLeft(); }});
    // Clears while the group is still waiting for "b". The already loaded "a" must survive until
    // the callback has run; the second clearing then takes both.
    assets.clearStackTexture();
    pass(50);
    EXPECT_EQ(atTheEnd, "ab");
    assets.clearStackTexture();
    EXPECT_EQ(iconsLeft(), "");
}

TEST_F(GAssetsMgrTest, EveryGroupThatWaitsForAFailedFileHearsOfItOnce) {
    putPicture("Assets/t/a.png", 10, 10);
    putInStorage("Assets/t/damaged.png", "no picture");
    std::vector<std::string> heard;
    // The group name is captured by value because the callbacks run after this function has
    // returned.
    const auto ask = [&](const std::string& group, const std::vector<std::string>& paths) {
        assets.load(paths, {this, [&heard, group] { heard.push_back(group + " loaded"); }},
                    {this, [&heard, group] { heard.push_back(group + " failed"); }});
    };
    // Two of this group's files fail, yet it must hear of it once. The last group shares a.png
    // with a failed one and still loads.
    ask("both", {"Assets/t/missing.png", "Assets/t/damaged.png"});
    ask("damaged", {"Assets/t/damaged.png", "Assets/t/a.png"});
    ask("sound", {"Assets/t/a.png"});
    pass(1000);
    EXPECT_THAT(heard, testing::ElementsAre("both failed", "damaged failed", "sound loaded"));
}

TEST_F(GAssetsMgrTest, FramesHoldTheirAtlasOnce) {
    putAtlas("Assets/t/a.png", FRAME);
    load({"Assets/t/a.png", "Assets/t/a.xml"});
    EXPECT_TRUE(assets.getTextureFromAtlas("a", "star"));
    EXPECT_FALSE(assets.getTextureFromAtlas("a", "moon"));
    // The frame that was found added one reference to the atlas; the missing one added none.
    EXPECT_EQ(assets.referenceCount("a"), 1);

    // Releasing a frame by its own name leaves the atlas and the total alone.
    assets.getTexture("star");
    assets.disposeTexture("star");
    assets.clearStackTexture();
    EXPECT_EQ(assets.textureBytes(), 64 * 64 * 4);

    // The description's path names the same atlas as the picture's, because the ending is dropped.
    // This releases the single reference, and the next load has to start from the beginning, with
    // a report at 0.5.
    assets.disposeTexture("Assets/t/a.xml");
    assets.clearStackTexture();
    EXPECT_EQ(assets.textureBytes(), 0);
    EXPECT_THAT(load({"Assets/t/a.png", "Assets/t/a.xml"}), ElementsAre(0.5, 1));
}

TEST_F(GAssetsMgrTest, ATakenNameKeepsItsTextureAndAnUndisposedOneStaysLoaded) {
    const auto first = Texture::fromColor(2, 2, 0xFF000000);
    assets.addTexture("veil", first);
    // The name is taken, so this texture is refused and not counted: the total stays at 2 * 2 * 4
    // = 16 bytes.
    assets.addTexture("veil", Texture::fromColor(4, 4, 0xFF000000));
    EXPECT_EQ(assets.getTexture("veil"), first);
    EXPECT_EQ(assets.textureBytes(), 16);

    takeIcons("a");
    // With false the texture is taken out without being disposed of, and the group below still
    // finds it loaded and reports at once.
    assets.removeTexture("a", false);
    EXPECT_THAT(ask({"Assets/t/a.png"}), ElementsAre(1));
}

TEST_F(GAssetsMgrTest, TakesItsBudgetWhenTheSystemValuesAreRead) {
    EXPECT_EQ(assets.textureBudget, 150'000'000);
    // Reading the tables changes the budget of a manager that exists already. The next test covers
    // the opposite order.
    EntryMgr::getInstance();
    EXPECT_EQ(assets.textureBudget, 78'643'200);
}

// Runs without the engine fixture, so there is no graphics context and the queue must refuse to
// start.
TEST(GAssetsMgrStart, TakesABudgetThatWasReadEarlierAndWaitsForAContext) {
    EntryMgr::getInstance();
    EXPECT_EQ(GAssetsMgr::getInstance().textureBudget, 78'643'200);
    EXPECT_THROW(GAssetsMgr::getInstance().loadQueue(), std::logic_error);
}

TEST_F(GAssetsMgrTest, PicturesComeBackAfterALostContext) {
    useRealGpu();
    const std::string compressed = "Assets/t/c.atf";
    putPicture(compressed, 8, 8, 0xFF0000FF);
    putPicture("Assets/t/b.png", 300, 300, 0xFF00FF00);
    putAtlas("Assets/t/a.png", FRAME);
    load({"Assets/t/a.png", "Assets/t/a.xml", "Assets/t/b.png", compressed});
    stage.add<Image>(assets.getTexture("b"));
    stage.add<Image>(assets.getTexture("star"));
    stage.add<Image>(assets.getTexture("c"))->setX(20);
    const Picture before = screenshot();
    EXPECT_EQ(before.pixel(4, 4), 0xFFFF0000);
    // The mask drops the alpha and the lower four bits of each channel, since a compressed texture
    // doesn't return the exact colour.
    EXPECT_EQ(before.pixel(24, 4) & 0xF0F0F0, 0x0000F0u);

    // The loader doesn't hold the picture before the loss nor after the recovery, so the pixels
    // must come back without a copy staying there.
    EXPECT_FALSE(files.isExist("Assets/t/b.png"));
    loseContext();
    pass(50);
    EXPECT_TRUE(screenshot() == before);
    EXPECT_FALSE(files.isExist("Assets/t/b.png"));
}

TEST_F(GAssetsMgrTest, ImagesOfOneColourShareATextureUntilTheLastIsGone) {
    const auto small = ColorImageMgr::getColorImage(100, 2.8, ColorImageMgr::ALPHA_BLACK_88);
    auto large = ColorImageMgr::getColorImage(640, 960, ColorImageMgr::ALPHA_BLACK_88);
    // The height of 2.8 is cut to 2, not rounded to 3.
    EXPECT_EQ(small->bounds(), (Rect{0, 0, 100, 2}));
    EXPECT_EQ(small->texture(), large->texture());

    small->dispose();
    // A second dispose of the same image must not give up the other image's share, or the texture
    // would vanish while it is still in use.
    small->dispose();
    EXPECT_EQ(assets.textureBytes(), 16);
    // Dropping the last pointer releases the share too, without a call to dispose.
    large.reset();
    EXPECT_EQ(assets.textureBytes(), 0);
}

} // namespace

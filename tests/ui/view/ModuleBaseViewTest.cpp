/*
 * Checks how ModuleBaseView loads textures, atlases and layouts, and how it holds, gives back and
 * reloads them. Requests go into one queue that is served in order, so a test asks, calls settle()
 * and then looks at reference counts, pictures or the list of callbacks heard. Giving up a
 * reference does not remove a texture: it stays in GAssetsMgr until clearStackTexture() drops what
 * nobody holds. Many tests rest on this difference, since it decides whether a reload can finish
 * inside the call or has to read files again.
 */
#include "ui/view/ModuleBaseView.h"

#include "core/assets/GAssetsMgr.h"
#include "core/files/FileLoader.h"
#include "core/tables/EntryMgr.h"
#include "support/UiTest.h"
#include "support/WatchedDisk.h"
#include "support/scratch.h"
#include "support/storedAssets.h"
#include "ui/modal/Loading.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const std::string sword = "Assets/icons/sword.png", portrait = "Assets/icons/face.png";

using View = ModuleBaseView;

class ModuleViews : public UiTest {
protected:
    // Three atlases with one picture each, and two single pictures whose sizes the placement test
    // computes with.
    ModuleViews() {
        for (const std::string name : {"outer", "inner", "deep"})
            putAtlas("Assets/Ui/" + name + ".png",
                     R"(<frame name=")" + name + R"(_pic" x="0" y="0" width="8" height="8"/>)");
        putPicture(sword, 200, 50);
        putPicture(portrait, 16, 16);
    }

    // With an atlas of that name, and a holder of the same name that shows its picture.
    Ref<View> viewOf(const std::string& name, Sprite* parent = nullptr) {
        const auto view = parent ? parent->add<View>() : make<View>();
        view->loadTextureAltas({name + ".png", name + ".xml"});
        // The atlas has to be there before the holder looks for its picture.
        settle();
        const auto holder = view->add<BitmapEx>();
        holder->name = name;
        holder->autoSearchTexture(name + "_pic", name);
        return view;
    }

    static bool showsPicture(const ModuleBaseView& view, const std::string& name) {
        const Ref<Texture> texture = view.bitmap(name)->texture();
        // A disposed texture may still be attached to the bitmap, so having one is not enough.
        return texture && !texture->disposed();
    }

    // Until the queue has served all that it has been asked for.
    void settle() {
        // Shared with the callback, which may outlive this call if the wait fails. The empty
        // request needs no file but still takes its turn, so its callback shows that everything
        // queued before it has been served.
        const auto done = std::make_shared<bool>();
        const auto last = make<View>();
        last->loadOnceTextures(std::vector<std::string>(), {this, [done] { *done = true; }});
        ASSERT_TRUE(passUntil([&] { return *done; }));
    }

    Handler<> note(const std::string& what) {
        return {this, [this, what] { heard.push_back(what); }};
    }

    void listenTo(ModuleBaseView& view) {
        for (const char* type : {"TEXTUREALTAS_RELOADED", "texture_refill", "ALL_TEXTUREALTAS_RELOADED"})
            view.addEventListener(type, {this, [this](Event& event) { heard.push_back(event.type); }});
    }

    static void putClass(const std::string& name) {
        putLayout(name + ".ui", "<layout name='" + name + "'><component type='Sprite' name='top'/></layout>");
    }

    GAssetsMgr& assets = GAssetsMgr::getInstance();
    std::vector<std::string> heard;
};

} // namespace

TEST_F(ModuleViews, ReloadsInsideTheCallWhileAllIsStillThere) {
    const auto view = viewOf("outer");
    view->loadTextures(sword);
    settle();
    listenTo(*view);
    // Nothing has been released, so there is nothing to reload and nothing to announce.
    EXPECT_FALSE(view->reloadTextures());
    EXPECT_THAT(heard, IsEmpty());

    view->releaseTextures();
    EXPECT_TRUE(view->needReLoad());
    // The references were given up but the textures are still in memory. False means that no file
    // has to be awaited; the three events have already been sent when the call returns.
    EXPECT_FALSE(view->reloadTextures());
    EXPECT_THAT(heard, ElementsAre("TEXTUREALTAS_RELOADED", "texture_refill", "ALL_TEXTUREALTAS_RELOADED"));
    EXPECT_EQ(assets.referenceCount("outer"), 2); // the view's and its holder's
    EXPECT_EQ(assets.referenceCount(sword), 1);
}

TEST_F(ModuleViews, ShowsEveryPictureAgainAtEveryDepthBeforeItSaysSo) {
    const auto outer = viewOf("outer");
    const auto inner = viewOf("inner", outer.get());
    const auto deep = viewOf("deep", inner.get());
    outer->loadTextures(sword);
    settle();
    const auto borrower = deep->add<BitmapEx>();
    borrower->name = "borrower";
    // Shows a texture that another view loaded, two levels above, so it can recover only after the
    // outer view's part is done.
    borrower->autoSearchTexture(sword);

    // The second time only the views inside have something to load.
    for (const bool outerKeepsItsAtlas : {false, true}) {
        outer->canAltasBeRelease = !outerKeepsItsAtlas;
        outer->releaseTextures();
        // Drops what nobody holds any more, so that the reload really has to read the files.
        assets.clearStackTexture();
        for (const char* name : {"inner", "deep", "borrower"})
            ASSERT_FALSE(showsPicture(*outer, name)) << name;
        ASSERT_EQ(showsPicture(*outer, "outer"), outerKeepsItsAtlas);

        int announced = 0;
        // The check runs inside the event: by then every picture at every depth must be back, not
        // merely on its way.
        const EventHandler onReloaded{this, [&] {
                                          ++announced;
                                          for (const char* name : {"outer", "inner", "deep", "borrower"})
                                              EXPECT_TRUE(showsPicture(*outer, name)) << name;
                                      }};
        outer->addEventListener(ModuleBaseView::ALL_TEXTUREALTAS_RELOADED, onReloaded);
        // True means that files have to be read, so the announcement may not come within the call.
        EXPECT_TRUE(outer->reloadTextures());
        EXPECT_EQ(announced, 0);
        settle();
        EXPECT_EQ(announced, 1);
        // The handler refers to a variable of this round and must be gone before the next one
        // begins.
        outer->removeEventListener(ModuleBaseView::ALL_TEXTUREALTAS_RELOADED, onReloaded);
    }
}

TEST_F(ModuleViews, AReloadEndsEvenIfAFileFailsAndTheNextOneTriesAgain) {
    const auto view = viewOf("outer");
    view->releaseTextures();
    assets.clearStackTexture();
    WatchedDisk& disk = WatchedDisk::install();
    // The atlas is already out of memory, so the reload has to read this file and fails.
    disk.unreadable = {"outer.png"};
    listenTo(*view);

    EXPECT_TRUE(view->reloadTextures());
    settle();
    // The events come in spite of the failure, since a listener would otherwise wait forever. They
    // say that the reload is over, not that it succeeded.
    EXPECT_THAT(heard, ElementsAre("TEXTUREALTAS_RELOADED", "texture_refill", "ALL_TEXTUREALTAS_RELOADED"));
    settle();

    disk.unreadable.clear();
    EXPECT_TRUE(view->reloadTextures());
    settle();
    EXPECT_TRUE(showsPicture(*view, "outer"));
}

TEST_F(ModuleViews, GivesBackExactlyWhatItTook) {
    // Holds the same atlas as a view inside outer, to show that outer gives back its own
    // references and not those of others.
    const auto elsewhere = viewOf("inner");
    auto outer = viewOf("outer");
    viewOf("inner", outer.get());
    viewOf("deep", outer.get())->canAltasBeRelease = false;
    outer->loadOnceTextures(sword);
    settle();

    outer->releaseTextures();
    // The second release must find nothing left to give back, or the counts would fall below what
    // others hold.
    outer->releaseTextures();
    EXPECT_EQ(assets.referenceCount("outer"), 0);
    EXPECT_EQ(assets.referenceCount(sword), 0);
    // This view may not release its atlas, so its own reference stays while that of its bitmap is
    // gone. It ends with the view itself.
    EXPECT_EQ(assets.referenceCount("deep"), 1);

    // Refilling a bitmap of a released view must leave no reference that nobody would give back.
    outer->bitmap("outer")->refill(); // in a closed view
    outer->dispose();
    EXPECT_EQ(assets.referenceCount("outer"), 0);

    outer.reset();
    EXPECT_EQ(assets.referenceCount("deep"), 0);
    // The view elsewhere and its bitmap, as before.
    EXPECT_EQ(assets.referenceCount("inner"), 2);
    assets.clearStackTexture();
    EXPECT_TRUE(showsPicture(*elsewhere, "inner"));
    EXPECT_FALSE(assets.hasTexture(sword));
}

TEST_F(ModuleViews, HoldsWhatComesAfterItsReleaseOnlyOnTheStageButForAtlasesThatItKeeps) {
    // The counts are compared with the flag itself: 1 if the view keeps its atlases, otherwise 0.
    for (const bool keepsAtlases : {false, true}) {
        const auto view = make<View>();
        view->canAltasBeRelease = !keepsAtlases;
        // The release comes before the requests, so both files arrive at a view that is closed and
        // off the stage.
        view->releaseTextures();
        view->loadTextureAltas({"outer.png", "outer.xml"});
        view->loadTextures(sword);
        settle();
        EXPECT_EQ(assets.referenceCount("outer"), keepsAtlases);
        EXPECT_EQ(assets.referenceCount(sword), 0);
        // Entering the stage makes the view take up what it loaded; an atlas it already holds must
        // not be counted twice.
        stage.addChild(view);
        EXPECT_EQ(assets.referenceCount("outer"), 1);
        EXPECT_EQ(assets.referenceCount(sword), 1);
        // Gives the references back, so the second round starts from zero.
        view->removeFromParent(true);
    }
}

TEST_F(ModuleViews, NeverLetsGoOfTheUiAtlas) {
    auto view = make<View>();
    view->add<BitmapEx>()->autoSearchTexture("CanvasSkin79", "ui");
    ASSERT_EQ(assets.referenceCount("ui"), 2);
    view->dispose();
    view.reset();
    // Even with the view and its bitmap gone, clearing must leave this atlas alone.
    assets.clearStackTexture();
    EXPECT_TRUE(assets.hasTextureAltas("ui"));
}

TEST_F(ModuleViews, WhatArrivesForAViewThatHasEndedCanBeFreed) {
    // The view ends with this statement while its request is still queued. The file may arrive,
    // but the callback stays silent and no reference may keep the texture.
    make<View>()->loadTextures(sword, note("loaded"));
    settle();
    assets.clearStackTexture();
    EXPECT_THAT(heard, IsEmpty());
    EXPECT_FALSE(assets.hasTexture(sword));
}

TEST_F(ModuleViews, FillsAndPlacesAControl) {
    const auto view = make<View>();
    const auto named = view->add<BitmapEx>(), given = view->add<BitmapEx>();
    named->name = "picture";
    named->textureName = "earlier";
    named->setAutoSize(true);
    given->setAutoSize(true);

    view->loadSingleAndFill("picture", sword, {.HAlign = 640, .VOver = 100}, note("named"));
    view->loadSingleAndFill(given, portrait, {.VAlign = 51});
    // The bitmap is a temporary that is freed before its picture comes, so the callback must not
    // run.
    view->loadSingleAndFill(make<BitmapEx>(), portrait, note("gone"));
    settle();
    // HAlign centres in the given width: (640 - 200) / 2 = 220. VOver puts the lower edge at 100,
    // so y is 100 - 50 = 50.
    EXPECT_EQ(named->bounds(), (Rect{220, 50, 200, 50}));
    EXPECT_EQ(named->textureName, "");
    // (51 - 16) / 2 = 17.5 is cut to 17.
    EXPECT_EQ(given->bounds(), (Rect{0, 17, 16, 16}));
    EXPECT_THAT(heard, ElementsAre("named"));
}

TEST_F(ModuleViews, ALoadWithoutACallbackUsesTheLastOneOfItsKind) {
    const auto view = make<View>();
    view->loadTextures(sword, note("texture"));
    view->loadOnceTextures(sword, note("once"));
    view->loadTextureAltas({"outer.png", "outer.xml"});
    view->loadOnceTextures(portrait);
    view->loadTextures(portrait);
    settle();
    // The last request reuses the callback of the first one. The callback of loadOnceTextures is
    // not used again, and the atlas request has no earlier one to fall back on, so these two stay
    // silent.
    EXPECT_THAT(heard, ElementsAre("texture", "once", "texture"));
}

TEST_F(ModuleViews, ServesOneRequestAtATimeWhateverFails) {
    putClass("cell");
    const auto view = make<View>();
    view->loadTextureAltas({"outer.png", "outer.xml"}, note("atlas"));
    ModuleBaseView::loadClass("cell.ui", note("class"));
    view->loadOnceTextures("Assets/icons/missing.png", note("missing"));
    // An exception from a callback must not stop the queue. It is collected as an uncaught error,
    // and the next request is served.
    view->loadOnceTextures(sword, {this, [] { throw std::runtime_error("careless"); }});
    view->loadOnceTextures(portrait, note("last"));
    // Errors about files that the queue didn't ask for. Taking one as its own would end the
    // current request early and lose its callback.
    for (const char* foreign : {"Assets/other.png", "Assets/Ui/outer.ui"})
        FileLoader::getInstance().dispatchEventWith(FileLoader::LOAD_ERROR, foreign);
    settle();
    EXPECT_THAT(heard, ElementsAre("atlas", "class", "last"));
    EXPECT_THAT(takeUncaughtErrors(), testing::SizeIs(1));
}

TEST_F(ModuleViews, ClassCallbacksWaitForAllLayoutsAndSkipOnlyThoseThatFailed) {
    putClass("a");
    putClass("b");
    putInStorage("Assets/Ui/broken.ui", "no layout");
    // Records "early" if it runs before the layout "b", which is asked for later, is available.
    const Handler<> first{this, [this] { heard.push_back(ModuleBaseView::getClassSprite("b") ? "first" : "early"); }};
    ModuleBaseView::loadClass("a.ui", first);
    ModuleBaseView::loadClass({"a.ui", "missing.ui"}, note("missing"));
    ModuleBaseView::loadClass("broken.ui", note("broken"));
    ModuleBaseView::loadClass("b.ui", note("second"));
    ModuleBaseView::loadClass("common/commonheadicon.ui", first);
    ASSERT_TRUE(passUntil([this] { return !heard.empty(); }));
    // The callbacks run together once all layouts are done. The handler that was given twice runs
    // once, and those with a missing or broken file are dropped.
    EXPECT_THAT(heard, ElementsAre("first", "second"));
    // Each call builds a new sprite, so callers don't share one.
    EXPECT_NE(ModuleBaseView::getClassSprite("a"), ModuleBaseView::getClassSprite("a"));
    EXPECT_TRUE(ModuleBaseView::getClassSprite("commonheadicon")->findByName("_N_icon_sztx5"));
    EXPECT_FALSE(ModuleBaseView::getClassSprite("broken"));

    // Both layouts are in memory, so the callback has run before the call returns.
    ModuleBaseView::loadClass({"a.ui", "b.ui"}, note("at once"));
    EXPECT_EQ(heard.back(), "at once");
}

TEST_F(ModuleViews, ShowsTheBusyIndicatorForAtlasesWhenASystemValueSaysSo) {
    // Has to be in storage before the table is first used on the next line.
    putInStorage("Assets/Config/LoadJIT/sys.xml", R"(<root><item id="77" value="1"/></root>)");
    EntryMgr::getInstance();
    Loading::Init();
    loadAssets({"Assets/MainUI/loading.atf", "Assets/MainUI/loading.xml"});
    const auto view = make<View>();
    view->loadTextures(sword);
    // The setting concerns atlases; a single picture loads without the indicator.
    EXPECT_FALSE(Loading::isPlaying());
    settle();
    view->loadTextureAltas({"outer.png", "outer.xml"});
    EXPECT_TRUE(Loading::isPlaying());
    settle();
    EXPECT_FALSE(Loading::isPlaying());
}

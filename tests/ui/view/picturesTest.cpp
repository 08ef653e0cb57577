/*
 * Drives picture loading from request to release: a holder asks for an icon or an atlas frame, the
 * shared asset manager reads it, and the test looks at what the holder shows and at what the
 * manager still counts as held. The fixture puts icons, an atlas and a layout in place before each
 * test. Holders are tried alone, in views, and in windows that are covered, closed and opened
 * again. Textures nobody holds stay in memory until clearStackTexture() runs, so checks for freed
 * pictures have to run it first.
 */
#include "core/assets/GAssetsMgr.h"
#include "engine/display/Image.h"
#include "support/UiTest.h"
#include "support/storedAssets.h"
#include "ui/lists/ItemCell.h"
#include "ui/lists/SimpleList.h"
#include "ui/windows/PopContainer.h"

namespace {

// One picture comes from the atlas and one stays free for the tests to fill. The atlas frame is 8
// by 8 and "framed" sizes itself, so a width of 8 proves that the frame has arrived.
constexpr std::string_view cardLayout = "<layout name='card' textureAtlsName='ranch'><component type='Sprite'>"
                                        "<component type='BitmapEx' name='framed' texture='barn' autoSize='true'/>"
                                        "<component type='BitmapEx' name='loose' texture='texture'/>"
                                        "</component></layout>";

std::string icon(int number) {
    return "Assets/icons/" + std::to_string(number) + ".png";
}

// A holder may still point at a texture that has been freed, so having one is not enough: it must
// also be undisposed.
bool showsPicture(const BitmapEx& holder) {
    return holder.texture() && !holder.texture()->disposed();
}

struct Card : ItemCell<int> {
    Card() : ItemCell("card.ui") {}
    void showItem(const int& number) override { bitmap("loose")->load(icon(number)); }
};

struct Window : PopContainer {
    explicit Window(int style) : PopContainer(style) {}
    using PopContainer::setUiRPath;
};

class Pictures : public UiTest {
protected:
    static constexpr int fadeFrames = 15;

    Pictures() {
        // Icon n is 10 * n wide, so a holder's width tells which icon it shows: 30 means icon 3.
        // All are 10 high.
        for (int number = 1; number <= 9; ++number)
            putPicture(icon(number), 10 * number, 10);
        putAtlas("Assets/Ui/ranch/ranch.png", "<frame name='barn' x='0' y='0' width='8' height='8'/>");
        putLayout("card.ui", cardLayout);
        // Without this the width would not follow the picture, and the tests that compare widths
        // would say nothing.
        holder->setAutoSize(true);
    }

    // Returns after the fade-in frames, so callers start with a window that is fully open. Windows
    // that are open together in one test get different keys.
    Ref<Window> opened(int key) {
        const auto window = make<Window>(1);
        window->setKey(key);
        window->setIsPop(true);
        frames(fadeFrames);
        return window;
    }

    // Those that somebody holds: the others are freed.
    std::size_t iconsHeld() {
        // This changes the cache and does not merely count: checks that follow a call also see
        // unheld textures gone.
        assets.clearStackTexture();
        return assets.getTextureNames("Assets/icons/").size();
    }

    GAssetsMgr& assets = GAssetsMgr::getInstance();
    const Ref<BitmapEx> holder = stage.add<BitmapEx>();
};

} // namespace

// Every case starts a slow request, replaces it at once in another way, and waits long enough for
// the slow one to have arrived. The width then shows whose picture won, with 0 for an empty
// holder.
TEST_F(Pictures, TheLastRequestWins) {
    // Icon 2 is put in memory beforehand, so its request can be met while the earlier one is still
    // being read.
    loadAssets({icon(2)});
    const Ref<Texture> byHand = Texture::blank(7, 7);
    const std::pair<std::function<void()>, double> cases[] = {
        {[&] { holder->load(icon(2)); }, 20}, // is there before the earlier one comes
        {[&] { holder->clear(); }, 0},
        {[&] { holder->load(""); }, 0},
        {[&] { holder->setTexture(byHand); }, 7},
        {[&] { holder->autoSearchTexture("barn", "ranch"); }, 8},
        {[&] { holder->load("Assets/icons/missing.png"); }, 0},
    };
    // Each case needs an icon not read before, so late runs from 3 to 8. It is raised inside the
    // loop before the check, so a failure in the first case prints 4.
    for (int late = 3; const auto& [ask, width] : cases) {
        holder->load(icon(late++), {this, [] { ADD_FAILURE() << "a replaced request was answered"; }});
        ask();
        pass(500);
        EXPECT_EQ(holder->width(), width) << late;
    }
}

TEST_F(Pictures, AHolderHoldsOnlyItsPresentPictureAndThatOnce) {
    int filled = 0;
    // The repeated 3 checks two things: a request for the picture already shown is still answered,
    // giving five answers, and it adds no second reference.
    for (const int number : {1, 2, 3, 3, 3}) {
        holder->load(icon(number), {this, [&] { ++filled; }});
        ASSERT_TRUE(passUntil([&] { return holder->width() == 10 * number; }));
    }
    EXPECT_EQ(filled, 5);
    EXPECT_EQ(iconsHeld(), 1u);
    EXPECT_EQ(assets.referenceCount(icon(3)), 1);
    holder->clear();
    EXPECT_EQ(iconsHeld(), 0u);
}

// The three requests follow each other with no frame between. Only icon 2 is checked, because the
// first may already be on its way when it is replaced.
TEST_F(Pictures, WhatWasReplacedBeforeItsTurnIsNeverRead) {
    for (const int number : {1, 2, 3})
        holder->load(icon(number));
    ASSERT_TRUE(passUntil([&] { return showsPicture(*holder); }));
    EXPECT_FALSE(assets.hasTexture(icon(2)));
}

TEST_F(Pictures, WhatIsInSightIsLoadedFirstAndWhatHasClosedNeverUntilItReturns) {
    const auto view = stage.add<ModuleBaseView>();
    const auto pages = view->add<Sprite>();
    // The clip decides what is in sight: x = 700 lies beyond its width of 640 and y = 500 below
    // its height of 400.
    pages->setClipRect(Rect{0, 0, 640, 400});
    std::vector<Ref<BitmapEx>> holders;
    // Place and visibility are set before load(), so they already hold when the request is made.
    const auto show = [&](int number, Point place, bool visible = true) {
        holders.push_back(pages->add<BitmapEx>());
        holders.back()->setPosition(place.x, place.y);
        holders.back()->setVisible(visible);
        holders.back()->load(icon(number));
    };
    const auto loaded = [&](int number) { return assets.hasTexture(icon(number)); };
    show(1, {10, 10});
    show(2, {700, 10}); // on the next page
    show(3, {10, 500}); // scrolled away
    show(4, {10, 10}, false);
    show(5, {10, 10});
    // Icon 5 is asked for last but is in sight, so it must overtake 2, 3 and 4.
    ASSERT_TRUE(passUntil([&] { return loaded(5); }));
    for (const int late : {2, 3, 4})
        EXPECT_FALSE(loaded(late)) << late;

    view->releaseTextures();
    view->removeFromParent();
    pass(500);
    // Only the hidden icon is checked here. Once the view is back on the stage all five must
    // arrive, so being out of sight delays a picture and does not cancel it.
    EXPECT_FALSE(loaded(4));
    stage.addChild(view);
    EXPECT_TRUE(
        passUntil([&] { return std::ranges::all_of(holders, [](const auto& each) { return showsPicture(*each); }); }));
}

// Icon 4 is 40 by 10, so in 80 by 80 it doubles to 80 by 20 and is centred at y = (80 - 20) / 2 =
// 30. The square icon 1 in 90 by 100 is close enough in shape to fill the holder, at the price of
// a cut to 9 by 10. In 100 by 70 the shapes differ too much: it stays whole at 70 by 70, centred
// at x = 15.
TEST_F(Pictures, AFittedPictureKeepsItsProportionsAndFillsAHolderOfNearlyItsShape) {
    const struct {
        Point size;
        int number;
        Rect bounds;
        Point shown; // of the picture, which is 10 high
    } cases[] = {
        {{80, 80}, 4, {0, 30, 80, 20}, {40, 10}},  {{80, 80}, 1, {0, 0, 80, 80}, {10, 10}},
        {{90, 100}, 1, {0, 0, 90, 100}, {9, 10}},  {{100, 90}, 1, {0, 0, 100, 90}, {10, 9}},
        {{100, 70}, 1, {15, 0, 70, 70}, {10, 10}},
    };
    for (const auto& [size, number, bounds, shown] : cases) {
        holder->setSize(size.x, size.y);
        holder->loadFitted(icon(number));
        ASSERT_TRUE(passUntil([&] { return showsPicture(*holder); }));
        EXPECT_EQ(holder->bounds(), bounds);
        // The cut shows only in the size of the drawn texture; the holder's bounds cannot tell a
        // cropped picture from a stretched one.
        const Ref<Texture> drawn = std::dynamic_pointer_cast<Image>(holder->getChildAt(0))->texture();
        EXPECT_EQ((Point{drawn->width(), drawn->height()}), shown);
    }
}

TEST_F(Pictures, ComeBackAfterACoveringWindowAtAnyDepth) {
    const auto covered = opened(1);
    // A view inside a view, with plain sprites between, checks that release and return reach
    // pictures far below the window itself.
    const auto card = covered->add<ModuleBaseView>()->add<Sprite>()->add<ModuleBaseView>()->add<Card>();
    card->setData(1);
    ASSERT_TRUE(passUntil([&] { return card->skin() && showsPicture(*card->bitmap("loose")); }));

    const auto cover = opened(2);
    // Keep this before the atlas check: iconsHeld() clears unheld textures, and until then the
    // atlas could still be in memory.
    EXPECT_EQ(iconsHeld(), 0u);
    EXPECT_FALSE(assets.hasTextureAltas("ranch"));
    cover->setIsPop(false);
    EXPECT_TRUE(
        passUntil([&] { return showsPicture(*card->bitmap("loose")) && showsPicture(*card->bitmap("framed")); }));
}

TEST_F(Pictures, AWindowHoldsItsLayoutsAtlasAndHasItWhileItFadesIn) {
    opened(1)->loadTextureAltas({"ranch/ranch.png", "ranch/ranch.xml"});
    ASSERT_TRUE(passUntil([&] { return assets.hasTextureAltas("ranch"); }));
    // The first window fetched the atlas but is now covered. If the frame survives the clearing
    // below, the borrower holds the atlas through its own layout.
    const auto borrower = opened(2);
    borrower->setUiRPath("card.ui");
    ASSERT_TRUE(passUntil([&] { return borrower->skin() != nullptr; }));
    assets.clearStackTexture();
    EXPECT_TRUE(showsPicture(*borrower->bitmap("framed")));

    PopManager::getInstance().popBackAll({});
    assets.clearStackTexture();
    ASSERT_FALSE(showsPicture(*borrower->bitmap("framed")));
    borrower->setIsPop(true);
    ASSERT_TRUE(passUntil([&] { return showsPicture(*borrower->bitmap("framed")); }));
    // The picture must be back in the first half of the fade, so the window is not seen without
    // it.
    EXPECT_LT(borrower->alpha(), 0.5);
}

TEST_F(Pictures, ALayoutThatComesBetweenTheTwoFilesOfItsAtlasWaitsForTheSecond) {
    // Four icons queued between the image and its description open a gap in which only the image
    // is there. The wait below ends inside that gap, and the card asks for its layout then.
    assets.load({"Assets/Ui/ranch/ranch.png", icon(1), icon(2), icon(3), icon(4), "Assets/Ui/ranch/ranch.xml"}, {}, {});
    ASSERT_TRUE(passUntil([&] { return assets.hasTexture("ranch"); }));
    const auto card = stage.add<Card>();
    ASSERT_TRUE(passUntil([&] { return card->skin() != nullptr; }));
    // No further waiting here: as soon as the skin exists its atlas frame must be usable.
    EXPECT_TRUE(showsPicture(*card->bitmap("framed")));
}

TEST_F(Pictures, AClassLayoutComesWithItsAtlas) {
    // A negative width means that the callback has not run. A layout arriving without its picture
    // would give 0, which ends the wait but fails the comparison with 8.
    double width = -1;
    const auto measure = [&] { width = ModuleBaseView::getClassSprite("card")->findByName("framed")->width(); };
    ModuleBaseView::loadClass("card.ui", {this, measure});
    ASSERT_TRUE(passUntil([&] { return width >= 0; }));
    EXPECT_EQ(width, 8);
}

TEST_F(Pictures, CellsThatAreBuiltAfterTheirWindowHasClosedHoldNothing) {
    const auto window = opened(1);
    const auto list = window->add<SimpleList<int, Card>>();
    list->data().update({1, 2, 3, 4, 5, 6, 7, 8, 9});
    frames(4);
    // Cells are built over several frames. Some must still be due when the window closes, or the
    // test would prove nothing.
    ASSERT_LT(list->cellCount(), 9);
    PopManager::getInstance().popBackAll({});
    frames(30);
    ASSERT_EQ(list->cellCount(), 9);
    // All nine cells exist by now, yet neither those built before the closing nor those built
    // after it may keep the atlas or an icon.
    EXPECT_EQ(assets.referenceCount("ranch"), 0);
    EXPECT_EQ(iconsHeld(), 0u);

    window->setIsPop(true);
    EXPECT_TRUE(passUntil([&] { return showsPicture(*list->getCellAt(8)->bitmap("loose")); }));
}

// Releasing a view that is still in sight must not blank it. Its pictures go when it leaves the
// stage, with no second call to releaseTextures().
TEST_F(Pictures, AViewThatIsReleasedInSightKeepsItsPicturesUntilItLeaves) {
    const auto view = stage.add<ModuleBaseView>();
    view->addChild(holder);
    holder->load(icon(1));
    ASSERT_TRUE(passUntil([&] { return showsPicture(*holder); }));
    view->releaseTextures();
    EXPECT_EQ(iconsHeld(), 1u);
    view->removeFromParent();
    EXPECT_EQ(iconsHeld(), 0u);
}

// Runs through four cases: with or without another window open, and closed through the manager or
// by the window itself. The layout arrives after the closing and still builds a skin, which must
// hold no atlas until the window opens again.
TEST_F(Pictures, AWindowWhoseLayoutComesAfterItsClosingHoldsNoAtlas) {
    PopManager& manager = PopManager::getInstance();
    const auto other = make<Window>(1);
    other->setKey(1);
    for (int key = 2; const bool waitsForAnother : {false, true})
        for (const bool isTakenOff : {false, true}) {
            // A fresh name per case, late2.ui to late5.ui, keeps the layout from being in memory
            // already, which would let the skin come before the closing.
            const std::string layout = "late" + std::to_string(key) + ".ui";
            putLayout(layout, cardLayout);
            const auto window = make<Window>(1);
            window->setKey(key++);
            other->setIsPop(waitsForAnother);
            window->setUiRPath(layout);
            window->setIsPop(true);
            if (isTakenOff)
                manager.popBackAll();
            else
                window->setIsPop(false);
            ASSERT_FALSE(window->skin());
            pass(1500);
            ASSERT_TRUE(window->skin());
            EXPECT_EQ(assets.referenceCount("ranch"), 0) << waitsForAnother << isTakenOff;

            assets.clearStackTexture();
            manager.popBackAll();
            window->setIsPop(true);
            EXPECT_TRUE(passUntil([&] { return showsPicture(*window->bitmap("framed")); }));
            // Closes everything so that the next case starts with no window open.
            manager.popBackAll();
        }
}

/*
 * Checks the widgets that draw pictures: nine-slice images, styled canvases and panels, picture
 * holders and the pulsing highlight. Some tests set a size, texture or style and then read bounds,
 * children or batched quads, which show how a picture was cut, stretched or squeezed. Others
 * broadcast a refill or let time pass and count the references held on an asset.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/display/LayerMgr.h"
#include "core/notify/notifications.h"
#include "engine/display/QuadBatch.h"
#include "support/UiTest.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Bitmap9ExEffect.h"
#include "ui/widgets/FilterUtils.h"
#include "ui/widgets/Panel.h"
#include "ui/widgets/Scale9Image.h"
#include "ui/widgets/textureSearch.h"

namespace {

class Images : public UiTest {
protected:
    std::vector<Rect> piecesOf(const Scale9Image& image) {
        frames();
        std::vector<Rect> places;
        for (const QuadBatch::Entry& quad : dynamic_cast<QuadBatch&>(*image.getChildAt(0)).quads())
            places.push_back(quad.place);
        return places;
    }

    static double widthOfSkin(std::string_view name) {
        return TextureManager::getInstance().requireUiTexture(name)->frame().width;
    }

    GAssetsMgr& assets = GAssetsMgr::getInstance();
    const Ref<Texture> square = Texture::blank(40, 40);
};

TEST_F(Images, NineSlicesKeepTheirCorners) {
    // The cut leaves bands of 10 left, 5 above, 40 - 10 - 18 = 12 right and 40 - 5 - 20 = 15
    // below. These keep their size, so at 100 x 50 the middle is 100 - 22 = 78 wide and 50 - 20 =
    // 30 high.
    const auto image = stage.add<Scale9Image>(Scale9Textures(square, {10, 5, 18, 20}));
    image->setSize(100, 50);
    EXPECT_EQ(piecesOf(*image), (std::vector<Rect>{{0, 0, 10, 5},
                                                   {10, 0, 78, 5},
                                                   {88, 0, 12, 5},
                                                   {0, 5, 10, 30},
                                                   {10, 5, 78, 30},
                                                   {88, 5, 12, 30},
                                                   {0, 35, 10, 15},
                                                   {10, 35, 78, 15},
                                                   {88, 35, 12, 15}}));
    EXPECT_EQ(stage.hitTest({99, 49}), image.get());

    image->setHeight(18); // lower than its two bands: no middle row
    EXPECT_EQ(piecesOf(*image).size(), 6);

    image->setTextures({square, {0, 0, 40, 40}});
    EXPECT_EQ(piecesOf(*image), (std::vector<Rect>{{0, 0, 100, 18}}));
}

TEST_F(Images, NineSlicesAreSqueezedBelowTheirPicturesWidth) {
    const auto image = make<Scale9Image>(Scale9Textures(square, {10, 10, 20, 20}));
    image->setScaleY(2);
    // Below the picture's 40 the image is squeezed by its scale: width() keeps reading 40 while
    // the bounds shrink to 20.
    image->setWidth(20);
    EXPECT_EQ(image->width(), 40);
    EXPECT_EQ(image->bounds(), (Rect{0, 0, 20, 80}));

    // Setting an equal value must still clear both scales; skipping it as unchanged would leave
    // the image at 20 x 80.
    image->setWidth(40); // the width that it already reads
    EXPECT_EQ(image->bounds(), (Rect{0, 0, 40, 40}));
}

TEST_F(Images, ACanvasKeepsItsSizeUnlessItsKindOfBackgroundChanges) {
    CssManager::addCss("plain", {.name = "plain", .skin = "CanvasSkin79"});
    CssManager::addCss("cut", {.name = "cut", .skin = "CanvasSkin79", .rect = {9, 9, 2, 2}});
    CssManager::addCss("cutToo", {.name = "cutToo", .skin = "CanvasSkin", .rect = {2, 2, 2, 2}});
    const auto canvas = make<Canvas>();
    const auto content = canvas->add<Sprite>();
    const std::pair<const char*, double> steps[] = {
        {"plain", 300}, {"cut", widthOfSkin("CanvasSkin79")}, {"cutToo", 300}, {"Nothing", widthOfSkin("CanvasSkin")}};
    // The width is set anew before each step. From plain to cut, and from cut to the plain
    // fallback for an unknown style, it becomes the skin's own; between two cut styles the 300
    // stays. The content must remain at 1, above the background.
    for (const auto& [style, width] : steps) {
        canvas->setWidth(300);
        canvas->setStyle(style);
        EXPECT_DOUBLE_EQ(canvas->width(), width) << style;
        EXPECT_EQ(canvas->getChildIndex(content.get()), 1) << style;
    }
    EXPECT_EQ(canvas->styleName(), "CanvasNo");
    EXPECT_EQ(canvas->scaleX(), 1);
}

TEST_F(Images, APanelSaysCloseAndMayBeFreedForIt) {
    auto panel = stage.add<Panel>();
    panel->setStyle("Nothing");
    EXPECT_EQ(panel->styleName(), "PanelNo");
    panel->setWidth(400);
    panel->setHasCloseBtn(false);
    EXPECT_EQ(panel->numChildren(), 1);
    panel->setHasCloseBtn(true);
    // The repeat must not add a second button: the two children are the background and one button.
    // At width 400 its x is 400 - 20 = 380.
    panel->setHasCloseBtn(true);
    ASSERT_EQ(panel->numChildren(), 2);
    EXPECT_DOUBLE_EQ(panel->getChildAt(1)->x(), 380);

    const WeakRef<Panel> watched = panel;
    // Gives up the test's own reference inside the event, so the panel has to survive its own
    // dispatch with no help from outside and be freed soon afterwards.
    panel->addEventListener(Panel::CLOSE, {this, [&] { std::exchange(panel, nullptr)->dispose(); }});
    tap(Point{385, 30});
    frames();
    EXPECT_TRUE(watched.expired());
}

TEST_F(Images, AHolderHasTheSizeItWasGivenOrItsPictures) {
    const auto slices = make<Bitmap9Ex>();
    slices->scale9Rect = {2, 2, 2, 2};
    for (const Ref<BitmapEx>& holder : {make<BitmapEx>(), Ref<BitmapEx>(slices)}) {
        holder->setTexture(square);
        EXPECT_TRUE(holder->bounds().empty());
        holder->setSize(80, 60);
        holder->setTexture(Texture::blank(10, 10));
        EXPECT_EQ(holder->bounds(), (Rect{0, 0, 80, 60}));

        holder->setSize(0, 0);
        holder->enableAutoSize();
        // Switching auto-size off again does not bring the earlier empty bounds back: the next
        // picture still gives the holder its own 40 x 40.
        holder->enableAutoSize(false);
        holder->setTexture(square);
        EXPECT_EQ(holder->bounds(), (Rect{0, 0, 40, 40}));

        holder->setTexture(nullptr);
        EXPECT_EQ(holder->numChildren(), 0);
    }
}

TEST_F(Images, AHolderFindsItsPictureAgainAfterAReload) {
    const auto view = stage.add<Sprite>();
    const auto holder = view->add<BitmapEx>(), unnamed = view->add<BitmapEx>();
    holder->autoSearchTexture("head", "main");
    EXPECT_FALSE(holder->texture());
    unnamed->setTexture(square);
    // A texture set by hand, with no usable name, must outlast the refill, which looks pictures up
    // by name.
    unnamed->textureName = "undefined";

    const Ref<Texture> head = Texture::blank(8, 8);
    assets.addTexture("head", head);
    view->broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
    EXPECT_EQ(holder->texture(), head);
    EXPECT_EQ(unnamed->texture(), square);
    EXPECT_EQ(assets.referenceCount("head"), 1);
}

TEST_F(Images, TheHighlightPulsesUntilItIsDisposed) {
    const std::string path = "Assets/Ui/newerGuide/highlight.png";
    const auto early = make<Bitmap9ExEffect>(path, 0.5, Rect{9, 9, 9, 9});
    const auto frame = make<Bitmap9ExEffect>(path, 0.5, Rect{9, 9, 9, 9});
    // Its load is still under way, so the picture that arrives later must not be held for it: the
    // count below is 1, for the other frame.
    early->dispose(); // before its picture has come
    EXPECT_EQ(frame->parent(), LayerMgr::GuideLayer);

    ASSERT_TRUE(passUntil([&] { return frame->texture() != nullptr; }));
    EXPECT_EQ(frame->bounds(), (Rect{0, 0, 100, 100}));
    EXPECT_EQ(assets.referenceCount(path), 1);
    EXPECT_TRUE(passUntil([&] { return frame->alpha() > 0.9; }, 550));
    EXPECT_TRUE(passUntil([&] { return frame->alpha() < 0.1; }, 600));
    EXPECT_TRUE(passUntil([&] { return frame->alpha() > 0.5; }, 400));

    frame->dispose();
    // The second call must neither fail nor release the asset again.
    frame->dispose();
    const double alpha = frame->alpha();
    frames(5);
    EXPECT_EQ(frame->alpha(), alpha);
    EXPECT_EQ(assets.referenceCount(path), 0);
}

TEST_F(Images, GreyGoesOnAndOffAndSkipsNull) {
    const auto canvas = make<Canvas>();
    FilterUtils::setGray(canvas);
    EXPECT_TRUE(canvas->grey());
    FilterUtils::clearFilter(canvas);
    EXPECT_FALSE(canvas->grey());
    FilterUtils::setGray(Ref<Canvas>());
}

} // namespace

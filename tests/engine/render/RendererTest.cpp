/*
 * Builds small display trees on the stage, runs frames and checks what reached the recording GPU:
 * draws, quads, clips and live textures. Where colours matter, a screenshot is compared pixel by
 * pixel instead. Drawing, Textures and Pixels are one fixture under three names, so their tests
 * have the same stage, loop and gpu() at hand. A change to the tree shows in the records only
 * after the next frames().
 */
#include "engine/data/xml.h"
#include "engine/display/Image.h"
#include "engine/display/QuadBatch.h"
#include "engine/display/Scale9Textures.h"
#include "engine/texture/TextureAtlas.h"
#include "support/BattleScene.h"
#include "support/EngineTest.h"
#include "support/RecordingGpu.h"

#include <gmock/gmock.h>

#include <cstring>

// Declared by hand; the sanitizer's runtime supplies the definition, so the program links only in
// a build that has one.
extern "C" int __sanitizer_install_malloc_and_free_hooks(void (*)(const volatile void*, std::size_t),
                                                         void (*)(const volatile void*));

using testing::ElementsAre;

namespace {

using Drawing = EngineTest;
using Textures = EngineTest;
using Pixels = EngineTest;

// Alpha is the top byte, then red, green and blue.
constexpr std::uint32_t black = 0xFF000000, red = 0xFFFF0000, green = 0xFF00FF00, blue = 0xFF0000FF;

Ref<Texture> square(int side, std::uint32_t argb = red) {
    return Texture::fromPicture(Picture::filled(side, side, argb));
}

// One opaque block of nearly pure blue.
Bytes ktxFile() {
    // Fourteen words follow the 12 bytes of the signature, so the block starts at 12 + 56 = 68 and
    // the file has 84 bytes. The last word has to equal the size of the block, 16.
    const std::uint32_t header[] = {0x04030201, 0, 1, 0, 0x9278, 0x1908, 4, 4, 0, 0, 1, 1, 0, 16};
    const std::uint8_t block[16] = {255, 0, 0, 0, 0, 0, 0, 0, 0x00, 0x00, 0xFF};
    Bytes file(12 + sizeof header + sizeof block);
    std::memcpy(&file[0], "\xABKTX 11\xBB\r\n\x1A\n", 12);
    std::memcpy(&file[12], header, sizeof header);
    std::memcpy(&file[12 + sizeof header], block, sizeof block);
    return file;
}

Ref<TextureAtlas> atlasOf(const Ref<Texture>& texture) {
    // run2 stands before run1 so that a sorted answer differs from the order of the description.
    // Only run1 is trimmed: its 20 x 10 pixels sit at 4, 6 in a picture of 30 x 30.
    constexpr std::string_view description = R"(<TextureAtlas imagePath="a.png">
        <frame name="run2" x="20" y="0" width="10" height="10"/>
        <frame name="run1" x="0" y="0" width="20" height="10" left="4" top="6" fullWidth="30" fullHeight="30"/>
        <frame name="stand" x="0" y="10" width="10" height="10"/></TextureAtlas>)";
    return make<TextureAtlas>(texture, xml::parse(asBytes(description)).document_element());
}

// Counts the object itself and all below it, whether visible or not. Only a Sprite has children to
// descend into.
int countObjects(const DisplayObject& object) {
    int count = 1;
    if (const auto* sprite = dynamic_cast<const Sprite*>(&object)) {
        for (const auto& child : sprite->children())
            count += countObjects(*child);
    }
    return count;
}

// Counts how often its quads are really built, and makes invalidate() public so that a test can
// ask for a rebuild.
struct Lazy : QuadBatch {
    using QuadBatch::invalidate;
    void validate() override {
        ++validations;
        add(texture, {0, 0, 5, 5});
    }

    Ref<Texture> texture = square(4);
    int validations = 0;
};

// The hook runs on the thread that allocates, so a counter for each thread keeps the work of
// others out of the result.
thread_local int allocations = 0;

} // namespace

TEST_F(Drawing, TheBattleSceneNeedsAtMostAHundredDraws) {
    const auto scene = stage.add<BattleScene>();
    frames(2);
    EXPECT_GE(countObjects(*scene), 900);
    EXPECT_GE(gpu().quadCount(), 2000);
    EXPECT_LE(gpu().draws.size(), 100u);

    // The map moves from the scene to the stage and thus stays visible when the scene is hidden.
    // Alone it must fit into one draw.
    stage.addChild(scene->map);
    scene->setVisible(false);
    frames();
    EXPECT_EQ(gpu().draws.size(), 1u);
}

TEST_F(Drawing, OnlyAThirdTextureOrAClipEndsADraw) {
    // Two large pictures are the two textures that one draw may use. The plain quad, the single
    // colour, grey, smoothing and missing blending must not need a draw of their own.
    const Ref<Texture> one = square(300), two = square(300);
    stage.add<Image>(one)->setGrey(true);
    stage.add<Quad>(10, 10);
    stage.add<Image>(Texture::fromColor(2, 2, blue));
    stage.add<Image>(two)->setSmoothing(Smoothing::none);
    stage.add<Image>(one)->setBlended(false);
    frames();
    EXPECT_EQ(gpu().draws.size(), 1u);

    // Twenty pictures add a single draw, which works only if they share pages instead of having a
    // texture each.
    for (int head = 0; head < 20; ++head)
        stage.add<Image>(square(100));
    frames();
    EXPECT_EQ(gpu().draws.size(), 2u);

    const auto list = stage.add<Sprite>();
    list->setClipRect(Rect{0, 0, 50, 50});
    list->add<Quad>(10, 10);
    list->add<Image>(two)->setY(50); // wholly outside
    frames();
    EXPECT_EQ(gpu().draws.size(), 3u);
    // The picture begins at y 50, just below the 50 rows of the clip, so it is dropped and only
    // the quad is left.
    EXPECT_EQ(gpu().draws.back().run.quadCount, 1);
}

TEST_F(Drawing, AStillScreenCostsNothing) {
    const auto view = stage.add<Sprite>();
    const auto image = view->add<Image>(square(10));
    const auto hidden = view->add<Quad>(5, 5);
    hidden->setVisible(false);
    // Runs in every frame: one call sets a position that is already set, the other moves something
    // invisible. Neither may cause a redraw.
    view->addFrameListener({this, [&] {
                                image->setPosition(3, 4);
                                hidden->setX(hidden->x() + 1);
                            }});
    // These frames come before the counting, so that what is allocated once at the start is not
    // held against the still screen.
    frames(2);
    const int drawn = gpu().framesDrawn;

    __sanitizer_install_malloc_and_free_hooks([](auto, auto) { ++allocations; }, [](auto) {});
    frames(30);
    EXPECT_EQ(allocations, 0);
    EXPECT_EQ(gpu().framesDrawn, drawn);

    hidden->setVisible(true);
    frames();
    // The hidden quad moved once in each of the 2 + 30 earlier frames and once more in this one.
    // Skipping the redraws must not lose its position.
    EXPECT_EQ(gpu().quadBounds(1).x, 32 + 1);
}

TEST_F(Drawing, AFlattenedSpriteFollowsEveryChange) {
    const auto outer = stage.add<Sprite>(), inner = outer->add<Sprite>();
    const auto image = inner->add<Image>(square(10));
    int flattenEvents = 0;
    image->addEventListener(DisplayEvent::flatten, {this, [&] { ++flattenEvents; }});
    inner->flatten();
    outer->flatten();
    // The picture hears one event from flattening the inner sprite and another from the outer,
    // which reaches down through the inner.
    EXPECT_EQ(flattenEvents, 2);
    frames();

    // Both changes happen inside sprites that are already flattened, so whatever was kept of them
    // has to be renewed.
    image->setX(5);
    inner->setClipRect(Rect{0, 0, 8, 8});
    frames();
    outer->setPosition(100, 100);
    outer->setScale(2);
    outer->setAlpha(0.5);
    frames();
    // The outer sprite doubles and shifts everything: x is 100 + 2 * 5 = 110 and the side 2 * 10 =
    // 20. The clip of 8 becomes 16 and cuts nothing off the recorded quad. Half of 255 is rounded
    // up to 128.
    EXPECT_EQ(gpu().quadBounds(0), (Rect{110, 100, 20, 20}));
    EXPECT_EQ(gpu().draws.at(0).clip, (Rect{100, 100, 16, 16}));
    EXPECT_EQ(gpu().vertices.at(0).alpha, 128);

    // The picture still refers to its texture after this, but must no longer be drawn, not even
    // from the flattened sprite.
    image->texture()->dispose();
    frames();
    EXPECT_EQ(gpu().quadCount(), 0);
}

TEST_F(Drawing, WorkThatCanWaitIsDoneOnceAndOnlyForWhatShows) {
    const auto view = stage.add<Sprite>();
    const auto lazy = view->add<Lazy>();
    view->flatten();
    view->setVisible(false);
    // Two requests while hidden have to end in one validation, put off until the sprite shows
    // again.
    lazy->invalidate();
    lazy->invalidate();
    frames();
    EXPECT_EQ(lazy->validations, 0);

    view->setVisible(true);
    frames();
    EXPECT_EQ(gpu().quadCount(), 1);
    const int drawn = gpu().framesDrawn;
    frames();
    // Still one after the second visible frame: a batch that has been validated stays so until the
    // next invalidate().
    EXPECT_EQ(lazy->validations, 1);
    EXPECT_EQ(gpu().framesDrawn, drawn);
}

TEST_F(Textures, AtlasFramesKeepTheirTrimmedMargins) {
    const auto atlas = atlasOf(square(32));
    // A prefix finds names, in sorted order, whereas getTexture() wants the whole name and gives
    // null for a mere prefix.
    EXPECT_THAT(atlas->getNames("run"), ElementsAre("run1", "run2"));
    EXPECT_EQ(atlas->getTexture("run"), nullptr);
    // The frame is the full picture as seen from the trimmed pixels, hence the margins 4 and 6
    // with their signs turned.
    EXPECT_EQ(atlas->getTextures().front()->frame(), (Rect{-4, -6, 30, 30}));

    const auto image = stage.add<Image>(atlas->getTexture("run1"));
    EXPECT_EQ(image->width(), 30);
    // Width counts the full 30, so 60 doubles x only: the left margin goes from 4 to 8 and the
    // pixels from 20 to 40, while y stays 6 and 10.
    image->setWidth(60);
    frames();
    EXPECT_EQ(gpu().quadBounds(0), (Rect{8, 6, 40, 10}));

    atlas->dispose();
    frames();
    EXPECT_EQ(gpu().quadCount(), 0);
    EXPECT_TRUE(gpu().textures.empty());
}

TEST_F(Textures, NineSlicesCutThroughTrimmedPictures) {
    // The grid cuts the full 30 x 30 into nine cells of 10. The pixels cover x 4 to 24 and y 6 to
    // 16, so the first cell holds 6 x 4 of them from 4, 6 on, and the middle one 10 x 6. The
    // bottom row starts at y 20 and has none.
    const Scale9Textures set(atlasOf(square(32))->getTexture("run1"), {10, 10, 10, 10});
    const Rect cell{0, 0, 10, 10};
    EXPECT_EQ(set.piece(0, 0)->trimmed(cell), (Rect{4, 6, 6, 4}));
    EXPECT_EQ(set.piece(1, 1)->trimmed(cell), (Rect{0, 0, 10, 6}));
    EXPECT_EQ(set.piece(2, 1)->trimmed(cell), (Rect{0, 0, 4, 6}));
    EXPECT_TRUE(set.piece(1, 2)->trimmed(cell).empty());
    // Here the middle cell takes up the whole picture; the column to its left has no width and
    // therefore no piece.
    EXPECT_EQ(Scale9Textures(square(10), cell).piece(0, 1), nullptr);
}

TEST_F(Textures, SharedPagesAreUsedAgainAndEndWithTheirLastPicture) {
    std::vector<Ref<Texture>> heads;
    // The 26th picture no longer fits on the first page and opens a second, which has to end
    // together with it.
    for (int head = 0; head < 26; ++head)
        heads.push_back(square(200));
    EXPECT_EQ(gpu().textures.size(), 2u);
    heads.pop_back();
    for (int round = 0; round < 30; ++round) {
        // Let go first, so that its place is free before the next picture looks for one. If places
        // were not used again, 30 rounds would open further pages.
        heads[3] = nullptr;
        heads[3] = square(190);
    }
    EXPECT_EQ(gpu().textures.size(), 1u);
    heads.clear();
    EXPECT_TRUE(gpu().textures.empty());
}

TEST_F(Textures, BrokenFilesAreRefused) {
    const Bytes ktx = ktxFile();
    // Tries each proper beginning of the file, from 0 to 83 bytes.
    for (std::size_t length = 0; length < ktx.size(); ++length)
        EXPECT_EQ(Texture::fromKtx(Bytes(ktx.begin(), ktx.begin() + length)), nullptr) << length;
    // Flips the top bit of one byte in the signature or in a header word. Offsets 60 and 63 belong
    // to the same word: its 0 turns into 128 or, on a little-endian machine, into a number that is
    // negative when read as signed.
    for (const int field : {0, 12, 28, 36, 40, 52, 60, 63, 64}) {
        Bytes changed = ktx;
        changed[field] ^= 0x80;
        EXPECT_EQ(Texture::fromKtx(changed), nullptr) << field;
    }

    Picture picture = Picture::filled(3, 2, 0x80FF4000);
    picture.setPixel(2, 1, green);
    const Bytes png = picture.encodePng();
    EXPECT_EQ(Picture::decode(png), picture);
    // Pixels are kept multiplied by their alpha: with alpha 0x80, FF becomes 80 and 40 becomes 20.
    // The PNG has to survive the way there and back without a change.
    EXPECT_EQ(picture.pixel(0, 0), 0x80802000);
    // A PNG starts with 8 bytes of signature and 25 of header chunk, so this cut leaves a valid
    // start without its pixels.
    EXPECT_FALSE(Picture::decode(ByteView(png).first(45)));
    EXPECT_FALSE(Picture::decode(ktx));
    EXPECT_FALSE(Picture::decode(Picture::filled(Picture::largestSide + 1, 1).encodePng()));
    // An upload must have the size of the texture; 3 x 2 does not replace 4 x 4.
    EXPECT_THROW(square(4)->upload(picture), std::invalid_argument);
}

TEST_F(Textures, ACompressedOneReportsItsUploadInALaterTurn) {
    bool uploaded = false;
    const auto texture = Texture::fromKtx(ktxFile(), {}, {this, [&] { uploaded = true; }});
    // Not during fromKtx(): the caller has to hold the texture before its listener runs.
    EXPECT_FALSE(uploaded);
    loop.turn();
    EXPECT_TRUE(uploaded);
}

TEST_F(Pixels, FollowAlphaGreyClipsSmoothingAndBlending) {
    stage.setColor(blue);
    const auto at = [&](double x) {
        auto place = stage.add<Sprite>();
        place->setX(x);
        return place;
    };
    const auto faded = at(0), greyed = at(50), clipped = at(100), nested = clipped->add<Sprite>();
    faded->setAlpha(0.5);
    // The two alphas multiply to a quarter: red 0x40 over what is left of the blue, 0xBF.
    faded->add<Image>(Texture::fromColor(20, 20, 0x80FF0000));
    greyed->setGrey(true);
    greyed->add<Sprite>()->add<Image>(square(20, 0xFF64C832));
    clipped->setClipRect(Rect{0, 0, 10, 20});
    // Nested clips intersect: x 5 to 25 within 0 to 10 leaves 5 to 10, and y ends at 10. On the
    // stage that is 105 to 110, hence the probes on both sides of each edge.
    nested->setClipRect(Rect{5, 0, 20, 10});
    nested->add<Quad>(40, 40, green);

    Picture halves = Picture::filled(2, 1, red);
    halves.setPixel(1, 0, green);
    const auto rough = at(150)->add<Image>(Texture::fromPicture(halves)),
               smooth = at(200)->add<Image>(rough->texture());
    rough->setSmoothing(Smoothing::none);
    rough->setScale(20);
    smooth->setScale(20);
    at(250)->add<Image>(square(20, 0x80FF0000))->setBlended(false);
    const auto fading = at(300);
    fading->setAlpha(0.5);
    fading->add<Image>(square(20, red))->setBlended(false);
    engine.nativeStage().add<Quad>(2, 2, green);

    const Picture shot = screenshot();
    const struct {
        int x, y;
        std::uint32_t argb;
    } cases[] = {
        {1, 1, green},       // the native stage lies in front
        {5, 5, 0xFF4000BF},  // a quarter of red
        {55, 5, 0xFF8C8C8C}, // 0.3, 0.5 and 0.2 of 100, 200 and 50
        {104, 5, blue},       {105, 9, green},      {109, 0, green}, {110, 5, blue}, {105, 10, blue},
        {169, 5, red},        {170, 5, green},      {200, 0, red}, // nothing of its neighbours on the page
        {239, 19, green},     {255, 5, 0xFF800000},                // no blue shows through
        {305, 5, 0xFF80007F},                                      // but in a fade it does
    };
    for (const auto& c : cases)
        EXPECT_EQ(shot.pixel(c.x, c.y), c.argb) << c.x << ", " << c.y;
    // The middle of pixel 220 lies at 20.5 / 20 = 1.025 texels. Between the texel centres 0.5 and
    // 1.5 that is 0.525 of the way to green, and 0.525 * 255 is about 134.
    EXPECT_NEAR(shot.pixel(220, 5) >> 8 & 0xFF, 134, 2);
}

TEST_F(Pixels, ComeBackAfterALostContext) {
    useRealGpu();
    // The restored picture arrives through the loop and not within the callback, as it would after
    // reading a file. The callback holds its own copy of the picture, since it may run long after
    // this call.
    const auto readLater = [this](Picture picture) {
        return Texture::Restore(this, [this, picture](Texture& texture) {
            loop.post({&texture, [&texture, picture] { texture.upload(picture); }});
        });
    };
    const Picture head = Picture::filled(30, 30, green), sheet = Picture::filled(256, 256, 0xFF123456);
    const auto glyphs = Texture::blank(30, 30);
    glyphs->update(0, 0, Picture::filled(10, 10, red));
    // One texture for each way of making them. Some get a callback that brings their content back;
    // the others, among them the partly updated one, have to return without help.
    const Ref<Texture> kinds[] = {
        Texture::fromPicture(head, readLater(head)),
        atlasOf(Texture::fromPicture(sheet, readLater(sheet)))->getTexture("stand"),
        Texture::fromKtx(ktxFile(), {this, [](Texture& texture) { texture.uploadKtx(ktxFile()); }}),
        Texture::fromKtx(ktxFile()),
        square(30),
        glyphs,
        Texture::fromColor(9, 9, blue),
    };
    const auto view = stage.add<Sprite>();
    for (const auto& texture : kinds) {
        // The number of children before the addition is the index of the kind, so kind n begins at
        // x 40 * n.
        const int x = 40 * view->numChildren();
        view->add<Image>(texture)->setX(x);
    }
    view->flatten();

    const Picture before = screenshot();
    for (int kind = 0; kind < view->numChildren(); ++kind)
        EXPECT_NE(before.pixel(40 * kind + 2, 2), black) << kind;
    EXPECT_EQ(before.pixel(82, 2), 0xFF0202FF);

    loseContext();
    // The upload is only posted by now, so the first picture is still missing. The frames after it
    // let the loop deliver it.
    EXPECT_EQ(screenshot().pixel(2, 2), black);
    frames();
    EXPECT_TRUE(screenshot() == before);
}

/*
 * Runs the painter program as a process of its own on small XML descriptions and inspects what it
 * leaves in the asset folder: pictures, atlas and font descriptions, a compressed texture and a
 * sound. A test first writes descriptions, then runs the painter, and reads the outputs only after
 * an empty complaint has shown success. The runs of one test share the same folders, so a second
 * run meets the output of the first, which the tests about changes and about the font rely on. The
 * last test starts no painter; it compares the styles and the atlas of the pack in the build
 * folder.
 */
#include "engine/data/xml.h"
#include "engine/display/Image.h"
#include "engine/display/Stage.h"
#include "engine/files/files.h"
#include "support/EngineTest.h"
#include "support/scratch.h"

#include <SDL_mixer.h>
#include <gmock/gmock.h>

namespace {

using testing::HasSubstr;

// Pixels are 0xAARRGGBB: a description's FF0000 comes back as 0xFFFF0000, fully opaque, while an
// unpainted pixel is 0 in its alpha, too.
constexpr std::uint32_t clear = 0, red = 0xFFFF0000, green = 0xFF00FF00, blue = 0xFF0000FF;

class Painter : public EngineTest {
protected:
    void describe(const std::string& name, const std::string& elements) {
        files::write(sample + "pictures/" + name, asBytes("<pictures>\n" + elements + "</pictures>"));
    }

    // What the painter complained of; empty when it succeeded.
    std::string run() {
        const std::string program = buildFolder() / "bin/painter";
        const std::string errors = scratchFolder() / "errors";
        if (std::system((program + ' ' + sample + ' ' + pack + ' ' + code + " 2>" + errors).c_str()) == 0)
            return "";
        // The prefix keeps the answer from being empty when the painter fails without a word;
        // otherwise such a failure would pass for success.
        return "failed: " + std::string(asText(files::read(errors)));
    }

    Picture picture(const std::string& name) { return Picture::decode(files::read(assets + name)).value(); }

    // The numbers of the element with that key in an atlas's or a font's description.
    std::map<std::string, int> entry(const std::string& file, const char* key, const std::string& value) {
        const auto document = xml::parse(files::read(assets + file));
        std::map<std::string, int> numbers;
        // Without a match pugixml returns a null node, which has no attributes, so the map stays
        // empty: that is how a missing character shows. Attributes that are no numbers, such as a
        // name, become 0.
        for (const auto attribute :
             document.document_element().find_child_by_attribute(key, value.c_str()).attributes())
            numbers[attribute.name()] = attribute.as_int();
        return numbers;
    }

    // Members are built in the order of their declaration, so pack must stand before assets. The
    // closing slashes let a file's name be appended directly.
    const std::string sample = scratchFolder() / "sample/", code = scratchFolder() / "code/";
    const std::string pack = scratchFolder() / "pack/", assets = pack + "Assets/";
};

TEST_F(Painter, DrawsAFamilyFromARecipeOfAnotherFile) {
    // The recipe and the palette stand in z.xml, behind their user by name, so a painter that
    // reads in that order can't resolve them at first sight. The first row takes its width of 2
    // from the family; the second sets its own.
    describe("a.xml", R"(<family width="2"><row id="1" paint="flag.1"/><row id="2" paint="0000FF" width="5"/>
                           <stripe file="icons/{id*10}.png" paint="{paint}" width="{width}"/></family>)");
    describe("z.xml", R"(<palette flag="00FF00 FF0000"/>
                         <recipe name="stripe" w="20" h="10" paint="" width="1">
                           <rect x="0.5w" w="{width}" fill="{paint}" outline="2 flag.0"/></recipe>)");
    ASSERT_EQ(run(), "");

    // The bar starts at half of 20, so at x = 10, and its outline adds 2 pixels on both sides.
    // With width 2 that gives green at 8 and 9, red at 10 and 11, green at 12 and 13. With width 5
    // the blue lasts until 14 and the green until 16.
    const struct {
        const char* file;
        int x;
        std::uint32_t colour;
    } cases[] = {{"10", 7, clear},  {"10", 8, green}, {"10", 10, red},  {"10", 13, green},
                 {"10", 14, clear}, {"20", 14, blue}, {"20", 16, green}};
    for (const auto& c : cases)
        EXPECT_EQ(picture(std::string("icons/") + c.file + ".png").pixel(c.x, 5), c.colour) << c.file << " at " << c.x;
}

TEST_F(Painter, RefusesMistakesAndSaysWhereTheyStand) {
    describe("a.xml", R"(<atlas file="ui.png"><picture name="dot" size="4"/></atlas><picture file="a.png" size="4"/>)");
    // The description in a.xml stays valid throughout, so a complaint comes from b.xml alone or
    // from its conflict with a.xml. The effect clashes although its texture has another ending,
    // because ui.atf and ui.png would both be described in ui.xml.
    const std::pair<const char*, const char*> cases[] = {
        {R"(<atlas file="ui.png"><picture name="dot" size="5"/></atlas>)", "the first is at pictures/a.xml:2"},
        {R"(<picture file="a.png" size="5"/>)", "second, different a.png"},
        {R"(<effect file="ui.atf" size="8" frames="1"/>)", "ui.xml, which another output writes"},
        {R"(<picture file="../b.png" size="4"/>)", "below the asset folder"},
        {R"(<picture file="b.png" size="4"><rect fill="mauve"/></picture>)", "b.xml:2: <rect> uses the unknown colour"},
        {R"(<picture file="b.png" size="4"><rect radius="1"/></picture>)", "no attribute radius"},
        {R"(<picture file="b.png" size="4"><rect w="w/0" fill="000000"/></picture>)", "b.xml:2: <rect> \"w/0\""},
        {R"(<picture file="b.png" size="4"><glyph is="ab"/></picture>)", "isn't an emoji"},
        {R"(<recipe name="loop"><loop/></recipe><loop file="b.png"/>)", "calls itself"},
    };
    for (const auto& [elements, complaint] : cases) {
        describe("b.xml", elements);
        EXPECT_THAT(run(), HasSubstr(complaint));
    }

    // The attributes are swapped against a.xml, so the painter has to compare what they say and
    // not their text.
    describe("b.xml", R"(<atlas file="ui.png"><picture size="4" name="dot"/></atlas>)");
    EXPECT_EQ(run(), "") << "the same picture twice is no conflict";
}

TEST_F(Painter, MergesAnAtlasAndKeepsNeighboursFromBleeding) {
    describe("a.xml", R"(<atlas file="ui.png"><picture name="red" size="8"><rect fill="FF0000"/></picture></atlas>)");
    describe("b.xml", R"(<atlas file="ui.png"><picture name="blue" size="8"><rect fill="0000FF"/></picture></atlas>)");
    ASSERT_EQ(run(), "");

    const Picture sheet = picture("ui.png");
    for (const auto& [name, colour] : {std::pair{"red", red}, {"blue", blue}}) {
        const auto frame = entry("ui.xml", "name", name);
        EXPECT_EQ(frame.at("width"), 8);
        // The picture covers x to x + 7, so x - 1 and x + 8 lie just outside. They must repeat its
        // own colour, or smooth scaling would mix in the neighbour or the empty ground.
        EXPECT_EQ(sheet.pixel(frame.at("x") - 1, frame.at("y") - 1), colour);
        EXPECT_EQ(sheet.pixel(frame.at("x") + 8, frame.at("y") + 8), colour);
    }
    EXPECT_EQ(sheet.height, 2 + 8 + 2) << "it ends below the lowest picture";
}

TEST_F(Painter, TrimsAnEffectsFramesButNeverToTheSizeOfAnAnchor) {
    // The rectangle is drawn unless the frame's number is other than 0, so the first frame shows
    // it and the second is empty.
    describe("a.xml", R"(<effect file="fx.png" w="60" h="40" frames="2" anchor="30 35">
                           <rect unless="{frame}" x="20" y="10" w="10" h="6" fill="FF0000"/></effect>)");
    ASSERT_EQ(run(), "");

    const auto first = entry("fx.xml", "name", "fx_0000");
    // The spot in the sheet where the untrimmed frame would begin. The trimmed one measures 12 x
    // 8, the rectangle of 10 x 6 with a clear pixel around it, hence clear at 19 and red at 20.
    const int x = first.at("x") - first.at("left"), y = first.at("y") - first.at("top");
    EXPECT_EQ(std::tuple(first.at("width"), first.at("height"), first.at("fullWidth")), std::tuple(12, 8, 60));
    EXPECT_EQ(picture("fx.png").pixel(x + 20, y + 10), red);
    EXPECT_EQ(picture("fx.png").pixel(x + 19, y + 10), clear);
    // An entry 2 pixels wide is what an anchor looks like, so even an empty frame has to stay
    // clearly larger.
    EXPECT_GT(entry("fx.xml", "name", "fx_0001").at("width"), 4);
    const auto anchor = entry("fx.xml", "name", "fx_anchor");
    EXPECT_EQ(std::tuple(anchor.at("width"), anchor.at("left"), anchor.at("top")), std::tuple(2, 30, 35));
}

TEST_F(Painter, ACompressedTextureLooksLikeItsPicture) {
    describe("a.xml", R"(<each ending="png atf"><picture file="a.{ending}" w="64" h="32">
                           <rect x="3" y="2" w="50" h="21" r="8" along="x" fill="FFFFFF/0.1 FFF0CF"/></picture></each>)");
    ASSERT_EQ(run(), "");
    // The software path would not show what the compression does to the shades, so the real GPU
    // has to be chosen before the textures are made.
    useRealGpu();
    stage.addChild(make<Image>(Texture::fromColor(640, 960, 0xFF4080C0)));
    stage.addChild(make<Image>(Texture::fromPicture(picture("a.png"))));
    const auto compressed = make<Image>(Texture::fromKtx(files::read(assets + "a.atf")));
    compressed->setPosition(100, 0);
    stage.addChild(compressed);
    frames(2);

    const Picture screen = screenshot();
    int sum = 0, worst = 0;
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < 64; ++x)
            for (const int shift : {0, 8, 16}) {
                // The shifts 0, 8 and 16 pick blue, green and red. The picture starts at the left
                // edge and its compressed twin at 100, so the same x and y compare the same spot.
                const auto channel = [&](int left) {
                    return static_cast<int>(screen.pixel(left + x, y) >> shift & 0xFF);
                };
                sum += std::abs(channel(0) - channel(100));
                worst = std::max(worst, std::abs(channel(0) - channel(100)));
            }
    // At 145 the compressed picture is 45 pixels in, inside the bar, while 300 shows bare
    // background. Without this line two invisible pictures would count as alike.
    EXPECT_NE(screen.pixel(145, 10), screen.pixel(300, 10));
    EXPECT_LT(sum / (64 * 32 * 3.0), 4);
    EXPECT_LT(worst, 80) << "a block has only four shades for a smooth edge";
}

TEST_F(Painter, RedoesOnlyWhatChangedAndRemovesOnlyItsOwn) {
    describe("a.xml", R"(<palette main="FF0000"/><picture file="gone.png" size="4"/>)");
    describe("b.xml", R"(<picture file="same.png" size="4"/><picture file="lost.png" size="4"/>
                         <picture file="changed.png" size="4"><rect fill="main"/></picture>)");
    ASSERT_EQ(run(), "");
    // No painter would write this text, so it survives the second run only if that run leaves the
    // file alone.
    files::write(assets + "same.png", asBytes("untouched"));
    files::write(assets + "foreign.png", asBytes("not the painter's"));
    files::remove(assets + "lost.png");

    // The description of changed.png stays as it was; only the palette it refers to turns from red
    // to blue, in another file. The same edit drops gone.png.
    describe("a.xml", R"(<palette main="0000FF"/>)");
    ASSERT_EQ(run(), "");
    EXPECT_EQ(picture("changed.png").pixel(1, 1), blue);
    EXPECT_EQ(asText(files::read(assets + "same.png")), "untouched");
    EXPECT_TRUE(files::exists(assets + "lost.png"));
    EXPECT_TRUE(files::exists(assets + "foreign.png"));
    EXPECT_FALSE(files::exists(assets + "gone.png"));
}

TEST_F(Painter, TheFontGainsTheCharactersThatTheCodeUses) {
    describe("a.xml", R"(<font file="f.png" name="F" size="40" lineHeight="46" base="36" outline="3 000000"/>)");
    // Reads the description anew at each call, so after the second run it sees the new font.
    const auto glyph = [&](char32_t character) { return entry("f.fnt", "id", std::to_string(character)); };
    ASSERT_EQ(run(), "");
    EXPECT_GT(glyph(U'é').at("width"), 0);
    EXPECT_GT(glyph(U' ').at("advance"), 0);
    EXPECT_NEAR(glyph(U'H').at("top") + glyph(U'H').at("height"), 36 + 4, 1) << "stands on the base line";
    EXPECT_TRUE(glyph(U'哈').empty());

    files::write(code + "words.cpp", asBytes("\"哈\""));
    ASSERT_EQ(run(), "");
    EXPECT_EQ(glyph(U'哈').at("advance"), 40);
}

TEST_F(Painter, ANoteHasItsPitchAndLength) {
    // At tempo 120 a beat lasts half a second: the rest fills the first beat, and the note sounds
    // for two beats, from 0.5 to 1.5 seconds.
    describe("a.xml", R"(<sound file="a.mp3" tempo="120"><voice notes="- C#5:2" decay="9"/></sound>)");
    ASSERT_EQ(run(), "");

    constexpr int rate = 44100;
    // SDL_mixer converts what it loads to the format of the open device, so one channel of 16 bits
    // is opened, with no changes allowed. The samples can then be read as plain 16-bit numbers,
    // two bytes each.
    ASSERT_EQ(Mix_OpenAudioDevice(rate, AUDIO_S16SYS, 1, 1024, nullptr, 0), 0);
    Mix_Chunk* chunk = Mix_LoadWAV((assets + "a.mp3").c_str());
    ASSERT_NE(chunk, nullptr);
    const auto* decoded = reinterpret_cast<const std::int16_t*>(chunk->abuf);
    const std::vector<int> samples(decoded, decoded + chunk->alen / 2);
    Mix_FreeChunk(chunk);
    Mix_CloseAudio();

    ASSERT_NEAR(1.0 * samples.size() / rate, 1.65, 0.06);
    EXPECT_EQ(*std::max_element(samples.begin(), samples.begin() + rate * 4 / 10), 0) << "the rest";
    int waves = 0;
    // Counts upward crossings of zero in the half second from 0.75 to 1.25, well inside the note.
    // Twice that is the frequency: 277 waves make 554 Hz, which is C sharp 5.
    for (int i = rate * 3 / 4; i < rate * 5 / 4; ++i)
        waves += samples[i - 1] < 0 && samples[i] >= 0;
    EXPECT_NEAR(waves * 2, 554, 2);
}

TEST(SampleKit, EveryStyleNamesPicturesThatHoldItsCut) {
    const auto skinFile = [](const char* name) {
        return xml::parse(files::read(buildFolder() / "pack/Assets/Ui/skin" / name));
    };
    const auto atlas = skinFile("uiTexture.xml"), sheet = skinFile("uiCss.xml");
    // Looking for "kin" finds attributes spelt with a small or a capital S.
    const auto skins =
        sheet.select_nodes("/*/component/*/@*[contains(name(), 'kin') and not(starts-with(name(), 'close'))]");
    ASSERT_FALSE(skins.empty());
    for (const auto& skin : skins) {
        const auto frame = atlas.document_element().find_child_by_attribute("name", skin.attribute().value());
        int x = 0, y = 0, width = 0, height = 0;
        std::sscanf(skin.parent().attribute("rect").value(), "%d,%d,%d,%d", &x, &y, &width, &height);
        // A skin that the atlas lacks yields 0 here and fails, too. The comparison is strict
        // because at least one pixel must remain to the right of the cut and below it.
        EXPECT_GT(frame.attribute("width").as_int(), x + width) << skin.attribute().value();
        EXPECT_GT(frame.attribute("height").as_int(), y + height) << skin.attribute().value();
    }
}

} // namespace

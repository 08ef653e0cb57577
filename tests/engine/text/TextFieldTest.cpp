/*
 * Checks the UTF-8 helpers and then how text fields break, measure, shrink and draw their text.
 * Layout tests use a block font with round glyph sizes, so that the expected breaks and boxes can
 * be worked out by hand. Tests with the device font check properties instead, such as pixel
 * alignment and the number of textures. A layout is read straight from the field, while quads are
 * read after frames() has drawn it.
 */
#include "engine/text/TextField.h"
#include "engine/data/xml.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/fonts.h"
#include "engine/text/utf.h"
#include "support/EngineTest.h"
#include "support/RecordingGpu.h"
#include "support/blockFont.h"

namespace {

// An index into starts is the number of units asked for. The emoji is a pair, so three units would
// cut it and yield just a中, while four take it whole. Six units, more than the text has, yield all
// of it.
TEST(Utf, CountsSixteenBitUnitsAndNeverSplitsACharacter) {
    const std::string text = "a中😀b";
    EXPECT_EQ(utf::length(text), 5u);
    const char* starts[] = {"", "a", "a中", "a中", "a中😀", "a中😀b", "a中😀b"};
    for (std::size_t units = 0; units < std::size(starts); ++units) {
        EXPECT_EQ(utf::first(text, units), starts[units]);
        EXPECT_EQ(starts[units] + std::string(utf::after(text, units)), text);
    }
    EXPECT_EQ(utf::encode(utf::decode(text)), text);
}

TEST(Utf, RefusesAndRepairsMalformedBytes) {
    // A lone follower, a cut-off character, an overlong slash, half a pair, and a number beyond the last character.
    for (const char* bad : {"\x80", "a\xE4\xB8", "\xC0\xAF", "\xED\xA0\x80", "\xF4\x90\x80\x80"}) {
        EXPECT_FALSE(utf::isValid(bad));
        EXPECT_TRUE(utf::isValid(utf::encode(utf::decode(bad))));
    }
    // The first byte announces a three-byte character, but o cannot follow it. That byte alone is
    // replaced, and o and k are kept.
    EXPECT_EQ(utf::decode("\xE4ok"), U"\uFFFDok");
}

TEST(Utf, KnowsWideBlanks) {
    EXPECT_EQ(utf::trimmed("\u3000 a b\t\n"), "a b");
    EXPECT_EQ(utf::trimmed(" \u3000"), "");
    EXPECT_EQ(utf::withoutWhiteSpace("a\u3000中 b\u00A0"), "a中b");
}

struct TextFieldTest : EngineTest {
    TextFieldTest() { registerBlockFont(); }

    // Latin characters are 10 wide, Chinese ones 20, and lines 20 high.
    Ref<TextField> addField(double width, double height, std::string_view text) {
        return stage.add<TextField>(width, height, text, gameFontName, 20, 0xFFFFFF);
    }

    // Ends each line with a bar, so an empty line shows as a bar of its own. begin and end count
    // characters, not bytes, hence the cut before encoding.
    static std::string linesOf(const TextField& field) {
        std::string shown;
        for (const TextLayout::Line& line : field.layout().lines)
            shown += utf::encode(field.layout().characters.substr(line.begin, line.end - line.begin)) + "|";
        return shown;
    }
};

// A width met exactly still fits: one two is 7 × 10 = 70. In "to the end ." the first ten
// characters fill 100, but the stop may not start a line, so end goes down with it, as does the e
// of "unbreakable.". A row of nothing but stops is cut where the line is full, and a box narrower
// than one character still gets one on each line.
TEST_F(TextFieldTest, BreaksLines) {
    struct {
        const char* text;
        double width;
        const char* lines;
    } cases[] = {
        {"one two three", 70, "one two|three|"},
        {"one   two", 40, "one|two|"},
        {"unbreakable", 50, "unbre|akabl|e|"},
        {"well-known", 70, "well-|known|"},
        {"hp -100", 60, "hp|-100|"},
        {"中文字中文", 45, "中文|字中|文|"},
        {"中文，字", 45, "中|文，|字|"}, // no line starts with a comma
        {"to the end .", 100, "to the|end .|"},
        {"unbreakable.", 110, "unbreakabl|e.|"},
        {"......", 40, "....|..|"},
        {"ab中文", 45, "ab中|文|"},
        {"a\r\n\nb\n", 100, "a||b||"},
        {"ab", 1, "a|b|"},
        {"", 100, "|"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(linesOf(*addField(c.width, 500, c.text)), c.lines);
}

TEST_F(TextFieldTest, IsMeasuredAndAlignedRightAfterEachChange) {
    const auto field = addField(200, 100, "abcd");
    // A new field centres its text: (200 − 40) / 2 = 80 and (100 − 20) / 2 = 40.
    EXPECT_EQ(field->textBounds(), (Rect{80, 40, 40, 20}));
    field->setHAlign(HAlign::right);
    field->setVAlign(VAlign::bottom);
    field->setText("中文\nab");
    EXPECT_EQ(field->textBounds(), (Rect{160, 60, 40, 40}));
    frames();
    EXPECT_EQ(field->quads().back().place, (Rect{190, 80, 10, 20}));

    field->setHAlign(HAlign::left);
    field->setVAlign(VAlign::top);
    field->setFontSize(40);
    field->setText("a ");
    field->setWidth(300);
    // At size 40 a Latin character is 20 wide, so the width of 40 includes the trailing blank.
    // setWidth widens the box and leaves the scale alone.
    EXPECT_EQ(field->textBounds(), (Rect{0, 0, 40, 40}));
    EXPECT_EQ(field->bounds(), (Rect{0, 0, 300, 100}));
    EXPECT_EQ(field->scaleX(), 1);
    field->setText("");
    EXPECT_EQ(field->textHeight(), 0);
}

// Lines are as high as the font size and Latin letters half as wide. Adventures must stay whole,
// which allows 60 / 10 = 6 per letter, hence 12. Buy now on one line would stop at 14, so two
// lines of 16 fill the height of 32.
TEST_F(TextFieldTest, ShrinksUntilItFitsWithItsWordsWhole) {
    struct {
        const char* text;
        double width, height, size;
    } cases[] = {{"OK", 100, 30, 20}, {"OK", 100, 12, 12}, {"Adventures", 60, 100, 12}, {"Buy now", 50, 32, 16}};
    for (const auto& c : cases) {
        const auto field = addField(c.width, c.height, c.text);
        field->setAutoScale(true);
        EXPECT_EQ(field->layout().size, c.size) << c.text;
    }
}

// Sizes go below 12 here just for a text with digits: 21 characters at 5 take 52.5, at 6 they
// would take 63. Other text stops at 12 and gives up its end for an ellipsis.
TEST_F(TextFieldTest, LeavesOutTheEndOfWordsThatWouldBeTooSmallToReadButNeverADigit) {
    struct {
        const char* text;
        double width, height;
        const char* lines;
        double size;
    } cases[] = {
        {"1234567", 60, 20, "1234567|", 17},
        {"2000000000/2000000000", 60, 20, "2000000000/2000000000|", 5},
        {"Top up 1280", 80, 24, "Top up 1280|", 14},
        {"Wanderer of the west", 60, 20, "Wanderer…|", 12},
        {"Wanderer of the west", 60, 30, "Wanderer|of the…|", 12},
        {"Wandererofthewest", 60, 24, "Wandererof|thewest|", 12}, // cut, but all there
    };
    for (const auto& c : cases) {
        const auto field = addField(c.width, c.height, c.text);
        field->setAutoScale(true);
        EXPECT_EQ(linesOf(*field), c.lines);
        EXPECT_EQ(field->layout().size, c.size) << c.text;
    }
}

// The second line starts at 20, within 35, and is drawn though it ends at 40. textHeight counts
// the undrawn lines too, 3 × 20.
TEST_F(TextFieldTest, DrawsNoLinesBelowItsBoxButAlwaysTheFirst) {
    const auto low = addField(100, 5, "a\nb\nc"), higher = addField(100, 35, "a\nb\nc");
    frames();
    EXPECT_EQ(low->numQuads(), 1);
    EXPECT_EQ(higher->numQuads(), 2);
    EXPECT_EQ(low->textHeight(), 60);
}

TEST_F(TextFieldTest, WritingTheSameAgainLaysNothingOut) {
    struct Counting : TextField {
        using TextField::TextField;
        void validate() override { ++builds, TextField::validate(); }
        int builds = 0;
    };
    const auto field = stage.add<Counting>(100, 30, "0:59");
    for (int i = 0; i < 5; ++i) {
        field->setText("0:59");
        field->setColor(0);
        field->setFontSize(12);
        frames();
    }
    EXPECT_EQ(field->builds, 1);
    field->setText("0:58");
    frames();
    EXPECT_EQ(field->builds, 2);
}

TEST_F(TextFieldTest, ABitmapFontTellsItsGlyphsAndBorrowsTheRest) {
    const Ref<BitmapFont> font = fonts::getBitmapFont(gameFontName);
    EXPECT_TRUE(font->hasGlyphs("a中"));
    EXPECT_FALSE(font->hasGlyphs("a龙"));
    const auto field = addField(100, 30, "a龙");
    frames();
    ASSERT_EQ(field->numQuads(), 2);
    EXPECT_NE(field->quads()[1].texture, font->texture());
    EXPECT_EQ(font->createSprite(20, std::string(200, 'a'), 20, 0)->bounds(), (Rect{0, 0, 20, 2000}));
}

TEST_F(TextFieldTest, ThinStrokesOfABitmapFontNeverDropOutAtSmallSizes) {
    Picture strokes = Picture::filled(256, 256);
    for (int x = 0; x < strokes.width; x += 4)
        for (int y = 0; y < strokes.height; ++y)
            strokes.setPixel(x, y, 0xFFFFFFFF);
    const auto description = xml::parse(
        asBytes(R"(<font name="strokes" size="256"><glyph id="97" width="256" height="256" advance="256"/></font>)"));
    fonts::registerBitmapFont(make<BitmapFont>(Texture::fromPicture(strokes), description.document_element()));
    stage.add<TextField>(64, 64, "a", "strokes", 64, 0xFFFFFF);
    // Every fourth column is lit and the glyph shrinks to a quarter, so each pixel covers one lit
    // column in four. Reading a single texel instead would give 0 or 255.
    EXPECT_NEAR(screenshot().pixel(32, 32) & 0xFF, 255 / 4, 4);
}

TEST_F(TextFieldTest, DeviceGlyphsLieOnTheScreensPixelsAtAnyScale) {
    const auto field = stage.add<TextField>(200, 40, "Sharp 中文", deviceFontName, 17);
    for (const double scale : {1.0, 0.7, 1.6875}) {
        engine.setViewport({0, 0, 640 * scale, 960 * scale});
        field->setPosition(field->x() + 10.3, 7.7);
        frames(3);
        ASSERT_EQ(field->numQuads(), 7);
        for (const QuadBatch::Entry& quad : field->quads()) {
            const Point corner = engine.toScreen(field->localToGlobal({quad.place.x, quad.place.y}));
            EXPECT_NEAR(corner.x, std::round(corner.x), 0.01);
            EXPECT_NEAR(corner.y, std::round(corner.y), 0.01);
            EXPECT_NEAR(quad.place.width * scale, quad.source.width, 0.01);
        }
    }
}

TEST_F(TextFieldTest, GlyphPagesAreBoundedAndComeBackWhenTheirTextGoes) {
    std::u32string flood;
    for (char32_t character = U'一'; flood.size() < 12'000; ++character)
        flood += character;
    const std::size_t before = gpu().textures.size();
    // The width keeps all 12,000 characters on one line, so none is left out for lying below the
    // box.
    stage.add<TextField>(1e7, 400, utf::encode(flood), deviceFontName, 300);
    frames();
    EXPECT_LE(gpu().textures.size() - before, 40u);

    stage.removeChildren();
    const auto next = stage.add<TextField>(200, 40, "龍龜");
    frames();
    EXPECT_EQ(next->numQuads(), 2);
}

TEST_F(TextFieldTest, DeviceTextOutlastsAFloodOfGlyphsAndALostContext) {
    const Picture empty = screenshot();
    stage.add<TextField>(300, 60, "Hello 世界", deviceFontName, 40, 0xFFCC00);
    const Picture before = screenshot();
    // Without this, two empty pictures would pass the comparison at the end.
    EXPECT_TRUE(before != empty);

    const auto flood = stage.add<TextField>(1e6, 300, "", deviceFontName, 250);
    std::u32string characters;
    for (char32_t character = U'丁'; characters.size() < 60; ++character)
        characters += character;
    flood->setText(utf::encode(characters));
    frames();
    flood->removeFromParent();
    loseContext();
    EXPECT_TRUE(screenshot() == before);
}

} // namespace

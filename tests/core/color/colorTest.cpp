/*
 * Checks the colour tables and the way coloured text gets from markup to the screen. The parser
 * splits a string at its # signs into a base style and segments; a block then makes text fields
 * from the segments, either wrapped to a width or stacked one to a line. A block can take over the
 * place and look of an existing label, which supplies what the markup leaves open. Positions and
 * widths are exact because the tests draw with a font of plain blocks.
 */
#include "core/color/Color.h"

#include "core/color/ColorTxt.h"
#include "core/color/ColorTxt2.h"
#include "core/color/TextFieldC.h"
#include "core/config/AccountInfo.h"
#include "engine/text/utf.h"
#include "support/EngineTest.h"
#include "support/blockFont.h"

#include <set>

namespace {

TEST(Colors, TheSecondRangeAndUnknownGradesFallBack) {
    EXPECT_EQ(Color::StarColor(25), Color::StarColor(5));
    // The numbers lie just outside the two ranges, which end at 6 and 26. Grade 20 doesn't count
    // as a grade 0 of the second range.
    for (const int unknown : {-1, 7, 20, 27})
        EXPECT_EQ(Color::StarColor(unknown), Color::COLOR_WHITE);
    // Not every table repeats for the second range: StarFightTab gives Canvas59 for 2 but Canvas1
    // for 22. Values outside a table give Canvas0 or an empty text.
    const std::pair<std::string, const char*> cases[] = {
        {Color::StarColorStr(22), "0x00ff00"}, {Color::StarHeadTab(26), "Canvas102"},
        {Color::StarTab(6), "Canvas7"},        {Color::StarFightTab(2), "Canvas59"},
        {Color::StarFightTab(22), "Canvas1"},  {Color::StarRankTab(0), "Canvas73"},
        {Color::getAdvanUp(2), "Canvas110"},   {Color::getAdvanDown(9), "Canvas125"},
        {Color::getAdvanUp(10), "Canvas0"},    {Color::getAdvanDown(1), "Canvas0"},
        {Color::RuneDes(3), "蓝色符文"},       {Color::RuneColorDes(4), ""},
    };
    for (const auto& [found, expected] : cases)
        EXPECT_EQ(found, expected);
}

TEST(Colors, MarkupStylesTheTextBeforeAStylePiece) {
    // An unset colour or size means that the markup named none. In the first case the opening
    // style becomes the base for the whole text, while the later one reaches back to B alone; A
    // and C stay without a style of their own.
    struct {
        const char* markup;
        std::optional<std::uint32_t> color;
        std::optional<int> size;
        std::vector<TextSegment> segments;
    } cases[] = {
        {"#24xffffff#A#B#24xff00ff#C", 0xFFFFFF, 24, {{"A"}, {"B", 0xFF00FF, 24}, {"C"}}},
        {"A#0x00ff00", {}, {}, {{"A", 0x00FF00}}},
        {"xff#30x00ff00#A", 0xFF, {}, {{"A"}}}, // the second style has no text to style
        {"A##12.9xff", {}, {}, {{"A"}, {"", 0xFF, 12}}},
        {"box#2x#1x2x3#3xyz", {}, {}, {{"box"}, {"2x"}, {"1x2x3"}, {"3xyz"}}},
        {"Ore#0x00ff00# x60", {}, {}, {{"Ore", 0x00FF00}, {" x60"}}},
        {"Ore#x1.5#", {}, {}, {{"Ore"}, {"x1.5"}, {""}}},
        {"", {}, {}, {}},
    };
    // A size of 0 counts as none, and 12.9 is cut to 12. Pieces such as "2x" or "3xyz" only
    // resemble a style and must stay visible as text.
    for (const auto& c : cases) {
        const ColorMarkup read = parseColorMarkup(c.markup);
        EXPECT_EQ(read.color, c.color) << c.markup;
        EXPECT_EQ(read.size, c.size) << c.markup;
        EXPECT_EQ(read.segments, c.segments) << c.markup;
    }
}

struct ColorTxtTest : EngineTest {
    ColorTxtTest() { registerBlockFont(); }

    // Of one row: a block keeps its size, however many rows it takes.
    Ref<TextField> addLabel(double width) { return stage.add<TextField>(width, 20, "label", gameFontName, 20, 0xAA); }
    static TextField& piece(const Sprite& block, int index) {
        return dynamic_cast<TextField&>(*block.getChildAt(index));
    }
};

TEST_F(ColorTxtTest, TakesALabelsPlaceAndGoesBackToItsLookWithEachMarkup) {
    const auto label = addLabel(300);
    label->setPosition(30, 50);
    const auto block = make<ColorTxt>(label.get());
    // The block puts itself on the label's parent at the label's position and empties the label,
    // so the text isn't drawn twice.
    EXPECT_EQ(block->parent(), &stage);
    EXPECT_EQ(block->y(), 50);
    EXPECT_EQ(label->text(), "");

    block->setTxt("#24xffffff#A#B#24xff00ff#C");
    EXPECT_EQ(piece(*block, 1).color(), 0xFF00FFu);
    EXPECT_EQ(piece(*block, 2).color(), 0xFFFFFFu);
    // Letters are half as wide as their size: A and B take 12 each at size 24, so C starts at 24
    // and the block is 36 wide.
    EXPECT_EQ(piece(*block, 2).x(), 24);
    EXPECT_EQ(block->_width, 36);

    // Markup without a style goes back to the label's own colour and size; the base style of the
    // earlier markup must not linger.
    block->setTxt("plain");
    EXPECT_EQ(block->numChildren(), 1);
    EXPECT_EQ(piece(*block, 0).color(), 0xAAu);
    EXPECT_EQ(piece(*block, 0).fontSize(), 20);
}

TEST_F(ColorTxtTest, WrapsByTheWidthOfItsGlyphs) {
    // The pieces are joined with a bar after each, so a wrong break shows in the failure message.
    // Without expected pieces, the segment must come out whole.
    struct {
        double width;
        std::vector<TextSegment> segments;
        const char* pieces;
        int rows;
    } cases[] = {
        {49, {{"中文字中文"}}, "中文|字中|文|", 3},
        {50, {{"中文字中文"}}, "中文字|中文|", 2}, // half a glyph may stick out
        {60, {{"中文"}, {"字中文"}}, "中文|字|中文|", 2},
        {40, {{"中文"}, {"字"}}, "中文|字|", 2},
        {40, {{"中文"}, {","}}, "中文|,|", 1}, // it hangs over the edge
        {112, {{"stay, "}, {"Rowan"}, {". Here"}}, "stay, |Rowan|. |Here|", 2},
        {106, {{"stay, "}, {"Rowan"}, {". Here"}}, "stay, |Rowan|. Here|", 2}, // the name goes with its full stop
        {60, {{"we don't"}}, "we |don't|", 2},
        {120, {{"one three four"}}, "one three |four|", 2},
        {90, {{"one three four"}}, "one three |four|", 2}, // the blank hangs over the edge
        {70, {{"one "}, {"three"}}, "one |three|", 2},
        {30, {{"three"}}, "thr|ee|", 2},
        {5, {{"中😀"}}, "中|😀|", 2}, // narrower than any glyph
        {640, {{std::string(100, 'a')}}, nullptr, 1},
    };
    // At size 20 a Chinese glyph is 20 wide and a letter 10. Three glyphs end at 60: in a width of
    // 50 the last sticks out by 10, just half of it, and stays; in 49 it moves down. A word wider
    // than the row is broken inside, as in "thr|ee|". The label of 640 isn't wrapped at all,
    // although a hundred letters need 1000.
    for (const auto& c : cases) {
        const auto block = make<ColorTxt>(addLabel(c.width).get());
        block->setTxtArr(c.segments);
        std::string pieces;
        for (int i = 0; i < block->numChildren(); ++i)
            pieces += piece(*block, i).text() + "|";
        EXPECT_EQ(pieces, c.pieces ? c.pieces : c.segments[0].text + "|");
        EXPECT_EQ(block->_row, c.rows) << pieces;
        // Rows are 23 apart at size 20, so the last piece shows that the row count and the layout
        // agree.
        EXPECT_EQ(block->children().back()->y(), (c.rows - 1) * 23) << pieces;
    }
}

TEST_F(ColorTxtTest, TheDeviceFontRunsSmallerAndNeverShowsThePlayersName) {
    AccountInfo::nickName = "Rowan";
    const auto block = make<ColorTxt>();
    block->fontName = deviceFontName;
    block->setTxtArr({{"Hello "}, {"Rowan"}, {"!", 0, 5}});
    EXPECT_EQ(piece(*block, 0).fontSize(), 14);
    // The piece that equals the player's name keeps the game font and the full size of 18, while
    // its neighbours use the device font and shrink.
    EXPECT_EQ(piece(*block, 1).fontName(), gameFontName);
    EXPECT_EQ(piece(*block, 1).fontSize(), 18);
    EXPECT_EQ(piece(*block, 2).fontSize(), 2);
    // Changing the font brings back 18, so the smaller size belongs to the device font and doesn't
    // replace the size asked for.
    piece(*block, 0).setFontName(gameFontName);
    EXPECT_EQ(piece(*block, 0).fontSize(), 18);
}

TEST_F(ColorTxtTest, AFloodOfLargeLettersTakesFewPagesAndLeavesRoomForOtherTexts) {
    std::u32string flood;
    // Builds 6000 different characters, so no glyph can be reused and each would need its own room
    // on a page.
    for (char32_t character = U'一'; flood.size() < 6000; ++character)
        flood += character;
    for (const char* style : {"#300xffffff#", "#120xffffff#", "#30xffffff#"}) {
        const auto notice = stage.add<ColorTxt>();
        notice->setTxt(style + utf::encode(flood));
        frames();
        // Both characters lie beyond the flood's range and need fresh room. Two quads mean that
        // both were drawn after the notice had filled its pages.
        const auto other = stage.add<TextField>(200, 40, "龍龜");
        frames();
        EXPECT_EQ(other->numQuads(), 2);

        // A set keeps each page once, however many glyphs lie on it.
        std::set<Ref<Texture>> pages;
        for (const Ref<DisplayObject>& piece : notice->children())
            for (const QuadBatch::Entry& glyph : dynamic_cast<TextField&>(*piece).quads())
                pages.insert(glyph.texture);
        EXPECT_LE(pages.size(), 4u) << style;
        EXPECT_LE(utf::length(notice->text()), 500u);
        // The text was shortened, and the cut must not fall inside the bytes of one character.
        EXPECT_TRUE(utf::isValid(notice->text()));
        stage.removeChildren();
    }
    // A size of 300 is dropped even for a single letter, while 120 is kept for a short text. The
    // parser also keeps 30 for the whole flood, so a long text doesn't cost a moderate size.
    EXPECT_FALSE(parseColorMarkup("#300xffffff#a").size);
    EXPECT_EQ(parseColorMarkup("#120xffffff#Victory!").size, 120);
    EXPECT_EQ(parseColorMarkup("#30xffffff#" + utf::encode(flood)).size, 30);
}

TEST_F(ColorTxtTest, StacksOneSegmentALine) {
    const auto block = make<ColorTxt2>(addLabel(10).get(), 5);
    block->setTxtArr({{"Attack +10", 0xFF0000, 30}, {"Defence +5"}});
    // The second line starts below the first one's size of 30 plus the gap of 5. Its width of 120
    // goes far beyond the label's 10, since these lines aren't wrapped.
    EXPECT_EQ(piece(*block, 1).y(), 35);
    EXPECT_EQ(piece(*block, 1).color(), 0xAAu);
    EXPECT_EQ(piece(*block, 1).width(), 120);
}

} // namespace

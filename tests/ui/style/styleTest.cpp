/*
 * Checks how style sheets, formatted strings and texture atlases are read and looked up.
 * CssManager and TextureManager are singletons: a test fills them and then queries them, so what
 * is added, removed or disposed earlier in a test decides the later answers. The StringUtil tests
 * are tables of inputs with their results, chosen around the edges of each rule.
 */
#include "core/tables/LanguageConfig.h"
#include "engine/texture/TextureAtlas.h"
#include "ui/style/CssManager.h"
#include "ui/style/StringUtil.h"
#include "ui/style/TextureManager.h"

#include <gtest/gtest.h>

namespace {

TEST(CssManager, ReadsFormatsFirstAndThenTheGroupsItKnows) {
    // The order of entries matters here: the text formats stand last and are still found, while
    // "ok" names the style "bar" before that has been read. "twice" is the name of both a style
    // and a format.
    CssManager::getInstance().initCss(asBytes(R"(<css>
        <component name="Button">
            <s name="ok" upSkin="up" rect="1,2,3,4" textFormat="late" filters="bar"/>
            <s name="twice" upSkin="style"/>
        </component>
        <component name="ScrollBar"><s name="bar" paddingLeft="3" thumbRect="5,6,7,8" trackRect="1,2"/></component>
        <component name="Label"><s name="ignored"/></component>
        <textFormat name="late" size="0" bold="false" align="middle" leading="2"/>
        <textFormat name="twice"/>
    </css>)"));

    const auto ok = CssManager::requireStyle("ok");
    EXPECT_EQ(ok->rect, (Rect{1, 2, 3, 4}));
    EXPECT_FALSE(ok->filters) << "it names an entry that comes later";
    ASSERT_TRUE(ok->textFormat);
    const TextStyle& text = ok->textFormat->text;
    // The sheet's size of 0 and its align "middle" are not taken, so 12 and "left" come out; bold
    // is true although the sheet says "false". Only the leading of 2 is taken over as written.
    EXPECT_EQ(std::tie(text.size, text.bold, text.italic, text.align, text.leading, text.font),
              std::tuple(12, true, false, "left", 2, "Verdana"));

    EXPECT_EQ(CssManager::requireStyle("bar")->thumbRect, (Rect{5, 6, 7, 8}));
    // "1,2" has two numbers instead of four and gives an empty rectangle.
    EXPECT_EQ(CssManager::requireStyle("bar")->trackRect, Rect{});
    // The format of the same name must not replace the style.
    EXPECT_EQ(CssManager::requireStyle("twice")->kind, Style::Kind::button);
    // Label is not among the groups that are read, so its entry leaves no trace.
    EXPECT_FALSE(CssManager::getStyle("ignored"));
    CssManager::delCss("ok");
    EXPECT_FALSE(CssManager::getStyle("ok"));
}

TEST(CssManager, StylesFormNoChainsAndAHugeSheetIsRefused) {
    // All entries share one name, so each finds its predecessor under it.
    const auto readChainOf = [](int count) {
        std::string sheet = "<css><component name='Button'>";
        for (int i = 0; i < count; ++i)
            sheet += "<s name='link' filters='link'/>"; // each names the one before
        CssManager::getInstance().initCss(asBytes(sheet + "</component></css>"));
    };
    readChainOf(10);
    const Ref<const Style> filters = CssManager::requireStyle("link")->filters;
    ASSERT_TRUE(filters);
    // The style that is named loses its own reference, so the depth stays at one however long the
    // sheet is.
    EXPECT_FALSE(filters->filters);
    // An entry has 31 characters, which makes more than nine million for the sheet.
    EXPECT_THROW(readChainOf(300'000), std::runtime_error);
}

TEST(StringUtil, ReadsRectanglesOfExactlyFourNumbers) {
    // Fractions are cut towards zero, hexadecimal and blanks are accepted, and a field that is no
    // number counts as 0. The comma at the end of "1,2,3,4," opens a fifth field, so the whole
    // text is refused.
    const std::pair<const char*, Rect> cases[] = {
        {"10,12,30,8", {10, 12, 30, 8}},
        {"1.9, 0x10 ,-2.7,x", {1, 16, -2, 0}},
        {"1,2,3", {}},
        {"1,2,3,4,", {}},
        {"", {}},
    };
    for (const auto& [text, rect] : cases)
        EXPECT_EQ(StringUtil::parseFormatString(text), rect) << text;
}

TEST(StringUtil, ShortensMoneyWithoutRounding) {
    EXPECT_EQ(StringUtil::formatMoney(9'999), "9999");
    // 129,999 / 10,000 is 12.9999 and shows as 12, as 250,000,000 / 100,000,000 = 2.5 shows as 2.
    // The table supplies the word for the unit. A negative amount is written out in full.
    EXPECT_EQ(StringUtil::formatMoney(129'999), "12" + LanguageConfig::Get(1172));
    EXPECT_EQ(StringUtil::formatMoney(250'000'000), "2" + LanguageConfig::Get(1171));
    EXPECT_EQ(StringUtil::formatMoney(-50'000), "-50000");
}

TEST(StringUtil, RaisesOnlyTheFirstLetter) {
    EXPECT_EQ(StringUtil::firstUpCase("old oak"), "Old oak");
    // A first character of several bytes must stay whole, and the "a" behind it is not the first
    // letter.
    EXPECT_EQ(StringUtil::firstUpCase("英雄a"), "英雄a");
    EXPECT_EQ(StringUtil::firstUpCase(""), "");
}

TEST(StringUtil, KnowsTheShapeOfAnAddress) {
    // Dots, hyphens and underscores may stand before the @, but an underscore not after it, nor a
    // hyphen in the last part. An empty part between dots is refused on either side.
    for (const char* good : {"a@b.c", "first.last-x_1@mail-1.example.org"})
        EXPECT_TRUE(StringUtil::isEmail(good)) << good;
    for (const char* bad :
         {"", "a+b@c.de", "a@b", "a@@b.c", "a@b@c.de", "a@b.c.", ".a@b.c", "a..b@c.de", "@b.c", "a@b_c.de", "a@b.c-d"})
        EXPECT_FALSE(StringUtil::isEmail(bad)) << bad;
}

Ref<TextureAtlas> atlasWith(const std::string& picture) {
    const auto atlas = make<TextureAtlas>(Texture::blank(4, 4));
    atlas->addRegion(picture, {0, 0, 2, 2});
    return atlas;
}

TEST(TextureManager, KeepsTheFirstAtlasOfANameAndDisposesOnlyWhenAsked) {
    TextureManager& manager = TextureManager::getInstance();
    // The test keeps its own references, so it can still ask the textures for their state after
    // the manager has dropped them.
    const auto ui = atlasWith("first"), login = atlasWith("logo");
    manager.addTextureAtls("ui", ui);
    manager.addTextureAtls("ui", atlasWith("second"));
    manager.addTextureAtls("login", login);
    // Choosing a name without an atlas leaves no UI atlas chosen. Asking for a picture then
    // throws, whereas a picture that a chosen atlas lacks comes back empty.
    manager.initUiAtls("unknown");
    EXPECT_THROW(manager.getUiTexture("first"), std::logic_error);

    manager.initUiAtls("ui");
    EXPECT_TRUE(manager.getUiTexture("first"));
    EXPECT_FALSE(manager.getUiTexture("second"));
    EXPECT_TRUE(manager.getTexture("login", "logo"));
    EXPECT_THROW(manager.getTextureAtls(""), std::invalid_argument);

    // With false the atlas leaves the manager but its texture is not disposed. That is why the
    // later destory() reaches "ui" and not "login", and why it also ends the choice of the UI
    // atlas.
    manager.delTextureAtls("login", false);
    EXPECT_FALSE(manager.getTexture("login", "logo"));
    manager.destory();
    EXPECT_FALSE(login->texture()->disposed());
    EXPECT_TRUE(ui->texture()->disposed());
    EXPECT_THROW(manager.getUiTexture("first"), std::logic_error);
}

} // namespace

/*
 * Builds controls from small pieces of layout XML and checks what the attributes turn into,
 * including odd, absent and wrong ones. The Factory fixture registers an atlas, wraps the XML of a
 * control in a layout that names it, and hands back the finished control in its expected type.
 * Layout parses and CreatePanel builds, so the limits on size and the reuse of parsed files are
 * checked on Layout itself. The atlas named last is remembered between layouts, which makes the
 * order of builds matter where a layout names none.
 */
#include "ui/layout/CreatePanel.h"

#include "core/assets/GAssetsMgr.h"
#include "engine/data/compression.h"
#include "engine/text/TextField.h"
#include "engine/texture/TextureAtlas.h"
#include "support/UiTest.h"
#include "ui/style/CssManager.h"
#include "ui/widgets/Bitmap9Ex.h"
#include "ui/widgets/ButtonEx.h"
#include "ui/widgets/CustomButton.h"
#include "ui/widgets/Panel.h"
#include "ui/widgets/Scale9Button.h"

#include <gmock/gmock.h>

namespace {

class Factory : public UiTest {
protected:
    // Both regions measure 30 by 20, so a control that takes its size from the texture can be told
    // from one that obeys the 200 by 150 of placed.
    Factory() {
        house->addRegion("door", {0, 0, 30, 20});
        house->addRegion("gate", {30, 0, 30, 20});
        GAssetsMgr::getInstance().addTextureAtlas("house", house);
    }

    static Ref<Sprite> build(const std::string& controls, const std::string& atlas = "house") {
        return CreatePanel::getComponent2(
            Layout(asBytes("<ui textureAtlsName='" + atlas + "'><component type='Sprite' name='top' x='1.5'>" +
                           controls + "</component></ui>")));
    }

    // Throws if the control is of another type or if no child is called it, since the cast gives
    // null in both cases. A wrong kind therefore ends the test before the null could be used.
    template <class T>
    static Ref<T> one(const std::string& attributes, const std::string& atlas = "house") {
        const auto control = std::dynamic_pointer_cast<T>(
            build("<component name='it' " + attributes + "/>", atlas)->getChildByName("it"));
        if (!control)
            throw std::runtime_error("another kind of control was built");
        return control;
    }

    const Ref<TextureAtlas> house = make<TextureAtlas>(Texture::blank(64, 64));
    // Mixes awkward spellings: 9.5 is expected as 10, the hexadecimal 0x14 as 20 and 200.4 as 200,
    // while a scaleX of NaN leaves the width alone. Where scaleY counts, the height is 150 * 2 =
    // 300.
    const std::string placed = " x='9.5' y='0x14' width='200.4' height='150' scaleX='NaN' scaleY='2' visible='true' ";
};

TEST_F(Factory, BuildsButtonsOfTheKindThatTheirStyleAsksFor) {
    const auto button = one<Scale9Button>(placed + R"(type="Button" styleName="Button1" text="Go" size="20"
        color="0xFF8000" labelHAlign="right" labelVAlign="middle" scaleWhenDown="0.9" enabled="true" useFilter="true")");
    EXPECT_EQ(button->bounds(), (Rect{10, 20, 200, 300}));
    EXPECT_EQ(button->text(), "Go");
    EXPECT_EQ(button->fontName(), "QL_Font");
    // The font size grows from the 20 of the layout to 24, for buttons and labels alike.
    EXPECT_EQ(button->fontSize(), 24);
    EXPECT_EQ(button->fontColor(), 0xFF8000);
    EXPECT_EQ(button->textHAlign(), HAlign::right);
    EXPECT_EQ(button->textVAlign(), VAlign::center);
    EXPECT_EQ(button->scaleWhenDown, 0.9);
    EXPECT_TRUE(button->enabled() && button->isFilter && button->visible());

    CssManager::addCss("plain", {.upSkin = "Button_upSkin"});
    const auto plain = one<ButtonEx>(placed + "type='Button' styleName='plain' enabled='TRUE'");
    // This kind keeps the width of its skin and ignores the 200 of the layout.
    EXPECT_EQ(plain->width(), plain->upState()->frame().width);
    // Only the lower-case true switches a control on; TRUE counts as false.
    EXPECT_FALSE(plain->enabled());

    const auto custom = one<CustomButton>(placed + "type='CustomButton' upTexture='door' downTexture='gate'");
    // The size comes from the texture, 30 by 20, and scaleY 2 then makes the height 40.
    EXPECT_EQ(custom->bounds(), (Rect{10, 20, 30, 40}));
    EXPECT_EQ(custom->downState(), house->getTexture("gate"));
}

TEST_F(Factory, BuildsLabels) {
    const auto label = one<TextField>(placed + "type='Label' text='A &amp; B' size='20' font='Arial' HAlign='middle'");
    // A label ignores scaleY, so its height stays at 150.
    EXPECT_EQ(label->bounds(), (Rect{10, 20, 200, 150}));
    EXPECT_EQ(label->text(), "A & B");
    // Neither the font Arial nor HAlign='middle' takes effect: the text gets the game's font and
    // stays at the left.
    EXPECT_EQ(
        label->format(),
        (TextFormat{
            .fontName = "QL_Font", .size = 24, .hAlign = HAlign::left, .vAlign = VAlign::top, .autoScale = true}));
    EXPECT_FALSE(label->touchable);

    // A name of the form Custom_Verdana_x does get its own font through. With no visible attribute
    // the control starts hidden.
    const auto custom = one<TextField>("type='Label' size='20' font='Custom_Verdana_x'");
    EXPECT_EQ(custom->fontName(), "Verdana");
    EXPECT_EQ(custom->fontSize(), 24);
    EXPECT_FALSE(custom->visible());
}

TEST_F(Factory, BuildsBackgroundsPicturesAndContainers) {
    const auto canvas = one<Canvas>(placed + "type='Canvas' styleName='Canvas79'");
    EXPECT_EQ(canvas->bounds(), (Rect{10, 20, 200, 300}));
    EXPECT_EQ(canvas->styleName(), "Canvas79");
    EXPECT_FALSE(canvas->touchable);

    const auto panel = one<Panel>(placed + "type='Panel' styleName='Nothing'");
    // A panel, unlike the canvas above, does not stretch by scaleY. The height is compared with a
    // tolerance because it is a floating-point result.
    EXPECT_NEAR(panel->height(), 150, 1e-9);
    EXPECT_FALSE(panel->hasCloseBtn());

    const auto slices = one<Bitmap9Ex>(placed + "type='Bitmap9Ex' texture='door' scale9Rect='5,5,2,2'");
    EXPECT_EQ(slices->bounds(), (Rect{10, 20, 200, 300}));
    EXPECT_EQ(slices->scale9Rect, (Rect{5, 5, 2, 2}));
    EXPECT_TRUE(slices->touchable);
    EXPECT_EQ(one<BitmapEx>(placed + "type='BitmapEx' texture='door' autoSize='true'")->bounds(),
              (Rect{10, 20, 30, 40}));
    // A texture that the atlas lacks is no error for a picture; its name is kept on the control.
    EXPECT_EQ(one<BitmapEx>("type='BitmapEx' texture='later'")->textureName, "later");

    // A scale of 0 is treated like none and becomes 1.
    EXPECT_EQ(one<Sprite>("type='EmptyContainer' scaleX='0'")->scaleX(), 1);
    const auto nested =
        build("<component type='Sprite' name='in' y='2.5'><component type='Label' name='deep'/></component>");
    EXPECT_EQ(nested->name, "top");
    // Containers keep fractions of a pixel, unlike the controls above, where 9.5 became 10. The
    // offsets 1.5 and 2.5 of the two levels add up to the place of the innermost control.
    EXPECT_EQ(nested->findByName("deep")->localToGlobal({}), (Point{1.5, 2.5}));
}

TEST_F(Factory, ALayoutWithoutAnAtlasUsesThatOfTheLastOne) {
    // Built only to make house the atlas used last.
    build("");
    EXPECT_EQ(one<BitmapEx>("type='BitmapEx' texture='door'", "")->texture(), house->getTexture("door"));
}

TEST_F(Factory, OrdersSiblingsOneMoveAtATime) {
    // The indices are applied one after the other and not sorted. For 2310, putting A at 2, B at
    // 3, C at 1 and D at 0 in turn gives DACB, where a sort would give DCAB. An index past the
    // end, such as 9, means the last place.
    const std::pair<std::string, const char*> cases[] = {{"2310", "DACB"}, {"0123", "ABCD"}, {"9012", "BCDA"}};
    for (const auto& [indices, order] : cases) {
        std::string controls, drawn;
        for (int i = 0; i < 4; ++i)
            controls +=
                std::string("<component type='EmptyContainer' name='") + "ABCD"[i] + "' index='" + indices[i] + "'/>";
        const Ref<Sprite> top = build(controls);
        for (const Ref<DisplayObject>& child : top->children())
            drawn += child->name;
        EXPECT_EQ(drawn, order) << indices;
    }
}

TEST_F(Factory, FailsWithTheNamesOfTheControlAndOfWhatItLacks) {
    // The style itself exists, but one of its skins does not, so the failure comes while the
    // button is being built.
    CssManager::addCss("torn", {.rect = {1, 1, 1, 1}, .upSkin = "Button_upSkin", .downSkin = "Lacking"});
    for (const char* attributes : {"type='Lacking'", "type='Canvas' styleName='Lacking'",
                                   "type='Button' styleName='Lacking'", "type='Button' styleName='torn'"})
        EXPECT_THAT([&] { one<DisplayObject>(attributes); },
                    testing::ThrowsMessage<std::runtime_error>(testing::ContainsRegex("^it: .*\"Lacking\"")));
}

// Refusal has to come from the parsing in Layout's constructor, before any control is built. Depth
// and number of siblings are limited separately: 1000 levels with one sibling fail, and so do
// 40,000 siblings at one level.
TEST(Layout, RefusesWhatIsTooDeepOrTooWideToBuild) {
    const struct {
        int depth, siblings;
        bool accepted;
    } cases[] = {{30, 2000, true}, {1000, 1, false}, {50'000, 1, false}, {1, 40'000, false}};
    for (const auto& c : cases) {
        std::string text = "<layout>";
        // Writes all opening tags, then the siblings at the innermost level, then as many closing
        // tags as were opened, so the text is well formed at any depth.
        for (const auto& [count, part] : {std::pair{c.depth, "<component type='Sprite'>"},
                                          {c.siblings, "<component type='Sprite'/>"},
                                          {c.depth, "</component>"}})
            for (int i = 0; i < count; ++i)
                text += part;
        text += "</layout>";
        if (c.accepted)
            EXPECT_NO_THROW(CreatePanel::getComponent2(Layout(asBytes(text))));
        else
            EXPECT_THROW(Layout{asBytes(text)}, std::runtime_error) << c.depth << " deep, " << c.siblings;
    }
}

TEST(Layout, AFileIsParsedOnceAndAnUpdatedOneAnew) {
    // Makes the bytes as fromFile takes them: deflated, with a byte order mark before the XML that
    // the parser has to get past.
    const auto fileNamed = [](const std::string& name) {
        return std::make_shared<const Bytes>(compression::deflate(asBytes("\xEF\xBB\xBF<ui name='" + name + "'/>")));
    };
    const SharedBytes file = fileNamed("old");
    const Ref<const Layout> first = Layout::fromFile(file);
    EXPECT_EQ(Layout::fromFile(fileNamed("new"))->name(), "new");
    // Compares pointers: the same bytes give the very same Layout again, even after another one
    // was parsed in between.
    EXPECT_EQ(Layout::fromFile(file), first);
}

} // namespace

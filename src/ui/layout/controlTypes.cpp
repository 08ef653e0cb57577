#include "ui/layout/controlTypes.h"

#include "core/color/TextFieldC.h"
#include "ui/lists/GridList.h"
#include "ui/lists/TabBar.h"
#include "ui/style/CssManager.h"
#include "ui/style/StringUtil.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Bitmap9Ex.h"
#include "ui/widgets/ButtonEx.h"
#include "ui/widgets/CustomButton.h"
#include "ui/widgets/Panel.h"
#include "ui/widgets/Scale9Button.h"
#include "ui/widgets/textureSearch.h"

namespace {

// Labels and captions are drawn this much larger than their layout says.
constexpr double addedFontSize = 4;

void applyPlace(DisplayObject& control, const Element& element) {
    control.setPosition(element.rounded("x"), element.rounded("y"));
    control.setRotation(element.number("rotation"));
    control.setVisible(element.flag("visible"));
}

void applySize(DisplayObject& control, const Element& element) {
    control.setSize(element.rounded("width"), element.rounded("height"));
}

void applyScale(DisplayObject& control, const Element& element) {
    control.setScaleX(element.scale("scaleX"));
    control.setScaleY(element.scale("scaleY"));
}

Ref<CaptionButton> makeStyledButton(const Element& element) {
    const Ref<const Style> style = CssManager::requireStyle(element.text("styleName"));
    if (style->isPlain()) {
        const TextureManager& skins = TextureManager::getInstance();
        return make<ButtonEx>(skins.requireUiTexture(style->upSkin), "", skins.getUiTexture(style->downSkin));
    }
    const auto button = make<Scale9Button>(style);
    applySize(*button, element);
    button->isFilter = element.flag("useFilter");
    return button;
}

// Any word but those of the two edges leaves a caption centred.
void alignCaption(CaptionButton& button, const Element& element) {
    if (const std::string_view word = element.text("labelHAlign"); word == "left" || word == "right")
        button.setTextHAlign(hAlignNamed(word));
    if (const std::string_view word = element.text("labelVAlign"); word == "top" || word == "bottom")
        button.setTextVAlign(vAlignNamed(word));
}

Ref<DisplayObject> buildButton(const Element& element, std::string_view) {
    const Ref<CaptionButton> button = makeStyledButton(element);
    button->scaleWhenDown = element.number("scaleWhenDown");
    button->alphaWhenDisabled = element.number("alphaWhenDisabled");
    button->setEnabled(element.flag("enabled"));
    button->setUseHandCursor(element.flag("useHandCursor"));
    button->setFontName(gameFontName);
    button->setFontSize(element.whole("size") + addedFontSize);
    button->setFontColor(element.color("color"));
    button->setFontBold(element.flag("bold"));
    alignCaption(*button, element);
    button->setText(element.text("text"));
    applyPlace(*button, element);
    applyScale(*button, element);
    return button;
}

Ref<DisplayObject> buildCanvas(const Element& element, std::string_view) {
    const std::string_view styleName = element.text("styleName");
    CssManager::requireStyle(styleName);
    const auto canvas = make<Canvas>();
    canvas->setStyle(styleName);
    canvas->touchable = element.flag("enabled");
    applySize(*canvas, element);
    applyPlace(*canvas, element);
    applyScale(*canvas, element);
    return canvas;
}

Ref<DisplayObject> buildPanel(const Element& element, std::string_view) {
    const auto panel = make<Panel>();
    panel->setStyle(element.text("styleName"));
    panel->setHasCloseBtn(element.flag("hasCloseBtn"));
    panel->touchable = element.flag("enabled");
    applySize(*panel, element);
    applyPlace(*panel, element);
    return panel;
}

Ref<DisplayObject> filled(const Ref<BitmapEx>& holder, const Element& element, std::string_view atlasName) {
    applySize(*holder, element);
    if (const std::string_view picture = element.text("texture"); textureSearch::namesAPicture(picture))
        holder->autoSearchTexture(picture, atlasName);
    holder->enableAutoSize(element.flag("autoSize"));
    holder->touchable = element.text("enabled") != "false";
    applyPlace(*holder, element);
    applyScale(*holder, element);
    return holder;
}

Ref<DisplayObject> buildBitmapEx(const Element& element, std::string_view atlasName) {
    return filled(make<BitmapEx>(), element, atlasName);
}

Ref<DisplayObject> buildBitmap9Ex(const Element& element, std::string_view atlasName) {
    const auto holder = make<Bitmap9Ex>();
    holder->scale9Rect = element.rect("scale9Rect");
    return filled(holder, element, atlasName);
}

// "Custom_Arial" names the font Arial; anything else means the game's own.
std::string_view fontOf(const Element& label) {
    const std::string_view font = label.text("font");
    return font.find("Custom_") == font.npos ? gameFontName : StringUtil::split(font, "_")[1];
}

Ref<DisplayObject> buildLabel(const Element& element, std::string_view) {
    const auto label = make<TextFieldC>(element.whole("width"), element.whole("height"), element.text("text"),
                                        TextFormat{.fontName = std::string(fontOf(element)),
                                                   .size = element.whole("size") + addedFontSize,
                                                   .color = element.color("color"),
                                                   .bold = element.flag("bold"),
                                                   .hAlign = hAlignNamed(element.text("HAlign")),
                                                   .vAlign = vAlignNamed(element.text("VAlign")),
                                                   .autoScale = true});
    label->touchable = element.flag("enabled");
    applyPlace(*label, element);
    return label;
}

Point wholePoint(const Element& element, const char* x, const char* y) {
    return {static_cast<double>(element.whole(x)), static_cast<double>(element.whole(y))};
}

Ref<DisplayObject> buildCustomButton(const Element& element, std::string_view atlasName) {
    const std::string_view up = element.text("upTexture"), down = element.text("downTexture");
    const auto button = make<CustomButton>(textureSearch::find(up, atlasName).texture);
    // Without two names the button would not search, and so never find its picture again after a reload.
    if (textureSearch::namesAPicture(up))
        button->autoSearchTexture(up, down.empty() ? up : down, atlasName);
    button->upTextureXY = wholePoint(element, "upTextureX", "upTextureY");
    button->downTextureXY = wholePoint(element, "downTextureX", "downTextureY");
    button->autoSize = element.flag("autoSize");
    applyPlace(*button, element);
    applyScale(*button, element);
    return button;
}

Ref<DisplayObject> buildEmptyContainer(const Element& element, std::string_view) {
    const auto scaleOr1 = [&](const char* attribute) {
        const double scale = element.number(attribute);
        return scale == 0 ? 1 : scale;
    };
    const auto container = make<Sprite>();
    applyPlace(*container, element);
    container->setScaleX(scaleOr1("scaleX"));
    container->setScaleY(scaleOr1("scaleY"));
    return container;
}

// The grid lies at the picture's far corner, so a cell shows the picture at its own size.
std::optional<Scale9Textures> cellLook(std::string_view atlasName, std::string_view name) {
    const Ref<Texture> picture = TextureManager::getInstance().getTexture(atlasName, name);
    if (!picture)
        return std::nullopt;
    return Scale9Textures(picture, {picture->frame().width, picture->frame().height, 2, 2});
}

Ref<DisplayObject> buildGridList(const Element& element, std::string_view atlasName) {
    const auto list = make<GridList>();
    list->setPosition(element.rounded("x"), element.rounded("y"));
    applySize(*list, element);
    list->setClipRect(Rect{0, 0, list->width(), list->height()});
    list->setRender(element.text("cellRender"));
    list->colCount = element.whole("colCount");
    list->colWidth = element.whole("colWidth");
    list->rowCount = element.whole("rowCount");
    list->rowHeight = element.whole("rowHeight");
    list->horizonGap = element.whole("horizonGap");
    list->verticalGap = element.whole("verticalGap");
    list->dataCount = element.whole("dataCount");
    list->scrollSize = element.whole("scrollSize");
    list->selectTexture = cellLook(atlasName, element.text("selectTexture"));
    list->setUpTexture(cellLook(atlasName, element.text("upTexture")));
    list->setScrollBarPolicy(element.text("scrollBarPolicy"));
    list->setShowBar(element.flag("showBar"));
    list->setVisible(element.flag("visible"));
    return list;
}

Ref<DisplayObject> buildTabBar(const Element& element, std::string_view) {
    const auto bar = make<TabBar>();
    bar->setPosition(element.whole("x"), element.whole("y"));
    bar->setSize(element.whole("width"), element.whole("height"));
    bar->color = element.color("color");
    bar->direction = element.text("direction");
    bar->setEnabled(element.flag("enabled"));
    bar->fontName = gameFontName;
    bar->fontSize = element.whole("fontSize");
    bar->gap = element.whole("gap");
    bar->setStyle(element.text("styleName"));
    const auto labels = StringUtil::split(element.text("labels"), ",");
    bar->setLabels({labels.begin(), labels.end()});
    bar->setSelectedIndex(element.whole("selectedIndex"));
    bar->setVisible(element.flag("visible"));
    return bar;
}

constexpr struct {
    std::string_view type;
    ControlBuilder build;
} controlTypes[] = {
    {"Label", buildLabel},       {"Canvas", buildCanvas},
    {"BitmapEx", buildBitmapEx}, {"Bitmap9Ex", buildBitmap9Ex},
    {"Button", buildButton},     {"CustomButton", buildCustomButton},
    {"Panel", buildPanel},       {"EmptyContainer", buildEmptyContainer},
    {"GridList", buildGridList}, {"TabBar", buildTabBar},
};

} // namespace

ControlBuilder findControlBuilder(std::string_view type) {
    for (const auto& each : controlTypes)
        if (each.type == type)
            return each.build;
    return nullptr;
}

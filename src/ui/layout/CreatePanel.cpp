#include "ui/layout/CreatePanel.h"

#include "engine/base/singleton.h"
#include "ui/layout/controlTypes.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Scale9Button.h"

#include <algorithm>
#include <stdexcept>

namespace {

Ref<Sprite> buildContainer(const Element& element, std::string_view atlasName);

Ref<DisplayObject> buildControl(const Element& element, std::string_view atlasName) {
    const std::string_view type = element.text("type");
    if (type == "Sprite")
        return buildContainer(element, atlasName);
    const ControlBuilder build = findControlBuilder(type);
    if (!build)
        throw std::runtime_error("No control is of the type \"" + std::string(type) + '"');
    Ref<DisplayObject> control = build(element, atlasName);
    control->name = element.text("name");
    return control;
}

// One move after the other, each of the first child of that name: layouts count on the outcome of this very sequence.
void putInOrder(Sprite& container, const std::vector<Element>& elements) {
    for (const Element& element : elements)
        container.setChildIndex(container.getChildByName(element.text("name")).get(),
                                std::clamp(element.whole("index"), 0, container.numChildren() - 1));
}

Ref<Sprite> buildContainer(const Element& element, std::string_view atlasName) {
    const auto container = make<Sprite>();
    if (element.text("type") == "Sprite") {
        container->name = element.text("name");
        container->setPosition(element.number("x"), element.number("y"));
    }
    const std::vector<Element> elements = element.children();
    for (const Element& child : elements) {
        try {
            container->addChild(buildControl(child, atlasName));
        } catch (const std::exception& error) {
            throw std::runtime_error(std::string(child.text("name")) + ": " + error.what());
        }
    }
    putInOrder(*container, elements);
    return container;
}

} // namespace

Ref<Sprite> CreatePanel::getComponent2(const Layout& layout) {
    static auto& atlsName = forever(new std::string);
    if (!layout.atlasName().empty())
        atlsName = layout.atlasName();
    return buildContainer(layout.top(), atlsName);
}

Ref<Scale9Button> CreatePanel::getBtn(std::string_view styleName, Ref<Scale9Button> button) {
    const Ref<const Style> style = CssManager::requireStyle(styleName);
    if (!button)
        button = make<Scale9Button>(style);
    else
        button->setStyle(styleName);
    if (style->kind == Style::Kind::tabBar)
        button->selectedState = TextureManager::getInstance().cutUiTexture(style->selectedUpSkin, style->rect);
    button->scaleWhenDown = 0.9;
    button->alphaWhenDisabled = 1;
    button->setEnabled(true);
    button->setFontColor(0xFFFFFF);
    button->setFontName(gameFontName);
    button->setFontSize(12);
    button->setText("");
    button->setVisible(true);
    return button;
}

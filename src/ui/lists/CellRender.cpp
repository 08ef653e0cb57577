#include "ui/lists/CellRender.h"

#include "engine/base/singleton.h"
#include "ui/widgets/Scale9Image.h"

#include <map>
#include <stdexcept>

namespace {

using Classes = std::map<std::string, CellRender::Class, std::less<>>;

Classes& classes() {
    static auto& known = forever(new Classes{{"CellRender", CellRender::classOf<CellRender>}});
    return known;
}

} // namespace

void CellRender::registerClass(std::string_view className, Class cellClass) {
    classes().insert_or_assign(std::string(className), cellClass);
}

CellRender::Class CellRender::classNamed(std::string_view className) {
    const auto found = classes().find(className);
    if (found == classes().end())
        throw std::runtime_error("No cell class is named \"" + std::string(className) + '"');
    return found->second;
}

void CellRender::setStyle(std::optional<Scale9Textures> upLook, std::optional<Scale9Textures> selectedLook) {
    upTexture = std::move(upLook);
    selectTexture = std::move(selectedLook);
    drawBackground();
}

void CellRender::setSelected(bool value) {
    selected_ = value;
    drawBackground();
}

void CellRender::setWidth(double value) {
    width_ = value;
    drawBackground();
}

void CellRender::setHeight(double value) {
    height_ = value;
    drawBackground();
}

void CellRender::drawBackground() {
    const std::optional<Scale9Textures>& look = selected_ ? selectTexture : upTexture;
    if (look && !background) {
        background = make<Scale9Image>(*look);
        addChildAt(background, 0);
    }
    if (!background)
        return;
    background->setAlpha(look ? 1 : 0); // it goes on taking the cell's touches
    if (look)
        background->setTextures(*look);
    if (width_)
        background->setWidth(*width_);
    if (height_)
        background->setHeight(*height_);
}

void CellRender::dispose() {
    removeChild(std::exchange(background, nullptr), true);
    upTexture.reset();
    selectTexture.reset();
    Sprite::dispose();
}

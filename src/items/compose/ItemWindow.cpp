#include "items/compose/ItemWindow.h"

#include "core/assets/ColorImageMgr.h"
#include "core/tables/LanguageConfig.h"
#include "tips/tipDisplay.h"

void ItemWindow::setUp(int popKey, std::string_view layoutFile) {
    setKey(popKey);
    PopManager::getInstance().registerChildPopcon(PopKey::MAINVIEW, popKey);
    addChild(makeVeil(ColorImageMgr::ALPHA_BLACK_D9));
    // The main screen holds this atlas too, but not while a window covers it.
    atlasName = "main";
    loadTextureAltas({"main/main.png", "main/main.xml"},
                     {this, [this, file = std::string(layoutFile)] { setUiRPath(file); }});
}

void ItemWindow::initView() {
    PopContainer::initView();
    shrinkLongTexts(*this);
    fillIfOpen();
}

void ItemWindow::bindButton(std::string_view buttonName, int faceText, const TouchHandler& onTap) {
    setText(buttonName, LanguageConfig::Get(faceText));
    bindTouchEvent(buttonName, onTap);
}

void ItemWindow::setIsPop(bool open) {
    PopContainer::setIsPop(open);
    if (open)
        fillIfOpen();
}

// A window that comes back from the stack has given its pictures away, and `setIsPop` hears nothing of it.
void ItemWindow::popUp(Sprite& layer) {
    const bool wasStacked = !isPop();
    PopContainer::popUp(layer);
    if (wasStacked)
        fillIfOpen();
}

void ItemWindow::fillIfOpen() {
    if (isPop() && skin())
        fill();
}

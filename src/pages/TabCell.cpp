/*
 * Draws a tab from an entry that it shares with others. `setData` brings name, selected state and
 * count to the button, so a change to the entry shows only when it is called again; `dispose`
 * writes back to the entry.
 */
#include "pages/TabCell.h"

#include "engine/text/TextField.h"
#include "pages/ContentPopDic.h"
#include "ui/layout/CreatePanel.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Canvas.h"

namespace {

constexpr std::string_view tabStyle = "TabBar";

Scale9Textures upSkin() {
    const Ref<const Style> style = CssManager::requireStyle(tabStyle);
    return TextureManager::getInstance().cutUiTexture(style->upSkin, style->rect);
}

} // namespace

// The base class needs its skin at construction, so a free function reads it from the style before
// this object has any members.
TabCell::TabCell() : Scale9Button(upSkin()) {}

std::string TabCell::nameOf(int key) {
    return "tab_" + std::to_string(key);
}

void TabCell::init() {
    Scale9Button::init();
    CreatePanel::getBtn(tabStyle, share(this));
    setSize(125, 59);
    setFontSize(26);
    setTextBounds({0, 8, 125, 51}); // clear of the badge
    scaleWhenDown = 1;
}

void TabCell::setData(const Ref<TabEntry>& value) {
    entry = value;
    // The name follows the entry, so a cell that is given other data is found under the new key.
    name = nameOf(entry->key);
    setText(entry->name);
    if (selected() != entry->isSelected)
        setSelected(entry->isSelected);
    showCount(entry->msgNum);
}

void TabCell::showCount(int count) {
    if (!badge && count > 0) {
        badge = add<Canvas>();
        badge->setStyle("Canvas96");
        badge->setSize(38, 40);
        // The badge sticks out of the 125-wide button: 5 above its top and, as 88 + 38 = 126, 1
        // beyond its right edge.
        badge->setPosition(88, -5);
        badgeText = badge->add<TextField>(50, 30, "", gameFontName, 22, 0xFFFFFF);
        badgeText->name = "count";
        badgeText->setPosition(-9, 1);
    }
    if (badge) {
        // Once made, the badge is only hidden at 0 and is used again for the next count.
        badge->setVisible(count > 0);
        badgeText->setText(std::to_string(count));
    }
}

void TabCell::dispose() {
    // Clearing `entry` first means that a second call cannot take away a mark set since.
    if (const Ref<TabEntry> left = std::exchange(entry, nullptr))
        left->isSelected = false;
    Scale9Button::dispose();
}

/*
 * Builds a button for each label that isn't empty and shares the bar's length out among them. The
 * lists of labels and tabs run in parallel, with null for an empty label, so one index fits both.
 * Each setLabels drops the old buttons, makes new ones, lays them out and marks the selected one
 * again. A tap selects first and then sends its event.
 */
#include "ui/lists/TabBar.h"

#include "engine/base/numbers.h"
#include "engine/display/TouchEvent.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"

#include <algorithm>

namespace {

constexpr std::uint32_t selectedColor = 0xFFFFFF, unselectedColor = 0x261D0E;

Style defaultStyle() {
    return {.kind = Style::Kind::tabBar,
            .name = "TabBarNo",
            .upSkin = "TabBar_upSkin",
            .downSkin = "TabBar_downSkin",
            .selectedUpSkin = "TabBar_selectSkin"};
}

// A style without a grid is cut through the middle.
Scale9Textures cut(const std::string& skin, const Style& style) {
    const Ref<Texture> picture = TextureManager::getInstance().requireUiTexture(skin);
    const Rect& frame = picture->frame();
    // A frame of 40 by 30 gives a square of 2 by 2 at 19, 14, so that only the middle stretches
    // and the corners keep their shape.
    const Rect middle{roundHalfUp(frame.width / 2) - 1, roundHalfUp(frame.height / 2) - 1, 2, 2};
    return {picture, style.isPlain() ? middle : style.rect};
}

} // namespace

void TabBar::setStyle(std::string_view styleName) {
    const Ref<const Style> named = CssManager::getStyle(styleName);
    const Style style = named ? *named : defaultStyle();
    // Only tabs built from now on take these skins; standing ones keep theirs until setLabels
    // runs.
    skins = Skins{cut(style.upSkin, style), cut(style.downSkin, style), cut(style.selectedUpSkin, style)};
}

void TabBar::setLabels(std::vector<std::string> value) {
    removeTabs();
    labels_ = std::move(value);
    for (const std::string& label : labels_)
        tabs.push_back(label.empty() ? nullptr : makeTab(label));
    layout();
}

Ref<Scale9Button> TabBar::makeTab(const std::string& label) {
    if (!skins)
        setStyle({});
    const auto tab = add<Scale9Button>(skins->up, label, skins->down);
    tab->selectedState = skins->selected;
    tab->setFontBold(true);
    tab->setFontName(fontName);
    tab->setFontSize(fontSize);
    tab->setFontColor(color);
    tab->addTouchListener({this, &TabBar::onTabTouch});
    return tab;
}

void TabBar::layout() {
    const auto count = std::ranges::count_if(tabs, [](const Ref<Scale9Button>& tab) { return tab != nullptr; });
    if (count == 0)
        return;
    const bool vertical = direction == VERTICAL;
    // Three tabs with gaps of 2 in a width of 300 get (300 - 4) / 3, rounded to 99, and stand at
    // 0, 101 and 202. Rounding can leave the row a little longer or shorter than the bar.
    const double side = roundHalfUp(((vertical ? height_ : width_) - gap * (count - 1.0)) / count);
    double place = 0;
    for (const Ref<Scale9Button>& tab : tabs) {
        if (!tab)
            continue;
        tab->setSize(vertical ? width_ : side, vertical ? side : height_);
        tab->setPosition(vertical ? 0 : place, vertical ? place : 0);
        place += side + gap;
    }
    // The index outlives the buttons, so a new set of tabs needs its selected look applied again.
    setSelectedIndex(selectedIndex_);
}

void TabBar::setSelectedIndex(int index) {
    // The old tab is reset before the new one is marked, so choosing the same index twice leaves
    // it selected.
    if (const Ref<Scale9Button> before = getBtn(std::exchange(selectedIndex_, index))) {
        before->setFontColor(unselectedColor);
        before->setSelected(false);
    }
    if (const Ref<Scale9Button> tab = getBtn(index)) {
        tab->setFontColor(selectedColor);
        tab->setSelected(true);
    }
}

void TabBar::onTabTouch(TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::ended);
    const auto tapped = std::ranges::find(tabs, event.currentTarget, &Ref<Scale9Button>::get);
    if (!touch || touch->lost || tapped == tabs.end() || !(*tapped)->enabled())
        return;
    // A copy, because a handler of the event may replace the labels. When a label occurs twice,
    // the index of the first one is selected and sent.
    const std::string label = labels_[tapped - tabs.begin()];
    const int index = static_cast<int>(std::ranges::find(labels_, label) - labels_.begin());
    setSelectedIndex(index);
    dispatchEventWith(TabBarEvent::TabBarItemClick, TabBarEvent{index, label}, true);
    event.stopImmediatePropagation();
}

Ref<Scale9Button> TabBar::getBtn(int index) const {
    return index >= 0 && index < std::ssize(tabs) ? tabs[index] : nullptr;
}

void TabBar::delBtn(int index) {
    // The button stays in the list of tabs, so getBtn still finds it and removeTabs destroys it
    // later.
    if (const Ref<Scale9Button> tab = getBtn(index)) {
        tab->removeTouchListener({this, &TabBar::onTabTouch});
        removeChild(tab);
    }
}

void TabBar::setGray(int index) {
    if (const Ref<Scale9Button> tab = getBtn(index))
        tab->setEnabled(false);
}

void TabBar::cancelGray(int index) {
    if (const Ref<Scale9Button> tab = getBtn(index))
        tab->setEnabled(true);
}

void TabBar::removeTabs() {
    // The list is emptied before the buttons go, so getBtn finds none that is being destroyed.
    for (const Ref<Scale9Button>& tab : std::exchange(tabs, {})) {
        if (!tab)
            continue;
        removeChild(tab);
        tab->destory();
    }
}

void TabBar::destory() {
    removeTabs();
    labels_.clear();
    skins.reset();
}

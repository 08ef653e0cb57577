/*
 * Connects the decompose list, its filter and its two buttons to the shared selection in
 * `decomposing`. Taps and "select all" change the selection, then fill() draws rows and count from
 * it. An opening resets the ticks to the state of the "select all" button, which outlasts a
 * closing.
 */
#include "growth/materials/YLDecomposeView.h"

#include "core/tables/LanguageConfig.h"
#include "growth/materials/decomposeRules.h"
#include "growth/materials/decomposing.h"
#include "tips/warn.h"

namespace {

constexpr int lockedText = 1680;

} // namespace

void YLDecomposeView::onInitView() {
    list = make<YLDecomposeList>();
    replaceElement(list, q("_list"));
    list->onSelect({this, &YLDecomposeView::pick});
    offerFilters({.name = "_select_decompose", .entries = 4, .firstText = 87, .chosenText = 88});
    bindTouchEvent("_N_btn_select", {this, [this] { setAll(!selectsAll); }});
    bindTouchEvent("_N_btn_decompose", {this, [this] { decomposing::request({this, &YLDecomposeView::fill}); }});
}

// Coming back from a hero's details is no opening, and leaves the ticks alone.
void YLDecomposeView::onActive() {
    if (!std::exchange(isOpen, true))
        setAll(selectsAll);
    MaterialPage::onActive();
}

void YLDecomposeView::onDeactive() {
    isOpen = false;
    MaterialPage::onDeactive();
}

void YLDecomposeView::fill() {
    // Cleaned before the rows and the count are drawn from it. Ticks on heroes outside the current
    // filter stay and are counted.
    decomposing::dropGoneAndLocked();
    const std::vector<MercBaseInfo> heroes = listed();
    setShown("nothing", heroes.empty());
    list->setItems(heroes, &MercBaseInfo::mercId);
    setText("_N_label_num", LanguageConfig::phrase("当前选中:{0}人", decomposing::selectedCount()));
}

std::vector<MercBaseInfo> YLDecomposeView::listed() const {
    return decomposeRules::heroesOnScreen(static_cast<decomposeRules::Filter>(filter));
}

void YLDecomposeView::setAll(bool isOn) {
    selectsAll = isOn;
    // Only heroes under the current filter are taken, and they replace all earlier ticks.
    decomposing::setAll(isOn, listed());
    setText("_N_btn_select", decomposing::selectAllCaption(isOn));
    fill();
}

void YLDecomposeView::pick(const MercBaseInfo& hero) {
    // Only a lock that is the sole obstacle gets the warning. An ineligible hero goes on to
    // toggle(), which ignores it.
    if (decomposeRules::isEligible(hero) && hero.isLock > 0)
        return warn(lockedText);
    decomposing::toggle(hero);
    fill();
}

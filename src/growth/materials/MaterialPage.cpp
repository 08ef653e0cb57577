/*
 * Gives the material screens their common life. Once the cell layout's classes have loaded, the
 * page sets its own layout; each activation closes the filter menu and calls the subclass's
 * fill(), as does a change of stock. A subclass with a filtered layout calls offerFilters() while
 * it sets up, and reads `filter` whenever it fills.
 */
#include "growth/materials/MaterialPage.h"

#include "core/tables/LanguageConfig.h"
#include "growth/materials/stockChanges.h"
#include "ui/virtual/QVListBase.h"

namespace {

constexpr int filterText = 1580;

} // namespace

void MaterialPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({cellLayout}, {this, [this] { setUiRPath(layout); }});
}

void MaterialPage::listen(Listening& on) {
    listenToStock(on, {this, &MaterialPage::fill});
}

void MaterialPage::onActive() {
    ContentView::onActive();
    menu.close();
    fill();
}

void MaterialPage::offerFilters(const FilterMenu& wanted) {
    hideLike("^_select_");
    const Ref<DisplayObject> entries = q(wanted.name);
    menu.attach(entries);
    setText("_N_btn_choose", LanguageConfig::Get(filterText));
    bindTouchEvent("_N_btn_choose", {this, [this, shown = entries.get()] {
                                         if (!shown->visible())
                                             menu.open();
                                     }});
    // Both menus call their entries alike, so these are not bound by name.
    for (int entry = 1; entry <= wanted.entries; ++entry) {
        Scale9Button& button = *b("_btn" + std::to_string(entry), entries);
        // The entry's word is read here, at binding, and kept by value for the label.
        const auto choose = [this, entry, lead = wanted.chosenText, word = button.text()] {
            // The choice is stored before fill(), which reads it.
            chooseFilter(entry, lead, word);
            for (const Ref<QVListBase>& list : getClassChildren<QVListBase>())
                list->scroller().ScrollToTop();
            fill();
        };
        button.addEventListener(PushButton::TRIGGERED, {this, choose});
    }
    // The first entry is only stored and labelled, not filled; the list waits for onActive().
    chooseFilter(1, wanted.firstText, b("_btn1", entries)->text());
}

void MaterialPage::chooseFilter(int entry, int leadText, const std::string& word) {
    filter = entry;
    setText("_N_label_choose", LanguageConfig::Get(leadText) + word);
}

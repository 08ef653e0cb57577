/*
 * Runs the grid and the description, while a subclass supplies the entries, the described one and
 * the answer to a tap. A tap goes to choose() and then to updateInfo(), which fetches both again
 * and redraws them.
 */
#include "growth/bag/BagPage.h"

#include "ui/widgets/usable.h"

void BagPage::init() {
    ModuleBaseView::init();
    loadClass({BagCell::LAYOUT}, {this, [this] { setUiRPath(layout); }});
}

void BagPage::initView() {
    // The captions stand in the gap below each row, the last one's too.
    constexpr int captionHeight = 25;
    list = make<QVList<BagEntry, BagCell>>(QVLayout{.ItemWidth = 97,
                                                    .ItemHeight = cellHeight,
                                                    .PageSize = 20,
                                                    .Col = 5,
                                                    .RowSpace = captionHeight,
                                                    .ColSpace = 13,
                                                    .BottomSpace = captionHeight});
    // Each tap sets all the items again, and the list would otherwise lose its scroll position.
    list->IsResetScrollPos = false;
    list->onSelect({this, [this](const BagEntry& entry) {
                        choose(entry.id);
                        updateInfo();
                    }});
    replaceElement(list, q("_list"));
    bigCell = make<BagCell>();
    replaceElement(bigCell, q("_item"));
    ModuleBaseView::initView();
    updateInfo();
}

void BagPage::bindToDescribed(std::string_view button, const TouchHandler& onTap) {
    // Stores a view and not a copy, so the name has to outlive the page, as a string literal does.
    describedButtons.push_back(button);
    bindTouchEvent(button, onTap);
}

void BagPage::updateInfo() {
    if (!list)
        return;
    // Must come before describe(), because listEntries() may move the choice to another entry.
    std::vector<BagEntry> entries = listEntries();
    setShown("nothing", entries.empty());
    list->setItems(std::move(entries), &BagEntry::id);
    showDescription(describe());
}

// The cell has labels of the same names, so the page's own are looked up in their panel.
void BagPage::showDescription(const std::optional<Description>& shown) {
    // With nothing to describe, the empty defaults clear the texts left by the last entry.
    const Description text = shown.value_or(Description());
    const Ref<DisplayObject> panel = q("description");
    t("_N_label_name", panel)->setText(text.name);
    t("_N_label_name", panel)->setColor(text.nameColor);
    t("_N_label_des_1", panel)->setText(text.first);
    t("_N_label_des_2", panel)->setText(text.second);
    bigCell->setVisible(shown.has_value());
    bigCell->setData(text.entry);
    // Set after the data, since showItem() names a cell by its entry's id and the list may hold a
    // cell for the same one.
    bigCell->name = "described";
    for (const std::string_view button : describedButtons)
        setUsable(*b(button), shown.has_value());
}

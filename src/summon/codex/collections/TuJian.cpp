/*
 * Shows the collection combos of one bonus group. A tap in the menu comes back as a `SELECT_TYPE`
 * notification, which sets `_selectType` and redraws; news about the collected heroes redraws with
 * the group unchanged. `refresh` fills the whole page and needs the list that `onInitView` makes.
 */
#include "summon/codex/collections/TuJian.h"

#include "core/tables/LanguageConfig.h"
#include "summon/codex/TuJianMessage.h"
#include "summon/codex/Tujian2Ctrl.h"
#include "summon/codex/codexRules.h"
#include "summon/codex/collections/TuJianMenu.h"

namespace {

constexpr int showingText = 1311, completedText = 1312, filterText = 1313;
constexpr QVLayout fourCombos{.ItemWidth = 582, .ItemHeight = 120, .PageSize = 4, .RowSpace = 0};

} // namespace

void TuJian::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own layout is set in the callback, once those of the menu and the cells have been
    // asked for, since `onInitView` builds both.
    loadClass({TuJianMenu::LAYOUT, TuJianCellRender::LAYOUT}, {this, [this] { setUiRPath("tujian/tujian.ui"); }});
}

void TuJian::onInitView() {
    setText("_N_label_text_1", LanguageConfig::Get(showingText));
    setText("_N_label_group_1", LanguageConfig::Get(completedText));
    setText("_N_btn_rand", LanguageConfig::Get(filterText));
    list = make<TuJianList>(fourCombos);
    replaceElement(list, q("_N_gridlist_tujian"));
    menu = add<TuJianMenu>();
    filterMenu.attach(menu);
    bindTouchEvent("_N_btn_rand", {this, &TuJian::onFilterButton});
}

void TuJian::listen(Listening& on) {
    on.notification(Tujian2Instance::TUJIAN_INFO_CHANGE, {this, &TuJian::refresh});
    on.notification(TuJianMessage::SELECT_TYPE, {this, &TuJian::onGroupChosen});
}

void TuJian::askServer() {
    Tujian2Ctrl::getInstance().req_info();
}

void TuJian::onDeactive() {
    ContentView::onDeactive();
    // The menu belongs to this page and must not stay open after it.
    filterMenu.close();
}

void TuJian::refresh() {
    setText("_N_label_text_2", TuJianCmd::getArrtiTypeDes(_selectType));
    setText("_N_label_group_2", codexRules::collectionCount());
    list->setItems(codexRules::collections(_selectType));
}

void TuJian::onFilterButton() {
    if (!menu->visible())
        filterMenu.open();
}

void TuJian::onGroupChosen(Event& event) {
    // The type must match what `TuJianMenu` sends, a plain int.
    _selectType = event.data.get<int>();
    // A place scrolled to in the old group means nothing in the new one.
    list->scroller().ScrollToTop();
    refresh();
}

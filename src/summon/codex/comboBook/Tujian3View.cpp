/*
 * Lists the team combos under one of five filters. `choose` stores the filter and redraws; opening
 * the page and news from the server redraw with the stored one. The table `filters` ties each
 * filter to its button and its words, and serves both the binding and the drawing.
 */
#include "summon/codex/comboBook/Tujian3View.h"

#include "core/tables/LanguageConfig.h"
#include "summon/codex/TuJianMessage.h"
#include "summon/codex/Tujian2Ctrl.h"

using codexRules::TeamFilter;

namespace {

constexpr QVLayout threeCombos{.ItemWidth = 597, .ItemHeight = 163, .PageSize = 3, .RowSpace = 0};

// Each `TeamFilter` needs an entry: for one without, `refresh` would leave the old words and the
// marker in place.
constexpr struct {
    TeamFilter filter;
    const char *button, *label;
} filters[] = {
    {TeamFilter::all, "_N_btn_choose_1", "全部"},       {TeamFilter::strong, "_N_btn_choose_2", "强力"},
    {TeamFilter::attack, "_N_btn_choose_3", "加攻击"},  {TeamFilter::health, "_N_btn_choose_4", "加生命"},
    {TeamFilter::other, "_N_btn_choose_5", "加防御等"},
};

} // namespace

void Tujian3View::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({Tujian3Item::LAYOUT}, {this, [this] { setUiRPath("tujian/tujian_combo.ui"); }});
}

void Tujian3View::onInitView() {
    list = make<Tujian3List>(threeCombos);
    replaceElement(list, q("_N_list"));
    for (const auto& choice : filters)
        bindTouchEvent(choice.button, {this, [this, filter = choice.filter] { choose(filter); }});
}

void Tujian3View::listen(Listening& on) {
    on.notification(Tujian2Instance::TUJIAN_INFO_CHANGE, {this, &Tujian3View::refresh});
}

void Tujian3View::askServer() {
    Tujian2Ctrl::getInstance().req_info();
}

void Tujian3View::choose(TeamFilter filter) {
    _type = filter;
    // A shorter list may follow, so the view starts again from its top.
    list->scroller().ScrollToTop();
    refresh();
}

void Tujian3View::refresh() {
    for (const auto& choice : filters) {
        if (choice.filter != _type)
            continue;
        setText("_N_label_text_2", LanguageConfig::phrase(choice.label));
        // The marker only moves sideways, which relies on the buttons standing in one row.
        q("_chosen")->setX(q(choice.button)->x());
    }
    setText("_N_label_group_2", codexRules::teamComboCount());
    list->setItems(codexRules::teamCombos(_type), &ComboStanding::vo);
}

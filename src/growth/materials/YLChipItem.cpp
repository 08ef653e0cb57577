/*
 * Fills one fragment row. Captions and taps are set once, while the header, description and stock
 * follow the record shown. The taps look up data() when they fire, so they act on the record that
 * the cell holds at that moment.
 */
#include "growth/materials/YLChipItem.h"

#include "core/tables/LanguageConfig.h"
#include "growth/cards/stockControls.h"
#include "growth/materials/composing.h"
#include "growth/materials/heroHeader.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"

namespace {

constexpr int fragmentsText = 1584, sourceText = 1585, composeText = 633, tooFewText = 1586;

} // namespace

void YLChipItem::onInitView() {
    setText("_L_label_yinglingsuipian_1", LanguageConfig::Get(fragmentsText));
    setText("_L_label_yinglingchandi_1", LanguageConfig::Get(sourceText));
    setText("_L_btn", LanguageConfig::Get(composeText));
    setText("_L_red_txt", LanguageConfig::Get(tooFewText));
    bindTouchEvent("_L_btn", {this, [this] { composing::request(*data().value()); }});
    bindTouchEvent("portrait", {this, [this] { YLZiLiaoManager::getInstance().show_cfg(data().value()->merc_id); }});
    ItemCell::onInitView();
}

void YLChipItem::showItem(const MercStuff1Vo* const& row) {
    name = "fragment" + std::to_string(row->item_id);
    // The header is that of the hero to be made, hence the lookup by `merc_id`; `item_id` is the
    // fragment's own.
    showHeroHeader(*this, "_L_icon", YLStartManager::getInstance().getMercInitCfgVo(row->merc_id));
    setText("_L_des", row->des);
    showStock(*this, fragmentRules::stockOf(*row));
}

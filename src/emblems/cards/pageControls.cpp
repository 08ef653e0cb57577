/*
 * Writes language texts and item texts on a page's labels, which are found by name at each call,
 * so the page's layout has to stand first.
 */
#include "emblems/cards/pageControls.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemCfg.h"

void pageControls::setCaptions(BaseView& page, std::initializer_list<Caption> captions) {
    for (const auto& [control, text] : captions)
        page.setText(control, LanguageConfig::Get(text));
}

void pageControls::setColoured(BaseView& page, std::string_view label, std::string_view text, std::uint32_t color) {
    page.setText(label, text);
    page.t(label)->setColor(color);
}

void pageControls::showName(BaseView& page, std::string_view label, const ItemCfg* item, const std::string& suffix) {
    // Without an item the suffix is dropped too, and the label takes the colour of quality 1.
    setColoured(page, label, item ? item->name + suffix : "", Color::StarColor(item ? item->quality : 1));
}

void pageControls::showDescription(BaseView& page, std::string_view label, const ItemCfg* item) {
    setColoured(page, label, item ? item->desc() : "", Color::StarColor(item ? item->quality : 1));
}

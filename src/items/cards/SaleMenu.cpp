/*
 * Wires one button for each quality to a sale of all wares of that quality. The captions follow
 * one another in the language table, so quality 3 takes text 1520.
 */
#include "items/cards/SaleMenu.h"

#include "core/tables/LanguageConfig.h"
#include "ui/view/BaseView.h"

void SaleMenu::attach(BaseView& page, const equipSales::Wares& wares) {
    constexpr int lowestQualityText = 1518;
    const auto panel = page.q("_sell");
    menu.attach(panel);
    for (int quality = 1; quality <= equipSales::highestBulkQuality; ++quality) {
        const auto button = page.b("_btn" + std::to_string(quality), panel); // the page has others of these names
        button->setText(LanguageConfig::Get(lowestQualityText + quality - 1));
        // Wares are held by reference and must outlive these listeners.
        button->addEventListener(PushButton::TRIGGERED,
                                 {this, [&wares, quality] { equipSales::sellAllOfQuality(quality, wares); }});
    }
}

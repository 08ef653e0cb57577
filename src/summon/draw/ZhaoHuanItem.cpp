/*
 * Adds to the shared picture and texts the price, the mark of a promised grade and the offer for a
 * first summon.
 */
#include "summon/draw/ZhaoHuanItem.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "summon/draw/summonRules.h"

namespace {

constexpr int firstTimeText = 29, promisedGrade = 4;

} // namespace

void ZhaoHuanItem::showItem(const MercZhaoHuanCfgVo* const& kind) {
    showKind(*kind);
    showPrice(*kind);
    setShown("_N_bitmapex_callbg_3", summonRules::promisesFourStars(*kind));
    if (summonRules::hasFirstTimeOffer(*kind)) {
        // Takes the place of the description that `showKind` has just written, so it must come
        // after it.
        setText("_N_label_text", LanguageConfig::Get(firstTimeText));
        t("_N_label_text")->setColor(Color::StarColor(promisedGrade));
    }
}

// The first price that the kind has.
void ZhaoHuanItem::showPrice(const MercZhaoHuanCfgVo& kind) {
    // The order decides which price wins: with gold 0, `zuanshi` 50 and card 1 the cell shows 50
    // under the second icon. The other icons are hidden, and with no price at all the label reads
    // 0.
    const std::pair<const char*, int> prices[] = {{"_N_canvas_gold", kind.gold},
                                                  {"_N_canvas_zuanshi", kind.zuanshi},
                                                  {"_N_canvas_shuijin", kind.shuijing},
                                                  {"_N_canvas_card", kind.card}};
    int shownPrice = 0;
    for (const auto& [icon, price] : prices) {
        const bool isFirst = shownPrice == 0 && price > 0;
        setShown(icon, isFirst);
        if (isFirst)
            shownPrice = price;
    }
    setText("_N_label_cost", std::to_string(shownPrice));
}

/*
 * Sets two price labels side by side and draws a red line through the second, measuring the texts
 * anew at each `show`.
 */
#include "races/cards/PriceTag.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/Quad.h"
#include "engine/display/Sprite.h"

#include <algorithm>

namespace {

constexpr int oldPriceText = 391;
constexpr double strikeHeight = 2.8, gap = 12, narrowest = 56;

} // namespace

// The parameters are moved from, so `end` and `strike` read the member `oldPriceLabel`, which is
// declared before them. `end` must be taken here, before `show` moves the label.
PriceTag::PriceTag(Ref<TextField> price, Ref<TextField> oldPrice)
    : priceLabel(std::move(price)), oldPriceLabel(std::move(oldPrice)), end(oldPriceLabel->bounds().right()),
      strike(oldPriceLabel->parent()->add<Quad>(1, strikeHeight, Color::COLOR_RED)) {}

void PriceTag::show(std::int64_t price, int oldPrice) {
    priceLabel->setText(std::to_string(price));
    oldPriceLabel->setText(LanguageConfig::Get(oldPriceText) + std::to_string(oldPrice));
    oldPriceLabel->setX(priceLabel->x() + priceLabel->textWidth() + gap);
    // With `end` at 150 and the label at 62, the width is 88. At 120 only 38 would be left, so it
    // gets 56 and reaches past `end`.
    oldPriceLabel->setWidth(std::max(end - oldPriceLabel->x(), narrowest));
    strike->setPosition(oldPriceLabel->x(), oldPriceLabel->y() + oldPriceLabel->height() / 2);
    strike->setWidth(oldPriceLabel->textWidth());
}

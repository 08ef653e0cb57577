#include "emblems/cards/outcomeWords.h"

#include "core/color/Color.h"
#include "core/display/FlutterWordEffect.h"
#include "core/tables/LanguageConfig.h"

namespace {

void floatWords(int text, std::uint32_t color, std::optional<double> fromY, double toY) {
    FlutterWordEffect::showWordEff({.txt = LanguageConfig::Get(text),
                                    .fontSize = 26,
                                    .color = color,
                                    .bold = true,
                                    .delay = 0.7,
                                    .sy = fromY,
                                    .ty = toY,
                                    .alpha = 0});
}

} // namespace

void outcomeWords::floatSuccess(int text, std::optional<double> fromY) {
    floatWords(text, Color::COLOR_GREEN, fromY, upperY);
}

void outcomeWords::floatFailure(int text) {
    floatWords(text, Color::COLOR_RED, upperY, lowerY);
}

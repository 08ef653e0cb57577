/*
 * Looks a text up by its number and floats it over the screen, with the colour and the direction
 * set by the outcome.
 */
#include "emblems/cards/outcomeWords.h"

#include "core/color/Color.h"
#include "core/display/FlutterWordEffect.h"
#include "core/tables/LanguageConfig.h"

namespace {

// An empty fromY is handed on as it is. Heights grow downwards, so a move from 450 to 350 rises.
void floatWords(int text, std::uint32_t color, std::optional<double> fromY, double toY, double seconds) {
    FlutterWordEffect::showWordEff({.txt = LanguageConfig::Get(text),
                                    .fontSize = 26,
                                    .color = color,
                                    .bold = true,
                                    .delay = seconds,
                                    .sy = fromY,
                                    .ty = toY,
                                    .alpha = 0});
}

} // namespace

void outcomeWords::floatSuccess(int text, std::optional<double> fromY, double seconds) {
    floatWords(text, Color::COLOR_GREEN, fromY, upperY, seconds);
}

// The start is fixed here: the words sink by 100, from 350 to 450.
void outcomeWords::floatFailure(int text, double seconds) {
    floatWords(text, Color::COLOR_RED, upperY, lowerY, seconds);
}

// A short text that floats over the screen and is gone: the word after an upgrade, a gain or a refusal.
// Anyone asks for one by the notification "FlutterWordEffect" with a `FlutterWord`; the tips layer holds it meanwhile.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

struct FlutterWord {
    std::string txt;
    int fontSize = 14;
    std::uint32_t color = 0xFFCC00;
    bool bold = false;
    double delay = 0;                                    // how long it moves, in seconds
    std::optional<double> sx, sy;                        // its top left corner at first; centred where not given
    std::optional<double> tx, ty, alpha, scaleX, scaleY; // at the end; what is not given stays
};

namespace FlutterWordEffect {

void onRegist(); // unless somebody listens already
void onRemove();
bool hasRegist();
void showWordEff(const FlutterWord& word); // subscribes when needed, then sends the notification

} // namespace FlutterWordEffect

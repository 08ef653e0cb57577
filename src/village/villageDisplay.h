// What the village's screens draw alike.
#pragma once

#include "ui/view/BaseView.h"

namespace villageDisplay {

constexpr std::int64_t refreshInterval = 1000; // milliseconds, for timers and prices
constexpr std::uint32_t grey = 0xAAAAAA;

enum class Backdrop { list = 18, meadow = 22, board = 23, workshop = 25 };
std::string pathOf(Backdrop backdrop);

std::uint32_t verdictColor(bool good);                  // green or red
std::string_view rowStyle(bool marked);                 // of a combo's ground
std::string countText(int count, int limit);            // "3/5"
void showCount(TextField& label, int count, int limit); // red once it is full
void showBuildingCount(TextField& label);               // against the allowance

// The line of the controls "_N_speed_des" and "_N_speed_diamond"; empty without a price.
void showSpeedPrice(BaseView& view, std::optional<int> diamonds);
void showButton(Scale9Button& button, std::string_view caption, bool usable);

// The wood boost and the automatic collection, while they run: into "_N_label_name" and `timeLabel`, and into the
// two labels of those names with a "2" after them. "noEffect" shows while neither does, and the result is then false.
bool showToolEffects(BaseView& view, const std::string& timeLabel);

// Touches on the control don't reach what it lies in.
void keepTouches(DisplayObject& control);

} // namespace villageDisplay

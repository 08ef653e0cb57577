// Turns the notification "PlaySoundEffect", whose payload is a `SoundRequest`, into a sound effect.
// The main screen subscribes it after the first login; until then such notifications play nothing.
#pragma once

#include <string>
#include <string_view>

struct SoundRequest {
    int soundId = 0;       // wins when it is not 0
    std::string soundName; // a file name without folder and ending
};

namespace PlaySoundEffect {

constexpr std::string_view NOTIFICATION = "PlaySoundEffect";
constexpr int BUTTON_CLICK = 30;

void onRegist();
void onRemove();

} // namespace PlaySoundEffect

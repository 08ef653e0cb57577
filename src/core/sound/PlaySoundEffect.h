// Turns the notification "PlaySoundEffect" into a sound effect; its `soundId` wins unless it is 0.
// The main screen subscribes it after the first login; until then such notifications play nothing.
#pragma once

namespace PlaySoundEffect {

void onRegist();
void onRemove();

} // namespace PlaySoundEffect

/*
 * Plays the sound effect that a notification asks for, by row or else by name. A payload without a
 * request, or with neither id nor name, plays nothing. Removal names the same function as
 * registration, so that the dispatcher can match the two.
 */
#include "core/sound/PlaySoundEffect.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SoundMgr.h"

namespace PlaySoundEffect {

namespace {

void play(Event& event) {
    const auto* request = event.data.find<SoundRequest>();
    if (request && request->soundId != 0)
        SoundMgr::getInstance().playEffect(request->soundId);
    else if (request && !request->soundName.empty())
        SoundMgr::getInstance().playEffect(request->soundName);
}

} // namespace

void onRegist() {
    GameDispatcher::addNotify(EffectMessage::PlaySoundEffect, &play);
}

void onRemove() {
    GameDispatcher::removeNotify(EffectMessage::PlaySoundEffect, &play);
}

} // namespace PlaySoundEffect

/*
 * Forwards each call to the provider if there is one, and otherwise answers for a client without
 * battles: false, nullopt or no action.
 */
#include "login/sources/BattleSource.h"

bool BattleSource::start(int sceneId) {
    if (!provider())
        return false;
    provider()->switchScene(sceneId);
    return true;
}

bool BattleSource::isShown() {
    return provider() && provider()->isSceneShown();
}

std::optional<BattleSource::TriesOffer> BattleSource::triesOffer() {
    return provider() ? provider()->lastTriesOffer() : std::nullopt;
}

void BattleSource::setMultiple(int speed) {
    if (provider())
        provider()->setPlaybackSpeed(speed);
}

#include "login/sources/BattleSource.h"

namespace {

BattleSource* provided = nullptr;

} // namespace

bool BattleSource::start(int sceneId) {
    if (!provided)
        return false;
    provided->switchScene(sceneId);
    return true;
}

bool BattleSource::isShown() {
    return provided && provided->isSceneShown();
}

std::optional<BattleSource::TriesOffer> BattleSource::triesOffer() {
    return provided ? provided->lastTriesOffer() : std::nullopt;
}

void BattleSource::setMultiple(int speed) {
    if (provided)
        provided->setPlaybackSpeed(speed);
}

void BattleSource::provide(BattleSource* source) {
    provided = source;
}

BattleSource::~BattleSource() {
    if (provided == this)
        provided = nullptr;
}

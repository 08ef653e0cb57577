/*
 * Asks the provided source whether a boss is being fought, and answers false without one.
 */
#include "home/sources/BossSceneSource.h"

namespace {

const BossSceneSource* provided = nullptr;

} // namespace

bool BossSceneSource::isInScene() {
    return provided && provided->isFightingBoss();
}

void BossSceneSource::provide(const BossSceneSource* source) {
    provided = source;
}

BossSceneSource::~BossSceneSource() {
    // Only the source in use withdraws; a replaced one leaves the pointer alone.
    if (provided == this)
        provided = nullptr;
}

/*
 * Answers with the energy of the provided model, or with nothing while there is none; a model
 * being destroyed withdraws only itself.
 */
#include "boot/game/reminders/EnergySource.h"

namespace {
const EnergySource* provided = nullptr;
}

std::optional<EnergySource::Energy> EnergySource::find() {
    return provided ? std::optional(provided->playerEnergy()) : std::nullopt;
}

void EnergySource::provide(const EnergySource* source) {
    provided = source;
}

EnergySource::~EnergySource() {
    if (provided == this)
        provided = nullptr;
}

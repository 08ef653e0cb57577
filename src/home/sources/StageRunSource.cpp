/*
 * Hands out the provided stage run, which is null before a source is provided and after it has
 * ended.
 */
#include "home/sources/StageRunSource.h"

namespace {

StageRunSource* provided = nullptr;

} // namespace

StageRunSource* StageRunSource::find() {
    return provided;
}

void StageRunSource::provide(StageRunSource* source) {
    provided = source;
}

StageRunSource::~StageRunSource() {
    // A successor that is already provided stays.
    if (provided == this)
        provided = nullptr;
}

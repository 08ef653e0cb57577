#include "core/tables/StageSource.h"

namespace {

const StageSource* provided = nullptr;

} // namespace

std::optional<StageSource::Stage> StageSource::find(int stageId) {
    return provided ? provided->findStage(stageId) : std::nullopt;
}

std::vector<int> StageSource::openIds() {
    return provided ? provided->getAllOpenId() : std::vector<int>();
}

void StageSource::provide(const StageSource* source) {
    provided = source;
}

StageSource::~StageSource() {
    if (provided == this)
        provided = nullptr;
}

#include "core/tables/StageSource.h"

#include <stdexcept>

namespace {

const StageSource* provided = nullptr;

} // namespace

std::optional<StageSource::Stage> StageSource::find(int stageId) {
    return provided ? provided->findStage(stageId) : std::nullopt;
}

std::vector<int> StageSource::openIds() {
    return provided ? provided->getAllOpenId() : std::vector<int>();
}

void StageSource::openCopyInfo(int stageId) {
    if (provided)
        provided->showInfoPage(stageId);
}

void StageSource::loadMapData(int stageId) {
    if (!find(stageId))
        throw std::runtime_error("There is no such stage");
    provided->loadMap(stageId);
}

void StageSource::provide(const StageSource* source) {
    provided = source;
}

StageSource::~StageSource() {
    if (provided == this)
        provided = nullptr;
}

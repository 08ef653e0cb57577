/*
 * Passes static questions about stages on to the registered provider. Without one the lookups come
 * back empty and the info page request does nothing, while loading a map throws.
 */
#include "core/tables/StageSource.h"

#include <stdexcept>

std::optional<StageSource::Stage> StageSource::find(int stageId) {
    return provider() ? provider()->findStage(stageId) : std::nullopt;
}

std::vector<int> StageSource::openIds() {
    return provider() ? provider()->getAllOpenId() : std::vector<int>();
}

void StageSource::openCopyInfo(int stageId) {
    if (provider())
        provider()->showInfoPage(stageId);
}

void StageSource::loadMapData(int stageId) {
    if (!find(stageId))
        throw std::runtime_error("There is no such stage");
    provider()->loadMap(stageId);
}

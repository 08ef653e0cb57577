/*
 * Finds the open stages for a material and picks the first that will do. An ordinary material uses
 * the stages its source row names, while one on the fifth-stage list uses the open stages whose id
 * divides by 5.
 */
#include "items/compose/sourceRules.h"

#include "core/tables/StageSource.h"
#include "items/compose/EquipComposeMrg.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>
#include <functional>

namespace {

bool dropsInEveryFifthStage(int materialId) {
    return std::ranges::count(EquipComposeMrg::getInstance().get_5n_dun(), materialId) > 0;
}

bool isOpen(int stageId) {
    const auto stage = StageSource::find(stageId);
    return stage && stage->isOpen;
}

// The highest first.
std::vector<int> openStagesOf(int materialId) {
    const MercStuff2Vo* source = YLCailiaoMgr::getInstance().getStuffById(materialId);
    // This comes before the fifth-stage test, so a material without a source row has no stages
    // even if it is on that list.
    if (!source)
        return {};
    if (dropsInEveryFifthStage(materialId)) {
        std::vector<int> ids = StageSource::allOpen();
        std::erase_if(ids, [](int id) { return id % 5 != 0; });
        return ids;
    }
    // A copy, so that erasing the closed stages leaves the table's row whole.
    std::vector<int> ids = source->dun_id;
    std::erase_if(ids, std::not_fn(isOpen));
    return ids;
}

} // namespace

std::optional<int> sourceRules::furthestStage(int materialId) {
    const bool anyTypeWillDo = !dropsInEveryFifthStage(materialId);
    // The first match wins, so the answer is the furthest stage only while the ids run from the
    // highest down.
    for (const int id : openStagesOf(materialId))
        if (anyTypeWillDo || StageSource::find(id)->isOrdinary)
            return id;
    return std::nullopt;
}

bool sourceRules::hasOpenStage(int materialId) {
    return !openStagesOf(materialId).empty();
}

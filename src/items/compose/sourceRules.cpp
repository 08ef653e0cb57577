#include "items/compose/sourceRules.h"

#include "core/tables/StageSource.h"
#include "growth/materials/YLCailiaoMgr.h"
#include "items/compose/EquipComposeMrg.h"

#include <algorithm>

namespace {

constexpr int ordinaryStage = 1;

bool dropsInEveryFifthStage(int materialId) {
    return std::ranges::count(EquipComposeMrg::getInstance().get_5n_dun(), materialId) > 0;
}

// The highest first.
std::vector<int> openStagesOf(int materialId) {
    const MercStuff2Vo* source = YLCailiaoMgr::getInstance().getStuffById(materialId);
    if (!source)
        return {};
    if (dropsInEveryFifthStage(materialId)) {
        std::vector<int> ids = StageSource::openIds();
        std::erase_if(ids, [](int id) { return id % 5 != 0; });
        return ids;
    }
    std::vector<int> ids = source->dun_id;
    std::erase_if(ids, [](int id) { return !StageSource::find(id).value_or(StageSource::Stage()).isOpen; });
    return ids;
}

} // namespace

std::optional<int> sourceRules::furthestStage(int materialId) {
    const bool anyTypeWillDo = !dropsInEveryFifthStage(materialId);
    for (const int id : openStagesOf(materialId))
        if (const auto stage = StageSource::find(id); stage && (anyTypeWillDo || stage->type == ordinaryStage))
            return id;
    return std::nullopt;
}

bool sourceRules::hasOpenStage(int materialId) {
    return !openStagesOf(materialId).empty();
}

// What gates, music and the sources of materials ask about stages. The stage model derives from it and provides itself
// at start; until then there is no stage at all.
#pragma once

#include "core/Source.h"

#include <optional>
#include <vector>

class StageSource : public Source<StageSource> {
public:
    struct Stage {
        bool isOpen = false;
        bool isOrdinary = false; // no trial, maze or tower
        int music = 0;           // its music group
    };

    static std::optional<Stage> find(int stageId) { return provider() ? provider()->findStage(stageId) : std::nullopt; }
    static std::vector<int> allOpen() { return provider() ? provider()->openStages() : std::vector<int>(); }

protected:
    virtual std::optional<Stage> findStage(int stageId) const = 0;
    virtual std::vector<int> openStages() const = 0; // the highest id first
};

// What gates and music ask about stages. The stage model derives from it and provides itself at start; until then there
// is no stage at all.
#pragma once

#include "core/Source.h"

#include <optional>

class StageSource : public Source<StageSource> {
public:
    struct Stage {
        bool isOpen = false;
        int music = 0; // its music group
    };

    static std::optional<Stage> find(int stageId) { return provider() ? provider()->findStage(stageId) : std::nullopt; }

protected:
    virtual std::optional<Stage> findStage(int stageId) const = 0;
};

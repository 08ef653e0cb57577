// What gates, music, links and the console ask about stages. The stage model derives from it and provides itself at
// start; until then there is no stage at all.
#pragma once

#include "core/Source.h"

#include <optional>
#include <vector>

class StageSource : public Source<StageSource> {
public:
    struct Stage {
        bool isOpen = false;
        int music = 0; // its music group
        int type = 0;  // its copy type
    };

    static std::optional<Stage> find(int stageId);
    static std::vector<int> openIds();     // the highest first
    static void openCopyInfo(int stageId); // makes it the current stage, and opens its information page
    static void loadMapData(int stageId);  // throws when its row or its map is missing or damaged

protected:
    virtual std::optional<Stage> findStage(int stageId) const = 0;
    virtual std::vector<int> getAllOpenId() const { return {}; }
    virtual void showInfoPage(int /*stageId*/) const {}
    virtual void loadMap(int /*stageId*/) const {}
};

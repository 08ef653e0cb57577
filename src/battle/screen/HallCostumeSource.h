// What the copy screen asks about a battle of the hero hall, where the enemies are dressed as heroes. The hall provides
// itself at start; until then nobody has a costume.
#pragma once

#include "core/Source.h"

#include <optional>
#include <string>

class HallCostumeSource : public Source<HallCostumeSource> {
public:
    struct Costume {
        std::string name;
        int modelId = 0;    // of the pictures
        int difficulty = 0; // the hall's, 1 to 3
    };

    // For an enemy of that career in the battle under way.
    static std::optional<Costume> find(int career) {
        return provider() ? provider()->findCostume(career) : std::nullopt;
    }

protected:
    virtual std::optional<Costume> findCostume(int career) const = 0;
};

// What the reminders ask about the player's energy. The currency model derives from it and provides itself at start;
// until then there is no energy to be reminded of.
#pragma once

#include "core/Source.h"

#include <optional>

class EnergySource : public Source<EnergySource> {
public:
    struct Energy {
        int current = 0;
        std::optional<int> vipCap; // the limit of the energy privilege, once the VIP record has arrived
    };

    static std::optional<Energy> find() {
        return provider() ? std::optional(provider()->playerEnergy()) : std::nullopt;
    }

protected:
    virtual Energy playerEnergy() const = 0;
};

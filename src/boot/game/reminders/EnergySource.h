// What the reminders ask about the player's energy. The currency model derives from it and provides itself at start;
// until then there is no energy to be reminded of.
#pragma once

#include <optional>

class EnergySource {
public:
    struct Energy {
        int current = 0;
        std::optional<int> vipCap; // the limit of the energy privilege, once the VIP record has arrived
    };

    static std::optional<Energy> find();
    static void provide(const EnergySource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~EnergySource();
    virtual Energy playerEnergy() const = 0;
};

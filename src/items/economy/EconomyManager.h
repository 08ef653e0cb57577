// The player's twelve currencies, mirrored into the account record.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

namespace EconomyEvent {

constexpr std::string_view ECONOMY_CHANGE = "mconomy_change";

} // namespace EconomyEvent

// In the order of the currency types 1 to 12.
struct EconomyInfo {
    int power = 0; // energy
    int gold = 0, crystal = 0, diamond = 0, honor = 0;
    int fairy_point = 0, guild_point = 0, emblem_point = 0, call_point = 0, build_wood = 0;
    unsigned arena_point = 0, signTower_star = 0;

    bool operator==(const EconomyInfo&) const = default;
};

class EconomyManager : public Model<EconomyManager> {
public:
    EconomyManager();

    const EconomyInfo& economy() const { return economy_; }
    void setEconomy(const EconomyInfo& amounts); // announces, even when nothing has changed

    static EconomyInfo& set_type(EconomyInfo& amounts, int type, int value); // an unknown type changes nothing

    // Holds the announcements back. Whoever sets it clears it, and then announces the change.
    bool _is_lock = false;

private:
    ForRole<EconomyInfo> economy_;
};

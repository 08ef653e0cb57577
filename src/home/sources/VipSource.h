// What the main screen, the energy purchase and the team's cost cap ask about the player's VIP state. The VIP model
// derives from it and provides itself at start; until then no VIP record has arrived.
#pragma once

#include "core/Source.h"

#include <optional>

class VipSource : public Source<VipSource> {
public:
    static constexpr int VIP_PRIVILEGE_ENERGY_CAP = 5;
    static constexpr int VIP_PRIVILEGE_EXTRA_COST = 12;

    static const VipSource& get();

    virtual bool hasInit() const { return false; }
    virtual int vipLev() const { return 0; }

    // Nothing without a VIP record, 0 for a type that the record lacks.
    virtual std::optional<int> privilegeLimit(int /*type*/) const { return std::nullopt; }
};

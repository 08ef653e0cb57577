// What an upgrade takes from the bag and the purse. The player may buy along what he lacks of its material.
#pragma once

class Session;

struct UpgradeCost {
    int itemId = 0, count = 0;
    int diamondsEach = 0; // for material that is missing

    int diamonds = 0, crystals = 0; // besides; diamonds stand in for crystals that are missing

    int missing(Session& session) const;

    // False, with the request refused and nothing taken, when the player can't pay all of it.
    [[nodiscard]] bool pay(Session& session, bool buysMissing) const;
};

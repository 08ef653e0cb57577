// The set bonuses of emblems or of gems: each is lit by enough pieces of a level across the battle team.
// `EmblemMgr` and `GemMgr` have one each, and so has the practice server.
#pragma once

#include "net/records/items.h"

#include <map>

struct SetBonus {
    int activeLv = 0;       // from 1
    int level = 0, num = 0; // it takes `num` pieces of `level` or more
    std::string desc;
    std::vector<SCMDItemAttri> buf;
};

// What a team has reached.
struct TeamActivation {
    int all(int level) const; // the pieces of that level or more

    int atv = -1; // the set bonus that is lit
    int num = 0;  // the pieces that count for it
    std::vector<int> levels;
};

class SetBonusTable {
public:
    // From rows of six columns in the order of `addLine`.
    template <class Row>
    explicit SetBonusTable(const std::vector<Row>& rows) {
        for (const auto& [activeLv, level, num, desc, attribute, value] : rows)
            addLine({activeLv, level, num, desc, {}}, attribute, value);
    }

    const SetBonus* find(int activeLv) const;
    int check(int level, int count) const; // the set bonus that counts this level, if so many light it; else -1
    TeamActivation activationOf(std::vector<int> levels) const;

private:
    void addLine(const SetBonus& head, std::string_view attribute, int value); // a bonus keeps its first head

    std::map<int, SetBonus> bonuses;
};

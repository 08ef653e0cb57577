// What passes from one hero to another, and what that costs. It needs no table but its own, so a server may ask it too.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/MercInitCfgVo.h"

#include <bitset>
#include <map>

// In the order of the page's rows. `level` takes breakthroughs and star along.
namespace InheritedPart {
enum : std::size_t { ultimate, leaderSkill, talents, advance, awakening, level, count };
} // namespace InheritedPart
using InheritedParts = std::bitset<InheritedPart::count>;

struct InheritancePair {
    struct Side {
        MercBaseInfo hero;
        const MercInitCfgVo& kind;
        int talentLevel = 0, awakeningLevel = 0;
    };

    // With the level, two elite heroes exchange each of these if the giver's is the better.
    bool passesStar() const;
    bool passesBreakthroughs() const;
    bool areElite() const { return heir.kind.isElite() && giver.kind.isElite(); }

    Side heir, giver;
};

// A row of "yingling_deliver.xml".
struct YLDeliverCfg {
    enum Kind { level = 1, star, breakthroughs, ultimate, leaderSkill, talents, advance, awakening };

    int id = 0;  // a `Kind`
    int num = 0; // a threshold, or a key
    int item_id = 0, item_num = 0;
};
BOOST_DESCRIBE_STRUCT(YLDeliverCfg, (), (id, num, item_id, item_num))

class InheritancePrices {
public:
    static constexpr int DIAMONDS_PER_ITEM_VALUE = 109; // the system value

    explicit InheritancePrices(std::vector<YLDeliverCfg> table);

    // In cost items; 0 without such a row.
    int getCostNum(int type, int num) const;       // of the first row at or above the value
    int getTalentCostNum(int type, int num) const; // of the row of that very value
    int total(const InheritancePair& pair, InheritedParts parts) const;

    int getCostItemCfg() const;

private:
    const YLDeliverCfg* firstRowFrom(int type, int num) const;

    std::vector<YLDeliverCfg> rows; // by `num`
};

// The rune words, and how far a piece of gear has come with its own.
#pragma once

#include "core/color/colorMarkup.h"
#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "items/bag/ItemBase.h"
#include "ui/mvc/MGManager.h"

#include <map>

// "rune.xml": one effect of the rune word `id`, which is active once every slot holds a rune of level `lv` or more.
struct RuneCfg {
    int id = 0;
    std::string name;
    int lv = 0;
    std::string des;
    int quality = 0; // colours the line
};
BOOST_DESCRIBE_STRUCT(RuneCfg, (), (id, name, lv, des, quality))

class RuneManager : public Model<RuneManager> {
public:
    RuneManager();

    const RuneCfg* getRune(int id) const;              // its first row, or null
    std::vector<TextSegment> getRuneDes(int id) const; // its effects

    // A rune that the item table lacks reaches no level.
    static std::vector<TextSegment> getItemDes(const ItemBase& item, int Lv); // a line for each colour of its slots
    static bool isActive(const ItemBase& item, int Lv);

private:
    Table<std::map<int, std::vector<RuneCfg>>> words;
};

/*
 * Builds a floor's cells from its number alone: the number seeds the dice, so the same floor comes
 * out alike each time. The things are gathered first, then laid on shuffled cells that are neither
 * start nor door. Each draw moves those after it, so adding or reordering one changes the floors.
 */
#include "practice/rules/caveFloors.h"

#include "practice/rules/Dice.h"
#include "raids/cave/gridRules.h"

namespace {

constexpr int firstDweller = 16041, dwellers = 6;
constexpr int gear[] = {9, 11, 14, 17, 19, 21, 23, 24}, tools[] = {10, 12, 13}, buffs[] = {15, 25, 26, 28, 32, 36};

int doorOf(int floor) {
    return (11 * floor + 8) % gridRules::cellCount + 1;
}

} // namespace

List<SCMD5201Info> caveFloors::make(int floor) {
    Dice dice(static_cast<std::uint64_t>(floor));
    const auto thing = [](int event) { return SCMD5201Event{event, 0, 0, 0}; };
    std::vector<SCMD5201Event> things{thing(key), thing(redBox), thing(jar), thing(gold)};
    // Three monsters on floors 1 and 2, four from 3 on, and seven from 12 on.
    for (int count = std::min(3 + floor / 3, 7); count > 0; --count)
        things.push_back({monster, 0, firstDweller + dice.below(dwellers), 100});
    if (floor % 2 == 1)
        things.push_back(thing(dice.pick(gear)));
    // Floors 1, 4 and 7 get the three tools in turn, and 10 begins again with the first.
    if (floor % 3 == 1)
        things.push_back(thing(tools[floor / 3 % std::size(tools)]));
    if (dice.oneIn(2))
        things.push_back(thing(dice.pick(buffs)));
    if (floor % 2 == 0)
        things.push_back(thing(mysteriousBox));

    List<SCMD5201Info> cells;
    std::vector<int> free;
    for (int id = 1; id <= gridRules::cellCount; ++id) {
        const bool isStart = id == doorOf(floor - 1);
        cells.push_back({id, isStart, {}, floor});
        if (isStart || id == doorOf(floor))
            cells.back().c_events = {thing(isStart ? passage : door)};
        else
            free.push_back(id);
    }
    dice.shuffle(free);
    // Each thing takes the next shuffled cell, so there must be at least as many free cells as
    // things.
    for (std::size_t index = 0; index < things.size(); ++index)
        cells[free[index] - 1].c_events = {things[index]};
    return cells;
}

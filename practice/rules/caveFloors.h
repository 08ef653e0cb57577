// The floors of the treasure cave. Each follows from its number, and begins where the door of the one before stood.
#pragma once

#include "net/records/cave.h"

namespace caveFloors {

// Rows of "cave_event.xml".
enum Event : int {
    door = 1,
    monster = 2,
    redBox = 4,
    passage = 5,
    key = 6,
    emptyRedBox = 8,
    gold = 42,
    jar = 43,
    emptyJar = 44,
    mysteriousBox = 55,
    emptyMysteriousBox = 56,
};

List<SCMD5201Info> make(int floor); // by id

} // namespace caveFloors

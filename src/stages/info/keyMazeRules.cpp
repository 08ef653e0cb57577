/*
 * Works out which cleared floors a key-maze's page lists and the colour of each.
 */
#include "stages/info/keyMazeRules.h"

#include <algorithm>

std::vector<int> keyMazeRules::floorsBelow(int current) {
    std::vector<int> floors;
    // Current floor 10 gives 3 to 9, floor 4 gives 1 to 3, and floor 1 gives none.
    for (int floor = std::max(1, current - listedFloors); floor < current; ++floor)
        floors.push_back(floor);
    return floors;
}

std::uint32_t keyMazeRules::colourOf(int floor) {
    // Two neighbouring floors share a colour and the row repeats after ten: floors 9 and 10 give
    // index 4, floor 11 gives 0 again.
    constexpr std::uint32_t forTwoFloorsEach[] = {0x00FF00, 0x0000FF, 0xFF00FF, 0xFFFF00, 0xFF0000};
    return forTwoFloorsEach[(floor - 1) % 10 / 2];
}

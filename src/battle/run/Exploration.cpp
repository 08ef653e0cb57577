/*
 * Keeps the uncovered cells as a text of digits and works out the status of a cell and the overall
 * rate from it. The server's state replaces the text, and the cells visited in this run are then
 * marked again.
 */
#include "battle/run/Exploration.h"

#include "battle/map/MapData.h"

namespace {

constexpr char floorCell = '0' + BLOCK_ROAD;

} // namespace

void Exploration::clear() {
    explored.clear();
    visited.clear();
    openedBoxes.clear();
    actionPower = 0;
}

bool Exploration::getExplorateStatus(MapCell cell) const {
    const auto index = indexOf(cell);
    // The text can be shorter than the map; cells past its end count as unexplored.
    return index && *index < explored.size() && explored[*index] == '1';
}

void Exploration::setPosExplorated(MapCell cell) {
    if (const auto index = indexOf(cell)) {
        visited.insert(*index);
        mark(*index);
    }
}

int Exploration::explorationRate() const {
    if (!mapData)
        return 0;
    const auto& nodes = mapData->smallMapNodeList;
    int floor = 0, uncovered = 0;
    for (std::size_t i = 0; i < nodes.size(); ++i)
        if (nodes[i] == floorCell) {
            ++floor;
            uncovered += i < explored.size() && explored[i] == '1';
        }
    // Whole-number division rounds down: 3 of 8 floor cells give 300 / 8 = 37. A map without floor
    // gives 0.
    return floor > 0 ? uncovered * 100 / floor : 0;
}

void Exploration::takeSceneState(const SCMD2002& state) {
    openedBoxes.clear();
    for (const SCMD2002BoxNode& box : state.c_boxList)
        openedBoxes.insert(box.a_boxId.value);
    actionPower = state.d_actionPower.value;

    explored = explorationText(state.b_smallMapExplorationState);
    for (const std::size_t index : visited)
        mark(index);
}

std::optional<std::size_t> Exploration::indexOf(MapCell cell) const {
    if (!mapData || cell.x < 0 || cell.y < 0 || cell.x >= mapData->smallMapCol() || cell.y >= mapData->smallMapRow())
        return std::nullopt;
    // On a map 10 cells wide, cell {3, 2} has index 2 * 10 + 3 = 23.
    return std::size_t(cell.y) * mapData->smallMapCol() + cell.x;
}

void Exploration::mark(std::size_t index) {
    // Marking index 5 in a text of 3 digits first fills it with '0' up to 6.
    if (index >= explored.size())
        explored.resize(index + 1, '0');
    explored[index] = '1';
}

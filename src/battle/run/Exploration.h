// What the party has uncovered in the run under way, as a part of the stage model. Cells count from 0.
#pragma once

#include "battle/run/SceneUnit.h"
#include "net/records/run.h"

#include <optional>
#include <set>

struct MapData;

class Exploration {
public:
    void clear(); // for the next run; the map stays

    bool getExplorateStatus(MapCell cell) const;
    void setPosExplorated(MapCell cell); // it stays explored whatever the server says later
    const std::string& explorationStatus() const { return explored; } // "0" or "1" for each cell, row by row
    int explorationRate() const;                                      // per cent of the floor cells
    bool isBoxOpen(int boxId) const { return openedBoxes.contains(boxId); }

    const MapData* mapData = nullptr; // the map manager's
    int actionPower = 0;

protected:
    void takeSceneState(const SCMD2002& state);

private:
    std::optional<std::size_t> indexOf(MapCell cell) const;
    void mark(std::size_t index);

    std::string explored;
    std::set<std::size_t> visited; // by the role, in this run
    std::set<int> openedBoxes;
};

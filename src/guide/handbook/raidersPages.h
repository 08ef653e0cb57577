// The six list pages of the game guide as a table: for each its rows, their layout, and where a tap leads.
#pragma once

#include "engine/base/Handler.h"
#include "ui/virtual/QVLayout.h"

#include <span>
#include <string>
#include <vector>

// A row as its cell draws it. Each of these pairs names a control of the cell's layout first.
struct RaidersRow {
    using Fills = std::vector<std::pair<const char*, std::string>>;

    int id = 0;
    Fills texts{}, markups{}, pictures{};
    std::vector<std::pair<const char*, bool>> shown{};
    Handler<> onTap{};
};

struct RaidersPage {
    int key;
    const char* cellLayout;
    QVLayout geometry;
    std::vector<RaidersRow> (*rows)();
};

std::span<const RaidersPage> raidersPages();

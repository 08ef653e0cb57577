// One cell of the hero bag, in a list or beside the description: a hero, a fragment or another item alike.
#pragma once

#include "core/color/Color.h"
#include "ui/lists/ItemCell.h"

struct MercInitCfgVo;

// What a cell shows.
struct BagEntry {
    static BagEntry ofHero(int id, const MercInitCfgVo* kind); // its portrait, frame and elite mark

    int id = 0; // by which its page knows it
    std::string picture{};
    int grade = 1, rank = 0;
    std::string caption{}; // below the frame, in the grade's colour
    std::string badge{};
    std::uint32_t badgeColor = Color::COLOR_WHITE;
    bool isTicked = false;
};

class BagCell : public ItemCell<BagEntry> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_bag_chip_item.ui";

    BagCell() : ItemCell(LAYOUT) {}

private:
    void showItem(const BagEntry& entry) override;
};

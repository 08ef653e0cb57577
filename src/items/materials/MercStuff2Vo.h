// Where a material comes from. A row of "yl_cp_des.xml".
// `YLCailiaoMgr` owns the rows; they keep their addresses for the whole run.
#pragma once

#include <string>
#include <vector>

struct MercStuff2Vo {
    static constexpr int ITEM = 1, HERO = 2;

    int id = 0;   // of an item, or of a hero template
    int type = 0; // which of the two
    std::string des;
    int dun_type = 0;
    int show_type = 0;       // the filter of the materials screen that lists it
    std::vector<int> dun_id; // the stages that drop it, the highest first; 0 is no stage
};

// A fragment and the hero that a set of it makes. A row of "yingling_cp_stuff.xml".
// `YLCailiaoMgr` owns the rows; they keep their addresses for the whole run.
#pragma once

#include <string>

struct MercStuff1Vo {
    int item_id = 0; // the item's `is_stack` says how many make a set
    int merc_id = 0; // a hero template
    std::string des; // where it is found
};

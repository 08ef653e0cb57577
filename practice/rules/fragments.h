// Which hero a set of fragments makes.
#pragma once

#include "practice/sampleTables.h"

struct FragmentRow {
    static constexpr const char* table = "LoadJIT/yingling_cp_stuff.xml";

    int id = 0, merc_id = 0;
};
BOOST_DESCRIBE_STRUCT(FragmentRow, (), (id, merc_id))

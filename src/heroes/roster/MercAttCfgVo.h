// A hero template's attributes at its first level, and what each level adds. A row of "yl_att.cfg".
// `YLStartManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct MercAttCfgVo {
    int mercId = 0; // the template id
    int attValue = 0, defValue = 0, hpValue = 0;
    double attFactor = 0, defFactor = 0, hpFactor = 0;
};
BOOST_DESCRIBE_STRUCT(MercAttCfgVo, (), (mercId, attValue, defValue, hpValue, attFactor, defFactor, hpFactor))

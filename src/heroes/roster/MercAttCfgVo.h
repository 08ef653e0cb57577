// A hero template's attributes at its first level, and what each level adds. A row of "yl_att.cfg".
// `YLStartManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct MercAttCfgVo {
    int mercId = 0; // the template id
    int attValue = 0, defValue = 0, hpValue = 0, mpValue = 0, speedValue = 0;
    double attFactor = 0, defFactor = 0, hpFactor = 0, mpFactor = 0, speedFactor = 0;
    std::string des1, des2;
    int zhuanzhi = 0;
};
BOOST_DESCRIBE_STRUCT(MercAttCfgVo, (),
                      (mercId, attValue, defValue, hpValue, mpValue, speedValue, attFactor, defFactor, hpFactor,
                       mpFactor, speedFactor, des1, des2, zhuanzhi))

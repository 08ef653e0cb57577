// The prices of inheritance, read by the first `getInstance` and kept for the run.
#pragma once

#include "core/tables/optionalTable.h"
#include "growth/inheritance/InheritancePrices.h"
#include "ui/mvc/MGManager.h"

class YLDeliverMgr : public Model<YLDeliverMgr>, public InheritancePrices {
public:
    YLDeliverMgr() : InheritancePrices(readOptionalTable<YLDeliverCfg>({"yingling_deliver.xml", "item"})) {}
};

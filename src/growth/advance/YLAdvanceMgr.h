// The advance tables, and what the server has last said of prices and runs. An unknown id gives null.
#pragma once

#include "core/tables/Table.h"
#include "growth/advance/advanceRows.h"
#include "heroes/roster/YLCommonEvent.h"
#include "net/records/advance.h"
#include "net/records/heroes.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

#include <map>

class YLAdvanceMgr : public Model<YLAdvanceMgr> {
public:
    YLAdvanceMgr();

    const YLAdvanceCfg* getCfg(int lv) const;
    const YLAdvanceTypeCfg* getTypeCfg(int id) const;
    const YLAdvanceFixCfg* getFixCfg(int lv) const;

    // Strength, intelligence and agility once the level is completed, of a hero with `nowNum` slots right.
    static SCMD1501Info calMax(const SCMD1501Info& scmd, int nowNum, const YLAdvanceCfg& cfg,
                               const YLAdvanceFixCfg* fixCfg, int career);

    ForRole<int> _curNeedType; // of the hero on show
    Told<SCMD1556> prices{YLCommonEvent::MERC_ADVANCE_COST_CHANGE, 1556};
    ForRole<std::vector<int>> _runArr;           // the slots after the last run
    ForRole<std::optional<SCMD1557>> lastReport; // none until the last run has been reported

private:
    Table<std::map<int, YLAdvanceCfg>> levels;
    Table<std::map<int, YLAdvanceTypeCfg>> tokens;
    Table<std::map<int, YLAdvanceFixCfg>> corrections;
};

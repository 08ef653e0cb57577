// The gold alchemy's last state and last result, and its level table. One for the run.
#pragma once

#include "core/tables/Table.h"
#include "items/alchemy/LianJinGlodVo.h"
#include "net/records/alchemy.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

#include <map>

class LianJiMgr : public Model<LianJiMgr> {
public:
    static constexpr std::string_view STATE_CHANGE = "LIANJI_STATE_CHANGE";

    LianJiMgr();

    // Null for a level that the table lacks.
    const LianJinGlodVo* getCurrentExpGoldByLv(int lv) const;
    const LianJinGlodVo* getNextLianExpGoldByLv(int lv) const { return getCurrentExpGoldByLv(lv + 1); }

    Told<SCMD2700> lianJiInfo{STATE_CHANGE, 2700, Int8(0)};
    ForRole<std::optional<SCMD2701>> getInfo;

private:
    Table<std::map<int, LianJinGlodVo>> levels;
};

// The gold alchemy's last state and last result, and its level table, which is read at the first question.
// State and result outlast a logout, until another role logs in.
#pragma once

#include "items/alchemy/LianJinGlodVo.h"
#include "net/records/alchemy.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class LianJiMgr : public Model<LianJiMgr> {
public:
    LianJiMgr();
    void dispose() override;

    // Null for a level that the table lacks.
    const LianJinGlodVo* getCurrentExpGoldByLv(int lv);
    const LianJinGlodVo* getNextLianExpGoldByLv(int lv) { return getCurrentExpGoldByLv(lv + 1); }

    std::optional<SCMD2700> lianJiInfo;
    std::optional<SCMD2701> getInfo;

private:
    std::optional<std::map<int, LianJinGlodVo>> levels;
};

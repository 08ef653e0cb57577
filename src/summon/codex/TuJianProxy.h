// The codex's entries, which feed the badge of its tab, and the table of collection combos.
#pragma once

#include "core/tables/Table.h"
#include "net/records/codex.h"
#include "summon/codex/codexRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

class TuJianProxy : public Model<TuJianProxy> {
public:
    TuJianProxy();

    void addList(const List<SCMD3001>& entries); // those that are there already stay
    void updateItem(const SCMD3001& entry);      // a collected one raises the badge
    void clearNewYingLingNum();                  // takes the badge off

    std::vector<const TuJianZuHeVo*> getTuJianZuHeVo(int group) const; // of a `TuJianCmd::Group`

    // The first combo that shows this template and whose three shown templates are all collected, or null.
    const TuJianZuHeVo* getTuJianaZuHeVoByYingLingId(int cfgId) const;

    ForLogin<std::map<int, SCMD3001>> list;
    ForLogin<int> totalCount;

private:
    void add(const SCMD3001& entry);
    void setNewCount(int count);

    ForLogin<int> m_newCount;
    Table<std::vector<TuJianZuHeVo>> combos; // by ascending id
};

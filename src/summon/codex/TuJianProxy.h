// The codex's entries, which feed the badge of its tab, and the table of collection combos.
// The table is read at the first question; its rows last for the run.
#pragma once

#include "net/records/codex.h"
#include "summon/codex/codexRows.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class TuJianProxy : public Model<TuJianProxy> {
public:
    void addList(const List<SCMD3001>& entries); // those that are there already stay
    void updateItem(const SCMD3001& entry);      // a collected one raises the badge
    void clearNewYingLingNum();                  // takes the badge off

    std::vector<const TuJianZuHeVo*> getTuJianZuHeVo(int group); // of a `TuJianCmd::Group`, by ascending id

    // The first combo that shows this template and whose three shown templates are all collected, or null.
    const TuJianZuHeVo* getTuJianaZuHeVoByYingLingId(int cfgId);

    void dispose() override; // the entries
    void disposeWhenLogout() { m_newCount = 0; }

    std::map<int, SCMD3001> list;
    int totalCount = 0;

private:
    void add(const SCMD3001& entry);
    void setNewCount(int count);

    int m_newCount = 0;
    std::optional<std::vector<TuJianZuHeVo>> combos;
};

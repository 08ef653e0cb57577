// The tutorial's rows, and their states for the account of the last completed login. Every change goes to that
// account's file at once. A table or file that fails is logged, and the game goes on. NewerGuideController owns it.
#pragma once

#include "core/tables/Table.h"
#include "guide/tutorial/GuideConfigVo.h"
#include "guide/tutorial/GuideProgress.h"
#include "ui/mvc/MGManager.h"

#include <functional>

class NewerGuideModel : public MGManager {
public:
    NewerGuideModel();

    void Init(); // at every completed login
    bool IsNewGuideFinished() const;

    // Of the awake rows that are due, the one with the lowest id; else null. Rows last for the run.
    const GuideConfigVo* GetNextGuideByPanelKey(int key);
    const GuideConfigVo* GetNextGuideByCPanelKey(int key);
    const GuideConfigVo* GetNext_TrgedByCopyOpen(int copyId);
    const GuideConfigVo* GetNext_TrgedByEnterCopy();
    const GuideConfigVo* GetNext_TrgedByBegin(int lastId);
    const GuideConfigVo* GetNext_TrgedByEnd(int lastId);
    const GuideConfigVo* GetNextTypeCopyEnd();

    void ChgGuideStat(const std::vector<int>& ids, int state); // the dead stay dead
    void IncrPassedCopy();                                     // sends "EndNCopy" with the row that is due then

private:
    void readProgress();
    void write() const;
    std::vector<int> rowsOutgrown();

    GuideStatVo* stateOf(int id);
    bool isAwake(const GuideConfigVo& row, std::string_view trigger);
    const GuideConfigVo* firstAwake(std::string_view trigger, const std::function<bool(const GuideConfigVo&)>& isDue);

    Table<std::vector<GuideConfigVo>> rows;
    GuideProgress progress;
    std::string path;
};

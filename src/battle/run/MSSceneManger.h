// The stage model: the tables, the exploration of the run under way, and the player's progress as the server reports
// it. Changes are announced on the run's hub. Rows and areas last for the whole run.
#pragma once

#include "battle/run/Exploration.h"
#include "battle/run/StageTables.h"
#include "engine/base/findIn.h"
#include "net/records/stages.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

struct HideVo {
    static constexpr int STATE_NOT_OPEN = 1, STATE_NOT_SEARCH = 2, STATE_SERCHED = 3;

    int copyId = 0;
    std::string name;
    int lev = 0;
    std::string discover; // how it was found
    int state = 0;
};

// How far the player is in a copy.
struct CopyProgress {
    int searchRate = 0;
    int hideExplorationRate = 0; // in its hidden part
    bool isOpen = false;
    bool isHideOpen = false;
};

class MSSceneManger : public Model<MSSceneManger>, public StageTables, public Exploration {
public:
    using Copies = std::vector<const CopyVo*>;

    CopyProgress progressOf(int copyId) const { return valueIn(progress, copyId); }

    std::vector<AreaVo*> getAreaList();           // the open ones, the highest id first
    Copies getCopyListByAreaId(int areaId) const; // the open ones by id, with one key-maze at most
    Copies getYSOpenCopyList(int areaId) const;   // the open key-mazes by id
    Copies getNewCopyList();                      // open and not yet searched
    std::vector<int> getAllOpenId() const;        // the highest first
    bool isAllCopyComplete(int areaId) const;     // key-mazes apart
    bool isShowGotoYaoshiCopyText();              // the highest open area is complete, and the next one closed
    bool isFreshAreaCopy(const CopyVo& copy) const { return freshArea && freshArea->id == copy.areaId; }
    AreaVo* freshAreaVo() const { return freshArea; }                          // the one that opened last
    AreaVo* takeNewArea() { return std::exchange<AreaVo*>(newArea, nullptr); } // once; the login's own are none

    std::vector<HideVo> getHideList(int state) const; // 0 for all
    const SCMD2012YCInfo* getYSCopyInfo(int areaId) const;
    std::optional<int> getResTimes(int copyId) const; // nothing before the server has told
    const std::optional<SCMD2013>& buyInfo() const { return tries; }
    std::optional<SCMD2011> copyLevLimit() const; // while its copy is closed

    AreaVo* areaVo() const { return selectedArea; }
    void setAreaVo(AreaVo* area);
    void selectAreaOf(const CopyVo& copy); // if it is open

    // The server's records, which the run controller hands over.
    void initCopy(const SCMD2001& record);
    void initExplorationStatus(const SCMD2002& record);
    void updateHideList(const SCMD2008& record);
    void setCopyLevLimit(std::optional<SCMD2011> limit);
    void setYSCopyInfo(const SCMD2012& record);
    void setBuyInfo(const SCMD2013& record);

    ForLogin<const CopyVo*> copyVo; // selected on the stage pages
    int sceneId = 0;                // the copy last entered

private:
    Copies openCopies(int areaId, bool ofKeyMazes) const;
    const CopyVo* offeredKeyMaze(int areaId) const;
    void announceChangeOf(const CopyVo& copy);

    ForLogin<std::map<int, CopyProgress>> progress; // by open copy
    ForLogin<AreaVo*> selectedArea, freshArea;
    ForLogin<AreaVo*> newArea; // until the map turns to it
    ForLogin<std::optional<SCMD2011>> levelLimit;
    ForLogin<std::optional<SCMD2013>> tries;
    ForLogin<std::map<int, SCMD2012YCInfo>> keyMazes; // by area
    ForLogin<std::vector<HideVo>> hidden;
};

inline MSSceneManger& stageModel() {
    return MSSceneManger::getInstance();
}

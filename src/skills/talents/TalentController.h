// The talents of all heroes as the server last sent them, and the requests that change them. It tells the server when
// a training's time is over, shows the results, and opens the talent screens. It lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "pages/PageSlot.h"
#include "skills/talents/talentRules.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class SkillPreNewView;
class SkillTalentNewView;
class TalentPropShowView;
class TalentShowSpeedUpView;
class TalentTipView;
struct SCMD9002;

class TalentController : public Controller<TalentController> {
public:
    TalentController();

    // A hero without an entry gets one with all levels at 0, and later lists may then replace it.
    SCMD1544Info getTalentInfoByMerId(int merId);
    Talents talentsOf(int merId) { return Talents::of(getTalentInfoByMerId(merId)); }
    int getTalentNum(int merId) { return talentsOf(merId).level(1); }
    int getHasSkillUpgradeNUm(int merId) { return talentsOf(merId).skillSum(); }

    int getCurrentUpgradeNum() const; // the trainings of heroes that are still owned
    int getNowCanUpgradeNum() const;  // how many more the VIP level allows

    void toGetTalentList() { send(1544); }
    void toUpgrade(int merId, int isAutoBuy, int isMustSucess, int upgradeId);
    void toReset(int merId) { send(1537, CCMD1537{merId}); }
    void toFinishNow(int merId, int isUseSpeedUp = 0);
    void tiFinisheTimer(int merId);

    void showSpeedUp(int merId);
    void showScrollSource() { scrollSource.open(); }

    void disposeViewResource() override;

    // The slots that the screen's two buttons name.
    ForLogin<int> selecteIndex, skillIndex;

private:
    void onList(const SCMD1544& received);
    void onNotice(const SCMD9002& notice);
    void showResult(std::string_view word);
    void reportEndedTrainings();
    void sendBadge() const;
    void openPage();
    SkillTalentNewView* pageOnShow() const;
    SkillTalentNewView* pageShowing(int mercId) const; // null when another hero is on it by now; 0 is anybody

    ForLogin<std::optional<SCMD1544>> list; // the first is taken whole
    struct RisenSkill {
        int mercId = 0, slot = 0;
    };

    ForRole<RisenSkill> risen; // as ordered, until a list tells
    ForRole<int> trained;      // the hero whom the next risen attribute is about
    Timer watch;

    PageSlot<SkillTalentNewView> page;
    PageSlot<SkillPreNewView> preview;
    WindowSlot<TalentTipView> tip;
    WindowSlot<TalentShowSpeedUpView> speedUp;
    WindowSlot<TalentPropShowView> scrollSource;
};

// The link to the server for the training of ultimates and leader skills. It shows their page.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/Asked.h"
#include "net/records/skills.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class SkillTrainingView;

namespace SkillEvent {

constexpr std::string_view SKILL_INFO_CHANGE = "SKILL_INFO_CHANGE"; // `TSkillMgr` has a new `cmd`

} // namespace SkillEvent

class SkillCtrl : public Controller<SkillCtrl> {
public:
    SkillCtrl();

    void reqeustSkillInfo();

    // The flag is 1 when the player has agreed to give up a rare candidate.
    Asked refreshAoyi(int flag);
    Asked refreshLead(int flag);

    void learnAoyi(int role_id);
    void learnLead(int role_id);

    void disposeViewResource() override { page.dispose(); }

private:
    void onState(const SCMD1530& state);

    PageSlot<SkillTrainingView> page;
};

// The link to the server for the training of ultimates and leader skills. It shows their page.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/skills.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class SkillTrainingView;

class SkillCtrl : public Controller<SkillCtrl> {
public:
    SkillCtrl();

    // The flag is 1 when the player has agreed to give up a rare candidate.
    void refreshAoyi(int flag);
    void refreshLead(int flag);

    void learnAoyi(int role_id) { send(1533, Int32(role_id)); }
    void learnLead(int role_id) { send(1534, Int32(role_id)); }

    void disposeViewResource() override { page.dispose(); }

private:
    PageSlot<SkillTrainingView> page;
};

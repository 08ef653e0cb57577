/*
 * Hands the start-up slots small lambdas that create the skill controller, reset the talent
 * choices and request both lists, so each singleton is looked up only when its lambda runs.
 */
#include "skills/joinSkills.h"

#include "pages/startup/startUpSlots.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/Talentmanager.h"
#include "skills/training/SkillCtrl.h"

void joinSkills() {
    fillSlot(ControllerSlot::SkillCtrl, [] { SkillCtrl::getInstance(); });
    fillSlot(ResetSlot::Talentmanager, [] { Talentmanager::getInstance().dispose(); });
    fillSlot(BatchSlot::Skills, [] { SkillCtrl::getInstance().reqeustSkillInfo(); });
    fillSlot(BatchSlot::Talents, [] { TalentController::getInstance().toGetTalentList(); });
}

/*
 * Feeds every 1530 message into the training state that `SkillKind` reads, and sends a reroll
 * request before asking for that state anew; one page slot serves both tab keys.
 */
#include "skills/training/SkillCtrl.h"

#include "core/display/PopKey.h"
#include "heroes/skills/TSkillMgr.h"
#include "net/CustomSocket.h"
#include "skills/training/SkillTrainingView.h"

SkillCtrl::SkillCtrl() : page({PopKey::UI_SKILL_AOYI, PopKey::UI_SKILL_LEAD}) {
    _Socket.addCmdListener(1530, {this, [](const SCMD1530& state) { TSkillMgr::getInstance().training.tell(state); }});
}

void SkillCtrl::refreshAoyi(int flag) {
    send(1531, Int8(flag));
    TSkillMgr::getInstance().training.askAnew();
}

void SkillCtrl::refreshLead(int flag) {
    send(1532, Int8(flag));
    TSkillMgr::getInstance().training.askAnew();
}

#include "skills/training/SkillCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/skills/TSkillMgr.h"
#include "net/CustomSocket.h"
#include "skills/training/SkillTrainingView.h"

SkillCtrl::SkillCtrl() : page({PopKey::UI_SKILL_AOYI, PopKey::UI_SKILL_LEAD}) {
    _Socket.addCmdListener(1530, {this, &SkillCtrl::onState});
}

void SkillCtrl::reqeustSkillInfo() {
    _Socket.sendMessage(1530);
}

Asked SkillCtrl::refreshAoyi(int flag) {
    return _Socket.sendMessage(1531, Int8(flag));
}

Asked SkillCtrl::refreshLead(int flag) {
    return _Socket.sendMessage(1532, Int8(flag));
}

void SkillCtrl::learnAoyi(int role_id) {
    _Socket.sendMessage(1533, Int32(role_id));
}

void SkillCtrl::learnLead(int role_id) {
    _Socket.sendMessage(1534, Int32(role_id));
}

void SkillCtrl::onState(const SCMD1530& state) {
    TSkillMgr::getInstance().cmd = state;
    GameDispatcher::sendNotify(SkillEvent::SKILL_INFO_CHANGE);
}

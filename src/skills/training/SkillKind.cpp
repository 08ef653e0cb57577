/*
 * Puts what differs between the two trainings into two constants of lookups, member pointers and
 * text numbers, so that the page and its actions can run one path for both. A caller takes a
 * constant by tab key and hands it on by reference. The accessors hold no state: every call reads
 * the picker, the roster or the last 1530 record afresh, so two calls may differ if something
 * arrived between them. Where the source has nothing to give, they answer 0.
 */
#include "skills/training/SkillKind.h"

#include "core/display/PopKey.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"
#include "heroes/skills/TSkillMgr.h"
#include "skills/training/SkillCtrl.h"

namespace {

// An id without a row gives nullopt; the page then shows empty texts and the actions skip their
// questions.
std::optional<TrainedSkill> findUltimate(int skillId) {
    const BaseSkillMainVo* row = SkillMgr::getInstance().getSkillMainVo(skillId);
    return row ? std::optional(TrainedSkill{row->skillName, row->des, row->quality}) : std::nullopt;
}

std::optional<TrainedSkill> findLeaderSkill(int skillId) {
    const LeaderSkillVo* row = SkillMgr::getInstance().getLeaderSkillVo(skillId);
    return row ? std::optional(TrainedSkill{row->name, row->des, row->quality}) : std::nullopt;
}

// The fields of the two kinds have the same types in the records, so a pointer to the other kind's
// field would compile and quietly show the wrong skill or count.
constexpr SkillKind ultimates{.find = findUltimate,
                              .ownField = &SCMD1501Info::s_aoyi_skill,
                              .candidateField = &SCMD1530::c_aoyi_id,
                              .freeField = &SCMD1530::a_aoyi_times,
                              .reroll = &SkillCtrl::refreshAoyi,
                              .learn = &SkillCtrl::learnAoyi,
                              .pickerMode = YLSelectInstance::MERC_SELECT_SKILL_AOYI,
                              .priceValue = 65,
                              .rerollText = 1557,
                              .learnText = 1558,
                              .giveUpRare = {340, 341, 342},
                              .replaceBetter = {345, 346, 347},
                              .noHeroText = 348,
                              .heroGoneText = 343,
                              .noCandidateText = 344,
                              .beforeFreeText = 349,
                              .afterFreeText = 350,
                              .afterPriceText = 351,
                              .ownTitle = "Skill_wz_dqay",
                              .candidateTitle = "Skill_wz_kxay",
                              .showsCaptainNote = false};

constexpr SkillKind leaderSkills{.find = findLeaderSkill,
                                 .ownField = &SCMD1501Info::r_lead_skill,
                                 .candidateField = &SCMD1530::d_lead_id,
                                 .freeField = &SCMD1530::b_lead_times,
                                 .reroll = &SkillCtrl::refreshLead,
                                 .learn = &SkillCtrl::learnLead,
                                 .pickerMode = YLSelectInstance::MERC_SELECT_SKILL_LEAD,
                                 .priceValue = 68,
                                 .rerollText = 324,
                                 .learnText = 325,
                                 .giveUpRare = {327, 328, 329},
                                 .replaceBetter = {332, 333, 334},
                                 .noHeroText = 335,
                                 .heroGoneText = 330,
                                 .noCandidateText = 331,
                                 .beforeFreeText = 336,
                                 .afterFreeText = 337,
                                 .afterPriceText = 338,
                                 .ownTitle = "Skill_wz_dqdzjn",
                                 .candidateTitle = "Skill_wz_kxxdzjn",
                                 .showsCaptainNote = true};

} // namespace

// Every key but the leader tab's falls to the ultimates. The constants last for the whole run,
// which lets the questions' handlers keep the reference.
const SkillKind& SkillKind::ofTab(int key) {
    return key == PopKey::UI_SKILL_LEAD ? leaderSkills : ultimates;
}

// Each picker mode has its own selection, and just the first id in it counts here.
int SkillKind::chosenHeroId() const {
    const std::vector<int>& chosen = YLSelectManager::getInstance().getSelectInfo(pickerMode).selectIds;
    return chosen.empty() ? 0 : chosen.front();
}

// A hero without a record gives 0, the same as one without a skill.
int SkillKind::ownSkillId() const {
    const SCMD1501Info* values = YLStartManager::getInstance().getExInfoByMercId(chosenHeroId());
    return values ? (values->*ownField).value : 0;
}

int SkillKind::candidateId() const {
    const std::optional<SCMD1530>& state = TSkillMgr::getInstance().training.last();
    // Unary `*` binds tighter than `.*`: the optional is opened first, then the pointer picks this
    // kind's field.
    return state ? (*state.*candidateField).value : 0;
}

int SkillKind::freeRerolls() const {
    const std::optional<SCMD1530>& state = TSkillMgr::getInstance().training.last();
    return state ? (*state.*freeField).value : 0;
}

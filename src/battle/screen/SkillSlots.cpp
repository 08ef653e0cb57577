/*
 * Draws the skill bar with pieces of the screen's layout and makes no choice itself: `fill` copies
 * the state of a selection into the slots, and `showInfo` fills the panel for one skill. Going up
 * or down moves the pieces between their working heights and 961, below the stage. The frame clip
 * is made on the way up and dropped on the way down, so its presence is what `isUp` reports.
 */
#include "battle/screen/SkillSlots.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"
#include "skills/talents/Talentmanager.h"

namespace {

using Slot = SkillSelection::Slot;

constexpr double slotY = 827, signY = 832, boardY = 818, belowStage = 961;
constexpr double frameScale = 2, frameRate = 10, frameRise = 29;
constexpr int cooldownText = 1867;

// A skill without a row gives an empty path, so callers need not check for null.
std::string iconOf(const BaseSkillMainVo* skill) {
    return skill ? skill->iconPath() : "";
}

// A resting skill with two rounds left reads "2". Free and empty slots get an empty text, which
// also wipes the caption of the hero before.
std::string captionOf(const Slot& slot) {
    if (slot.state == Slot::resting)
        return std::to_string(slot.roundsLeft);
    return slot.state == Slot::taken ? LanguageConfig::phrase("禁") : "";
}

// 0 stands for an untrained skill: either the hero has no extra info or its list has no entry for
// the skill.
int talentLevel(int heroId, int skillId) {
    if (const SCMD1501Info* hero = YLStartManager::getInstance().getExInfoByMercId(heroId))
        for (const SCMD1501SkillLevel& entry : hero->p_skills_level)
            if (entry.a_skillId.value == skillId)
                return entry.b_level.value;
    return 0;
}

} // namespace

SkillSlots::SkillSlots(const BaseView& screen)
    : screen(screen), board(screen.q("_N_canvas_skill_bg")), hint(screen.q("skillHint")),
      info(screen.q("_N_bitmap_skill_info")) {
    board->setVisible(false); // its hint stands out above it, and would show at the foot of the stage
    hideInfo();
}

void SkillSlots::setUp(bool up) {
    // Without this check a second call to go down would reach through an empty `frame`, and a
    // second call to go up would replace the clip while the old one still lay in the layout.
    if (up == isUp())
        return;
    for (int number = 1; number <= SkillSelection::SLOTS; ++number)
        slot(number)->setY(up ? slotY : belowStage);
    screen.q("_N_bitmap_zd")->setY(up ? slotY : belowStage);
    screen.q("_N_bitmap_jn")->setY(up ? signY : belowStage);
    screen.q("_N_bitmap_ay")->setY(up ? signY : belowStage);
    board->setY(up ? boardY : belowStage);
    board->setVisible(up);
    if (!up)
        return std::exchange(frame, nullptr)->removeFromParent(true);

    frame = make<EffectMovie>("", frameScale);
    frame->touchable = false;
    frame->FrameRate = frameRate;
    frame->setPosition(board->x(), board->y() - frameRise);
    // One place above the board among its siblings, so the frame covers the board but stays under
    // whatever lay above it.
    board->parent()->addChildAt(frame, board->parent()->getChildIndex(board.get()) + 1);
    frame->ResetAndPlay("Assets/Effects/Battle/common/new/kuang.atf", 0, true);
}

Ref<DisplayObject> SkillSlots::slot(int number) const {
    return screen.q("_skill" + std::to_string(number));
}

void SkillSlots::fill(const SkillSelection& selection) {
    for (int number = 1; number <= SkillSelection::SLOTS; ++number) {
        const Slot shown = selection.slot(number);
        // The info panel has an `_icon` of its own, so the search is limited to the slot.
        const auto icon = screen.bitmap("_icon", slot(number));
        icon->setVisible(shown.state != Slot::empty);
        // Resting and taken skills stay visible but grey; only one that can be picked now is in
        // colour.
        icon->setGrey(shown.state != Slot::free);
        icon->load(iconOf(SkillMgr::getInstance().getSkillMainVo(shown.skillId)));
        screen.t("_cd", slot(number))->setText(captionOf(shown));
    }
}

void SkillSlots::showMode(bool isAutomatic) {
    screen.bitmap("_N_bitmap_zd")->autoSearchTexture(isAutomatic ? "bn_sd" : "bn_zd", "minorFight");
}

void SkillSlots::askForTap(bool asks) {
    hint->setVisible(asks);
}

void SkillSlots::showInfo(int heroId, int skillId) {
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(skillId);
    if (!skill)
        return;
    const TalentSkill* trained =
        Talentmanager::getInstance().getTalentSkillVobySkillIdAndLv(skillId, talentLevel(heroId, skillId));
    // The trained row's rounds count only when positive: with 4 in the skill's own row, a trained
    // 3 shows 3 and a trained 0 shows 4. The description below comes from the trained row whenever
    // there is one.
    const int rounds = trained && trained->turn > 0 ? trained->turn : skill->turn;
    screen.bitmap("_icon", info)->load(iconOf(skill));
    screen.t("_N_label_name", info)->setText(skill->skillName);
    screen.t("_N_label_name", info)->setColor(Color::StarColor(skill->quality));
    screen.t("_N_label_huihe", info)->setText(LanguageConfig::Get(cooldownText) + std::to_string(rounds));
    screen.t("_N_label_miaoshu", info)->setText(trained ? trained->turn_des : skill->turn_des);
    info->setVisible(true);
}

void SkillSlots::hideInfo() {
    info->setVisible(false);
}

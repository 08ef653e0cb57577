/*
 * Shows the hero's card, texts, attributes and skills. `updateInfo` reads the hero from
 * `YLZiLiaoManager` and hands its parts to the methods below it. The template's texts are there at
 * once, while the extended record may still be absent; what depends on it then stays blank or
 * falls back to a default record. Each update writes every label again, so nothing is left from
 * the hero before.
 */
#include "heroes/detail/YLZiliaoSkill.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/YLSMercView.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/detail/skillLineRules.h"
#include "heroes/skills/SkillMgr.h"

namespace {

constexpr int originText = 1598, pointsText = 1599;
constexpr double descriptionLift = 5;

// Rows count from 0, the layout's names from 1: row 0 of "_N_skill" is "_N_skill1".
std::string ofRow(std::string_view controlName, std::size_t row) {
    return std::string(controlName) + std::to_string(row + 1);
}

} // namespace

void YLZiliaoSkill::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void YLZiliaoSkill::onInitView() {
    setText("_N_label_chandititle", LanguageConfig::Get(originText));
    setText("_N_label_point_1", LanguageConfig::Get(pointsText));

    // Both the description and the four headings are built on the layout's own labels as
    // `ColorTxt`, since a heading has pieces in several colours.
    description = make<ColorTxt>(t("_N_label_roleinfo").get(), 0);
    description->setY(description->y() - descriptionLift);
    for (std::size_t row = 0; row < skillHeadings.size(); ++row) {
        skillHeadings[row] = make<ColorTxt>(t(ofRow("_N_skill_name", row)).get());
        skillHeadings[row]->name = ofRow("skillHeading", row);
    }
    card = make<YLSMercView>();
    replaceElement(card, q("_card"));
    // An earlier update returned at the test for `skin()`, so the page fills itself once its
    // controls exist. The card and the headings must be made before this.
    updateInfo();
}

void YLZiliaoSkill::updateInfo() {
    const std::optional<ShownHero> hero = YLZiLiaoManager::getInstance().shown();
    // Without a hero the old contents stay; the window that holds the page closes in that case.
    if (!skin() || !hero)
        return;
    card->setInfo(&hero->base);
    setText("_N_name", hero->name);
    t("_N_name")->setColor(Color::StarColor(hero->kind.star));
    setText("_N_lv", std::to_string(hero->base.mercLv));
    setText("_N_label_chandi", hero->kind.candi);
    setText("_N_label_point", std::to_string(hero->kind.point));
    description->setTxt(hero->kind.des);

    // The attributes get the optional itself, so an absent record leaves blanks; from the default
    // record they would read as numbers.
    showAttributes(hero->ex);
    // Stands in for an absent record, so that the traits and special skills need no case of their
    // own.
    const SCMD1501Info values = hero->ex.value_or(SCMD1501Info());
    showTraits(values);
    showSpecialSkills(values);
    showSkills(*hero);
}

void YLZiliaoSkill::showAttributes(const std::optional<SCMD1501Info>& values) {
    setText("_N_hp1", values ? std::to_string(values->d_hp) : "");
    setText("_N_atk1", values ? std::to_string(values->h_att) : "");
    setText("_N_def1", values ? std::to_string(values->i_def) : "");
}

void YLZiliaoSkill::showTraits(const SCMD1501Info& values) {
    const struct {
        const char *label, *text;
        int value;
    } traits[] = {{"_N_str", "力量:{0}", values.j_str.value},
                  {"_N_int", "智力:{0}", values.k_int.value},
                  {"_N_agi", "敏捷:{0}", values.l_aig.value}};
    // Hidden first, then shown again by any trait above 0. With values 0, 12 and 0 only the middle
    // label has text, and the shared background is visible.
    hide("_N_str_bg");
    for (const auto& trait : traits) {
        setText(trait.label, trait.value > 0 ? LanguageConfig::phrase(trait.text, trait.value) : "");
        if (trait.value > 0)
            show("_N_str_bg");
    }
}

void YLZiliaoSkill::showSpecialSkills(const SCMD1501Info& values) {
    const LeaderSkillVo* leader = SkillMgr::getInstance().getLeaderSkillVo(values.r_lead_skill.value);
    setText("_N_skill_lead", leader ? leader->name + ": " + leader->des : "");
    // A label without a skill is empty but still gets a valid colour, that of quality 1.
    t("_N_skill_lead")->setColor(Color::StarColor(leader ? leader->quality : 1));

    const BaseSkillMainVo* ultimate = SkillMgr::getInstance().getSkillMainVo(values.s_aoyi_skill.value);
    setText("_N_skill_aoyi", ultimate ? ultimate->skillName + ": " + ultimate->des : "");
    t("_N_skill_aoyi")->setColor(Color::StarColor(ultimate ? ultimate->quality : 1));
}

void YLZiliaoSkill::showSkills(const ShownHero& hero) {
    auto lines = skillLinesOf(hero);
    for (std::size_t row = 0; row < lines.size(); ++row) {
        // The pieces are joined without a gap, so each brings its own trailing space. `lines` is a
        // copy made for this call, and changing it touches no table.
        for (TextSegment& piece : lines[row].heading)
            piece.text += ' ';
        skillHeadings[row]->setTxtArr(lines[row].heading);
        setText(ofRow("_N_skill", row), lines[row].des);
        // The number of a skill that the hero's level hasn't opened yet is grey.
        q(ofRow("_number", row))->setGrey(!lines[row].isOpen);
    }
}

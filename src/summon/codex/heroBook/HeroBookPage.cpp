/*
 * Draws one hero into controls that belong to the book; its own are the card, the combo list and
 * the four skill titles. `show` looks the template up once and hands it to the values, combos and
 * skills, where null means blank. `turnTo` only switches which leaf is seen, so both leaves are
 * filled whichever is open. The constructor replaces and fills parts of the book's layout, which
 * must therefore exist before it runs.
 */
#include "summon/codex/heroBook/HeroBookPage.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/YLSMercView.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/detail/skillLineRules.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/Tujian2Mgr.h"
#include "summon/comboLineRules.h"

#include <algorithm>

namespace {

constexpr std::uint32_t chosenLeafColor = 0xFFCC00, otherLeafColor = 0x62615F;
constexpr ListSetup comboColumn{
    .grid = {.row = 3, .rowSide = 60, .colSide = 318, .rowGap = 5}, .pageSize = 20, .isTween = true, .barGap = 10};

constexpr int skillTitleSize = 20;
constexpr Point firstSkillPlace{-10, -5};
constexpr double skillTitleHeight = 30, skillGap = 10;

std::string skillField(std::size_t slot) {
    return "skill_" + std::to_string(slot + 1);
}

} // namespace

HeroBookPage::HeroBookPage(BaseView& book)
    : book(book), card(make<YLSMercView>()), combos(make<Tujian2ComboList>(comboColumn, book.q("_N_combo_list"))) {
    BaseView::replaceElement(card, book.q("_N_pic"));
    for (std::size_t slot = 0; slot < skillTitles.size(); ++slot) {
        skillTitles[slot] = book.container("_N_skill")->add<ColorTxt>();
        skillTitles[slot]->name = "skillTitle" + std::to_string(slot + 1);
        skillTitles[slot]->size = skillTitleSize;
    }
    turnTo(Leaf::info);
}

void HeroBookPage::show(const std::optional<TujianVo>& hero) {
    const MercInitCfgVo* kind = hero ? YLStartManager::getInstance().getMercInitCfgVo(hero->cfg) : nullptr;
    card->setCfgInfo(kind);
    book.setText("_N_label_hero", kind ? kind->name : "");
    book.t("_N_label_hero")->setColor(Color::StarColor(kind ? kind->star : 1));
    book.setText("_N_label_come", kind ? LanguageConfig::phrase("产地:{0}", kind->candi) : "");
    // The bonus needs only the book's row, whereas name, origin and values need the template.
    book.setText("_N_label_bonus", hero ? hero->des : "");
    // Green asks for exactly this grade. Another grade of the same hero leaves the bonus in the
    // uncollected colour.
    const bool isPaid = hero && Tujian2Mgr::getInstance().hasTemplate(hero->cfg);
    book.t("_N_label_bonus")->setColor(isPaid ? Color::COLOR_GREEN : TuJianCmd::uncollectedColor);
    showValues(kind);
    showCombos(kind);
    showSkills(kind);
}

void HeroBookPage::turnTo(Leaf leaf) {
    const struct {
        Leaf leaf;
        const char *panel, *label, *tab;
    } leaves[] = {{Leaf::info, "_N_info", "_N_label_info", "_N_btn_info"},
                  {Leaf::skills, "_N_skill", "_N_label_skill", "_N_btn_skill"}};
    // Both leaves are set at each call, so the one turned away from is hidden and dimmed as well.
    for (const auto& each : leaves) {
        const bool isChosen = each.leaf == leaf;
        book.setShown(each.panel, isChosen);
        book.t(each.label)->setColor(isChosen ? chosenLeafColor : otherLeafColor);
        book.setTextureByName(each.tab, isChosen ? "tujian_bn_choose" : "tujian_bn_nochoose");
    }
}

void HeroBookPage::showValues(const MercInitCfgVo* kind) {
    const SCMD1501Info values =
        kind ? YLStartManager::getInstance().get_cfg_attri(kind->id, kind->initLv) : SCMD1501Info();
    book.setText("_N_label_att_num", kind ? std::to_string(values.h_att) : "");
    book.setText("_N_label_def_num", kind ? std::to_string(values.i_def) : "");
    book.setText("_N_label_hp_num", kind ? std::to_string(values.e_maxHp) : "");
}

void HeroBookPage::showCombos(const MercInitCfgVo* kind) {
    std::vector<std::vector<TextSegment>> lines;
    if (kind)
        for (const MercComboVo* combo : YLStartManager::getInstance().getComboArr(kind->id))
            lines.push_back(comboLineRules::describe(*combo, kind->mainId, comboLineRules::Counted::theOthers).pieces);
    // The notice is for a hero without combos; a blank page shows neither lines nor notice.
    book.setShown("_noCombo", kind && lines.empty());
    combos->moveToTop(true);
    combos->data().update(lines);
}

// Each skill stands right below the one before. A title that is too long shrinks.
void HeroBookPage::showSkills(const MercInitCfgVo* kind) {
    // Without a hero the four lines stay empty, and the loop below still runs to wipe the previous
    // hero's texts.
    std::array<SkillLine, 4> lines;
    if (kind)
        lines = skillLinesOf({{.mercCfgId = kind->id, .mercLv = kind->initLv}, std::nullopt, *kind, kind->name, false});
    Point place = firstSkillPlace;
    for (std::size_t slot = 0; slot < lines.size(); ++slot) {
        TextField& description = *book.t(skillField(slot));
        description.setText(lines[slot].des);
        description.setPosition(place.x, place.y + skillTitleHeight);

        ColorTxt& title = *skillTitles[slot];
        // The space keeps neighbouring pieces of a title apart.
        for (TextSegment& piece : lines[slot].heading)
            piece.text += ' ';
        title.setTxtArr(lines[slot].heading);
        // Reads `_width` after the title has its text. A title 400 wide over a description of 300
        // shrinks to 0.75; one of 200 gives 300 / 300 and keeps its size.
        title.setScale(description.width() / std::max(description.width(), title._width));
        title.setPosition(place.x, place.y);
        // An empty slot takes up no room. Otherwise a description 40 high moves the next skill
        // down by 30 + 40 + 10 = 80, from -5 to 75.
        if (!lines[slot].heading.empty())
            place.y += skillTitleHeight + description.textHeight() + skillGap;
    }
}

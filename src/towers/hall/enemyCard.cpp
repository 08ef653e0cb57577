/*
 * Writes an enemy into widgets that the calling page must have under these names. showTheme draws
 * who it is and what a refresh costs, showStrength how strong it is; neither keeps any state, so a
 * page calls them again after a change. The price is drawn even without an enemy.
 */
#include "towers/hall/enemyCard.h"

#include "battle/run/stageRows.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "towers/hall/hallRules.h"

void enemyCard::showTheme(BaseView& page, const YLDRandomMonsterVo* enemy) {
    constexpr int afterThemeText = 1695;
    page.setText("_N_label_enemy", enemy ? enemy->typeName + LanguageConfig::Get(afterThemeText) : "");
    page.bitmap("_N_fighthead")->load(enemy ? heroPictures::fight(enemy->monsterModelId) : "");
    page.setText("_N_label_cost", std::to_string(hallRules::refreshPrice()));
}

void enemyCard::showStrength(BaseView& page, const MonsterVo* monster, int difficulty) {
    // Difficulty and monster are tested apart: with difficulty 0 the frame is left alone, yet the
    // monster's level is still drawn.
    if (const hallRules::Difficulty* row = hallRules::difficulty(difficulty)) {
        page.setText("_N_btn_difficult", LanguageConfig::Get(row->nameText));
        page.b("_N_btn_difficult")->setFontColor(row->color);
        page.c("_N_canvas_monstab")->setStyle(Color::StarHeadTab(row->grade));
    }
    if (monster) {
        page.setText("_N_label_monster_lv", LanguageConfig::phrase("LV.{0}", monster->showLev));
        heroMarks::showClass(*page.c("_N_canvas_car"), monster->zhuanzhi);
    }
}

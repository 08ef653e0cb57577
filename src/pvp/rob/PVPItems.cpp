/*
 * Fills the two kinds of row on the rob page, a target with its spoils and a fight report with its
 * outcome. onInitView sets the fixed texts and binds the button, while showItem writes all that
 * depends on the record, so nothing of an earlier record stays behind. The buttons pass the
 * record's id to PVPController, which takes the matter from there.
 */
#include "pvp/rob/PVPItems.h"

#include "battle/run/fightChecks.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/robRules.h"
#include "ui/style/UIConst.h"
#include "ui/view/setTexts.h"

namespace {

constexpr int guildText = 1003, noGuildText = 1292, gainText = 248, robText = 1010, revengeText = 1422;
// outcomeText has two places, filled in this order: attack or defence, then won or lost.
constexpr int outcomeText = 380, attackText = 376, defenceText = 377, lostText = 378, wonText = 379;

void showGuild(BaseView& row, const std::string& guild) {
    setTexts(row, {{"_L_label_guild_1", LanguageConfig::Get(guildText)},
                   {"_L_label_guild_2", guild.empty() ? LanguageConfig::Get(noGuildText) : guild}});
}

} // namespace

void PVPRobItem::onInitView() {
    setText("_L_label_bg_2", LanguageConfig::Get(gainText));
    setText("_L_btn_rob", LanguageConfig::Get(robText));
    bindTouchEvent("_L_btn_rob", {this, &PVPRobItem::rob});
    ItemCell::onInitView();
}

void PVPRobItem::showItem(const SCMD1900Node& target) {
    name = "target" + std::to_string(target.a0_accountId);
    bitmap("_L_bitmap_icon")->load(heroPictures::headOfAnother(target.b_iconId.value));
    showGuild(*this, target.h_gonghuiName);
    // The level is read as unsigned, so a value with its top bit set doesn't come out negative.
    setTexts(*this, {{"_L_label_enemyname", target.a1_name},
                     {"_L_label_enemylevel", std::to_string(target.c_lev.unsignedValue())},
                     {"_L_label_enemypoint", std::to_string(target.d_jiangbeiNum)},
                     {"_L_label_goldget", std::to_string(target.e_gold)},
                     {"_L_label_expget", std::to_string(target.f_exp)},
                     {"_L_label_pointget", std::to_string(target.g_jiangbei)}});
}

void PVPRobItem::rob(TouchEvent& event) {
    // Stopped before the team check, so that a refused attack doesn't open the line-up either.
    event.stopPropagation(); // a tap on the row itself opens the target's line-up
    if (hasTeamOrWarns())
        PVPController::getInstance().rob(data()->a0_accountId);
}

void PVPReportItem::onInitView() {
    setText("_L_btn_revenge", LanguageConfig::Get(revengeText));
    // data() is read at the tap and not when the button is bound, so the report avenged is the one
    // the row then shows.
    bindTouchEvent("_L_btn_revenge", {this, [this] { PVPController::getInstance().takeRevenge(data()->a_reportId); }});
    ItemCell::onInitView();
}

void PVPReportItem::showItem(const SCMD1904Node& report) {
    // Any result but 0 counts as won.
    const bool won = report.g_result.value != 0;
    const std::string outcome = LanguageConfig::substitute(
        outcomeText, LanguageConfig::Get(report.b_type.value == SCMD1904Node::ATTACK ? attackText : defenceText),
        LanguageConfig::Get(won ? wonText : lostText));

    name = "report" + std::to_string(report.a_reportId);
    bitmap("_L_bitmapex_icon")->load(heroPictures::headOfAnother(report.d_icon.value));
    showGuild(*this, report.j_gonghuiName);
    setTexts(*this, {{"_L_label_defenemyreportname", report.c_name},
                     {"_L_label_defenemyreportlevel", std::to_string(report.e_lev.unsignedValue())},
                     {"_L_label_defenemyreportpoint", std::to_string(report.f_jiangbei)},
                     {"_L_label_defenemyreportpoint_2", robRules::trophyChange(report.h_myJiangbei)},
                     {"_L_label_attackreportresult", outcome}});
    // Both labels take their colour from the outcome, not from the sign of the trophy change.
    for (const char* label : {"_L_label_defenemyreportpoint_2", "_L_label_attackreportresult"})
        t(label)->setColor(won ? Color::COLOR_GREEN : Color::COLOR_RED);
    c("_L_canvas_result_1")->setStyle(won ? UIConst::TEXTURE_TIPS_ICON_GREEN : UIConst::TEXTURE_TIPS_ICON_RED);
    // Set both ways at each filling, or a row that showed an attack before would keep its button
    // hidden for a defence.
    setShown("_L_btn_revenge", report.b_type.value == SCMD1904Node::DEFENCE);
}

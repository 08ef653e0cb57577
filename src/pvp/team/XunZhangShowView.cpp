/*
 * Shows the medal for a number of points: its tier, that tier's bonuses and those of the next. The
 * points are kept by uppdateInfo, and fill works out the rest from the model's table.
 */
#include "pvp/team/XunZhangShowView.h"

#include "core/tables/LanguageConfig.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "pvp/team/teamRules.h"

void XunZhangShowView::uppdateInfo(int integration) {
    points = integration;
    refresh();
}

void XunZhangShowView::init() {
    PopWindow::init();
    setUp({.layout = "pvpTeamOverServer/team_xunzhang.ui", .veil = Veil::dark, .closesOnVeil = true});
}

void XunZhangShowView::onInitView() {
    bindTouchEvent("board", {this, [this] { close(); }});
}

void XunZhangShowView::fill() {
    constexpr int topTierText = 2004;
    PvpTeamOverServerMgr& team = PvpTeamOverServerMgr::getInstance();
    const XunZhangVo* tier = team.getXunZhangVoByIntegration(points);
    if (!tier)
        return;
    // Relies on tier ids that follow one another without a gap; null means the highest tier is
    // reached.
    const XunZhangVo* next = team.getXunZhangVoById(tier->id + 1);
    bitmap("medal")->autoSearchTexture(teamRules::medalIcon(tier->id), "main");
    setText("_N_label_title2", std::to_string(tier->id));
    setText("_N_label_effect1", teamRules::bonusLines(*tier));
    setText("_N_label_effect2", next ? teamRules::bonusLines(*next) : "");
    // With 250 points and a next tier at 300 this reads 250/300; at the highest tier a text
    // replaces the second number.
    setText("_N_label_num_1", std::to_string(points) + "/" +
                                  (next ? std::to_string(next->integration) : LanguageConfig::Get(topTierText)));
}

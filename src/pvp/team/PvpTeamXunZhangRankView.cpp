/*
 * Shows the ranking by medal points. Opening the window leads to a request through the controller,
 * whose answer comes back to updateInfo; this keeps the rows and the player's own place and
 * refreshes, and fill draws them.
 */
#include "pvp/team/PvpTeamXunZhangRankView.h"

#include "core/assets/heroPictures.h"
#include "core/tables/LanguageConfig.h"
#include "pvp/cards/serverLabel.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "summon/race/rankRules.h"
#include "ui/lists/ItemCell.h"
#include "ui/view/placeMedal.h"

namespace {

constexpr int afterServerText = 1987, teamPointsText = 1988, tierText = 1989, titleText = 1999, ownPlaceText = 2000;

} // namespace

// One row of the list; the tier is not sent with the player but worked out from his points.
class MedalRankItem : public ItemCell<SCMD1306Node> {
public:
    MedalRankItem() : ItemCell("pvpTeamOverServer/team_rank.ui") {}

private:
    void showItem(const SCMD1306Node& player) override {
        const XunZhangVo* tier =
            PvpTeamOverServerMgr::getInstance().getXunZhangVoByIntegration(player.h_specialVal.value);
        bitmap("_L_head")->load(heroPictures::headOfAnother(player.f_headPicID.value));
        showPlace(*this, player.a_rank.value, "_L_label_ranknumber_1");
        setText("_L_label_playername", player.c_userName);
        setText("_L_label_lv", LanguageConfig::phrase("LV.{0}", player.e_userLv.toString()));
        setText("_L_label_server", serverLabel(player.g_ServerId.value) + LanguageConfig::Get(afterServerText));
        setText("_L_label_point", LanguageConfig::Get(teamPointsText) + player.h_specialVal.toString());
        // Points below the first tier leave the label empty; it is set all the same, so no earlier
        // text remains.
        setText("_L_label_xunzhang", tier ? LanguageConfig::substitute(tierText, tier->id) : "");
    }
};

void PvpTeamXunZhangRankView::updateInfo(const SCMD1311& ranking) {
    // The rows are copied first, because the player's own row is then taken from the copy and the
    // received record is const.
    rows = ranking.c_rankList;
    own = rankRules::takeOwnRankedRow(rows);
    refresh();
}

void PvpTeamXunZhangRankView::init() {
    PopWindow::init();
    setUp({.layout = "pvpTeamOverServer/team_rank_main.ui", .veil = Veil::dark, .closeButton = "_N_backBtn"});
}

void PvpTeamXunZhangRankView::onInitView() {
    setText("_N_label_title", LanguageConfig::Get(titleText));
    // Each row takes 112 and a gap of 8, so the rows of a page start at 0, 120, 240 and 360.
    list = make<QVList<SCMD1306Node, MedalRankItem>>(
        QVLayout{.ItemWidth = 552, .ItemHeight = 112, .PageSize = 4, .RowSpace = 8});
    replaceElement(list, q("_N_container"));
}

void PvpTeamXunZhangRankView::fill() {
    // A dash stands for the place while no answer has come, and for a player who is not ranked.
    setText("_N_lbl_text", LanguageConfig::Get(ownPlaceText) + (own ? own->a_rank.toString() : "-"));
    // The user id tells the rows apart, since a player's place can change from one answer to the
    // next.
    list->setItems(rows, [](const SCMD1306Node& player) { return player.b_userId.value; });
}

void PvpTeamXunZhangRankView::askServer() {
    PvpTeamOverServerCtr::getInstance().toGetRanKList();
}

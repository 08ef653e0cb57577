/*
 * Fills one cell from a prepared row and scales the progress bar from its full width, which has to
 * be read before `showItem` first narrows the bar.
 */
#include "social/achievements/ChengJiuCellRender.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"

namespace {

constexpr int claimText = 253, progressText = 1310;
constexpr std::string_view bar = "_N_canvas_line_green";

} // namespace

void ChengJiuCellRender::onInitView() {
    fullBar = q(bar)->width();
    setText("_L_label_chengjiu_2", LanguageConfig::Get(progressText));
    setText("_L_canvas_lingqu", LanguageConfig::Get(claimText));
    ItemCell::onInitView();
}

void ChengJiuCellRender::showItem(const AchievementRow& row) {
    name = "feat" + std::to_string(row.id);
    setText("_L_label_jiangli_1", row.numTxt);
    setText("_L_label_chengjiu_1", row.tipTxt);
    setText("_L_label_chengjiu_3", std::to_string(row.currNum) + "/" + std::to_string(row.totalNum));

    // Testing for the goal first gives 1 for 0 of 0 without a division. 3 of 4 gives 0.75 of
    // `fullBar`, and a share of 0 hides the bar.
    const double share = row.currNum >= row.totalNum ? 1 : fraction(row.currNum, row.totalNum);
    q(bar)->setWidth(fullBar * share);
    setShown(bar, share > 0);

    const bool finished = row.state == SCMD2902::FINISHED;
    setShown("_N_bitmap_deco_2", row.onBtn);
    setShown("_L_canvas_lingqu", row.onBtn);
    // Left for rows that are neither claimable nor finished.
    setShown("_N_bitmap_whd", !row.onBtn && !finished);
    setShown("_N_label_finish", finished);
    setShown("_N_canvas_finishbg", finished);
}

/*
 * Fills one line of a ranking, both for the places in the list and for the player's own line
 * beneath it.
 */
#include "summon/cards/YLCallRankItem.h"

#include "core/tables/LanguageConfig.h"
#include "ui/view/placeMedal.h"

namespace {

constexpr int guildText = 363;

} // namespace

void YLCallRankItem::onInitView() {
    setText("_N_lbl_ghbq", LanguageConfig::Get(guildText));
    ItemCell::onInitView();
}

void YLCallRankItem::showItem(const RankRow& row) {
    const RankLine& line = row.line;
    // The own line gets a fixed name, so it can't clash with the same rank in the list: rank 7
    // there is "place7", here "ownPlace".
    name = row.isOwn ? "ownPlace" : "place" + std::to_string(line.rank);
    // The style is set both ways, so a cell that is used again doesn't keep the gold.
    c("_row")->setStyle(row.isOwn ? "RowGold" : "Row");
    showPlace(*this, line.rank, "_N_lbl_pm_0", "_N_bt9_quan");
    bitmap("_N_bit_txbg")->load(line.headPicture);
    setText("_N_lbl_name_0", line.name);
    setText("_N_lbl_lv", "Lv." + line.level);
    setText("_N_lbl_ghmc", line.guild);
    setText("_N_lbl_fuwuqi", line.server);
    setText("_N_lbl_sjbq", row.scoreCaption);
    setText("_N_lbl_sju", line.score);
}

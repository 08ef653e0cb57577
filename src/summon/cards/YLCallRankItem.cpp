#include "summon/cards/YLCallRankItem.h"

#include "core/tables/LanguageConfig.h"

namespace {

constexpr int guildText = 363, lastPlaceWithMedal = 3;

} // namespace

void YLCallRankItem::onInitView() {
    for (const char* label :
         {"_N_lbl_pm_0", "_N_lbl_name_0", "_N_lbl_ghmc", "_N_lbl_sjbq", "_N_lbl_sju", "_N_lbl_fuwuqi"})
        t(label)->setAutoScale(true);
    setText("_N_lbl_ghbq", LanguageConfig::Get(guildText));
    ItemCell::onInitView();
}

void YLCallRankItem::showItem(const RankRow& row) {
    const RankLine& line = row.line;
    const std::string place = line.rank > 0 ? std::to_string(line.rank) : "-";
    name = row.isOwn ? "ownPlace" : "place" + place;
    c("_row")->setStyle(row.isOwn ? "RowGold" : "Row");
    setTextureByName("_N_bt9_quan", line.rank > 0 && line.rank <= lastPlaceWithMedal ? "rank_medal" + place : "bg_01");
    bitmap("_N_bit_txbg")->load(line.headPicture);
    setText("_N_lbl_pm_0", place);
    setText("_N_lbl_name_0", line.name);
    setText("_N_lbl_lv", "Lv." + line.level);
    setText("_N_lbl_ghmc", line.guild);
    setText("_N_lbl_fuwuqi", line.server);
    setText("_N_lbl_sjbq", row.scoreCaption);
    setText("_N_lbl_sju", line.score);
}

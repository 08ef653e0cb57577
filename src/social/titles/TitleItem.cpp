/*
 * Puts the words that titleRules::describe finds for one holder into a row, with the title's
 * colour on all but the name and the tip.
 */
#include "social/titles/TitleItem.h"

#include "core/tables/LanguageConfig.h"
#include "social/titles/titleRules.h"

namespace {

constexpr int openText = 1335;

} // namespace

void TitleItem::showItem(const SCMD4803Info& holder) {
    name = "title" + holder.a_titleType.toString() + "_" + holder.b_rank.toString();
    const TitleLine line = titleRules::describe(holder);
    setText("_N_label_titlename", line.title);
    setText("_N_label_shuxing", line.bonus);
    setText("_N_label_rank", line.place);
    for (const char* label : {"_N_label_titlename", "_N_label_shuxing", "_N_label_rank"})
        t(label)->setColor(line.color);
    setText("_N_label_name", line.holder);
    setText("_N_label_tip", LanguageConfig::Get(openText));
    // The same flag decides in TitleView whether a tap opens the card, so the mark and the tap
    // agree.
    setShown("more", line.standsForMany);
}

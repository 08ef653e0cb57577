/*
 * Fills the card from a ranking's fourth-place entry: the headings come from titleRules::describe,
 * the names from all the holders that TitleMgr finds at places 4 to 10.
 */
#include "social/titles/TitleItemBig.h"

#include "core/tables/LanguageConfig.h"
#include "social/titles/TitleMgr.h"
#include "social/titles/titleRules.h"

namespace {

constexpr int bonusText = 1288, backText = 1334;

} // namespace

void TitleItemBig::onInitView() {
    setText("_N_label_tip", LanguageConfig::Get(backText));
    // The lambda looks up `tapped` at the tap, since the view sets it only after making the card.
    bindTouchEvent("_N_canvas_itembg", {this, [this] { tapped(); }});
    ItemCell::onInitView();
}

void TitleItemBig::showItem(const SCMD4803Info& fourth) {
    const TitleLine line = titleRules::describe(fourth);
    // These labels exist twice, plain and with "_2", and both must read alike.
    for (const std::string& copy : {std::string(), std::string("_2")}) {
        setText("_N_label_titlename" + copy, line.title);
        setText("_N_label_shuxing" + copy, LanguageConfig::Get(bonusText) + line.bonus);
        setText("_N_label_rank" + copy, line.place);
        t("_N_label_titlename" + copy)->setColor(line.color);
    }
    setText("_N_label_name", line.holder);

    std::string names;
    for (const SCMD4803Info& holder : TitleMgr::getInstance().getTourToTenTitleByType(fourth.a_titleType.value))
        names += holder.e_playerName + '\n';
    setText("_N_label_namelist", names);
}

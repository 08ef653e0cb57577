/*
 * Loads the picture by the number of the kind's type and turns its two marked-up texts into plain
 * labels with a size and a colour.
 */
#include "summon/draw/SummonCell.h"

#include "core/color/colorMarkup.h"

void SummonCell::showKind(const MercZhaoHuanCfgVo& kind) {
    name = "summon" + std::to_string(kind.type);
    bitmap("_N_bitmapex_pic")->load("Assets/Ui/yingling/zhaohuan/" + std::to_string(kind.type) + ".png");
    showMarkup("_N_label_text", kind.des);
    showMarkup("_N_label_goodbuy", kind.des2);
}

// One style and one text: further pieces are dropped.
void SummonCell::showMarkup(std::string_view labelName, std::string_view markup) {
    const ColorMarkup read = parseColorMarkup(markup);
    TextField& label = *t(labelName);
    label.setText(read.segments.empty() ? "" : read.segments.front().text);
    // Markup that gives no size or colour leaves the label with the one it has.
    if (read.size)
        label.setFontSize(*read.size);
    if (read.color)
        label.setColor(*read.color);
}

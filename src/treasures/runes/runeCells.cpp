#include "treasures/runes/runeCells.h"

#include "emblems/cards/GemItem.h"
#include "treasures/runes/runeRules.h"

namespace {

constexpr int red = 1, yellow = 2, blue = 3;
constexpr double countY = 68;

std::string slotPicture(int colour) {
    return colour >= red && colour <= blue ? "Assets/GoodsIcon/rune/" + std::to_string(colour) + ".png" : "";
}

int frameGrade(int colour) {
    switch (colour) {
    case red: return 6;
    case yellow: return 5;
    case blue: return 3;
    default: return CardFrame::plainGrade;
    }
}

} // namespace

void RuneEquipItem::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void RuneEquipItem::setInfo(std::optional<SCMDItemRune> slot) {
    _vo = slot;
    if (!skin())
        return;
    const ItemCfg* rune = _vo ? runeRules::runeIn(*_vo) : nullptr;
    bitmap("_bg")->load(_vo ? slotPicture(_vo->a_quality.value) : "");
    bitmap("_pic")->load(rune ? rune->IconPath() : "");
    bitmap("_pic_lv")->load(GemItem::levelPicture(rune));
}

void RuneItem::setInfo(ItemRef item) {
    _vo = std::move(item);
    name = "rune" + std::to_string(_vo->cfg_id);
    draw();
    if (skin())
        showLevelPicture();
}

// The level has the upper corner, as in a slot, so the count moves down.
void RuneItem::onInitView() {
    for (const char* part : {"_N_canvas_lvbg", "_N_lv"})
        q(part)->setY(countY);
    FairyCard::onInitView();
    show("_N_bitmap_icon_lv");
    showLevelPicture();
}

void RuneItem::showLevelPicture() {
    bitmap("_N_bitmap_icon_lv")->load(GemItem::levelPicture(face().row));
}

FairyCard::Face RuneItem::face() const {
    const ItemCfg* row = _vo ? ItemManager::getInstance().get_cfg(_vo->cfg_id) : nullptr;
    if (!row)
        return {};
    return {.row = row, .count = _vo->stack_num, .grade = frameGrade(row->quality)};
}

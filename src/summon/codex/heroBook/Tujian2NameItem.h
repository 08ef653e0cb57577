// A hero in the open chapter of the hero book, in colour once he has been collected in any grade.
// Its name is "entry" and the template's id.
#pragma once

#include "summon/codex/codexRows.h"
#include "ui/lists/ItemCell.h"

class Tujian2NameItem : public ItemCell<TujianVo> {
public:
    static constexpr std::string_view LAYOUT = "tujian/tujian2_name.ui";

    Tujian2NameItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const TujianVo& hero) override;
    void onTouch(TouchEvent& event);
    void setPressed(bool pressed);
};

// A collection combo: its three heroes, its name and its bonus. A tap on a hero opens its details.
// Its name is "collection" and the combo's id.
#pragma once

#include "summon/codex/codexRows.h"
#include "ui/lists/ItemCell.h"

class TuJianCellRender : public ItemCell<const TuJianZuHeVo*> {
public:
    static constexpr std::string_view LAYOUT = "tujian/tujian_huadong3.ui";

    TuJianCellRender() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const TuJianZuHeVo* const& combo) override;
    void showWords(const TuJianZuHeVo& combo);
    void openMember(std::size_t slot);
};

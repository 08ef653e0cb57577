// A chapter of the hero book with the count of its collected heroes: a row of the chapter list, named "chapter" and the
// id, or the header above the open chapter.
#pragma once

#include "summon/codex/codexRows.h"
#include "ui/lists/ItemCell.h"

class Tujian2Item : public ItemCell<std::optional<TujianVo>> {
public:
    static constexpr std::string_view LAYOUT = "tujian/tujian2_small.ui";

    enum class Mode { listed, down };

    explicit Tujian2Item(Mode mode = Mode::listed) : ItemCell(LAYOUT), mode(mode) {}

private:
    void onInitView() override;
    void showItem(const std::optional<TujianVo>& chapter) override;

    Mode mode;
};

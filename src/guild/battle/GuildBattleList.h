// Any list of the guild battle: lines of up to three texts in one colour, from the layout that it is given.
#pragma once

#include "guild/battle/guildBattleRules.h"
#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVList.h"

class GuildBattleItem : public ItemCell<BattleRow> {
public:
    explicit GuildBattleItem(std::string_view layout) : ItemCell(layout) {}

private:
    void showItem(const BattleRow& row) override;
};

class GuildBattleList : public QVList<BattleRow, GuildBattleItem> {
public:
    struct Shape {
        std::string_view cellLayout;
        int width, rowsInView;
    };

    explicit GuildBattleList(const Shape& shape);
    static Ref<GuildBattleList> over(const Ref<DisplayObject>& placeholder, const Shape& shape); // takes its name too

    void show(std::vector<BattleRow> rows); // it stays where it was scrolled to

protected:
    Ref<GuildBattleItem> fillCell(const BattleRow& row) override;

private:
    std::string_view cellLayout;
};

// A room's row in the hero hall's team hall.
#pragma once

#include "pvp/cards/RoomRow.h"

class ColorTxt;
struct SCMD4910Info;

class RoomItem : public RoomRow {
public:
    RoomItem();

    static RoomEntry entryOf(const SCMD4910Info& room);

private:
    void onInitView() override;
    void showItem(const RoomEntry& room) override;
    void join(int roomId) override;

    Ref<ColorTxt> difficultyLine;
};

// The base of a room's row in a lobby, 592 x 115, named "room" and its id. Its layout has the fragment "room-row".
#pragma once

#include "ui/lists/ItemCell.h"

struct RoomEntry {
    int id = 0, players = 0;
    std::string captain;
    int head = 0, level = 0, power = 0; // the captain's
    int difficulty = 0;                 // where rooms have one
};

class RoomRow : public ItemCell<RoomEntry> {
protected:
    struct Wording {
        std::string_view layout, levelPhrase;
        int powerText, joinText, fullText;
    };

    explicit RoomRow(const Wording& wording) : ItemCell(wording.layout), wording(wording) {}

    void onInitView() override;
    void showItem(const RoomEntry& room) override;
    virtual void join(int roomId) = 0; // asked only while it has a free seat

private:
    Wording wording;
};

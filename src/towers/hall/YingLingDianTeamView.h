// The hero hall's team hall: the open rooms, today's team runs, and the ways into a room.
#pragma once

#include "pvp/cards/RoomLobby.h"
#include "towers/hall/RoomItem.h"

class YingLingDianTeamView : public RoomLobby<RoomItem> {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void search(const std::string& partOfName) override;
    void updateList();
    void updateTime();
};

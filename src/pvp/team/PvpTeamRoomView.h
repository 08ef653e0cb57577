// The hall of the team battles: the open rooms, today's fights, and the ways into a room.
#pragma once

#include "pvp/cards/RoomLobby.h"
#include "pvp/team/PvpTeamItem.h"

class PvpTeamRoomView : public RoomLobby<PvpTeamItem> {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void search(const std::string& partOfName) override;
    void updateTeamList();
    void updateHasChangeTime();
};

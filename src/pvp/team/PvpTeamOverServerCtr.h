// The link of the team battles to the server; it holds their two pages and five windows. The start-up
// makes it, and it lasts for the run. No request changes the model: the server's answer does.
#pragma once

#include "net/records/ranks.h"
#include "net/records/teamBattles.h"
#include "pages/AwaitedPage.h"
#include "pages/ContentType.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class PvpTeamPiPeiView;
class PvpTeamRoomView;
class PvpTeamTipsView;
class PvpTeamView;
class PvpTeamXunZhangRankView;
class PvpTeamYaoQingView;
class XunZhangShowView;

class PvpTeamOverServerCtr : public Controller<PvpTeamOverServerCtr> {
public:
    PvpTeamOverServerCtr();

    static void openHall();

    void toGetTeamList() { send(5506); } // its answer replaces the list
    void toGetHasTimes() { send(5511); }
    void toGetRanKList() { sendAnyway(1311, CCMD1311{SCMD1311::medalType}); }
    void toBuildTeam();
    void toJoin(int roomId);
    void quickJoin();              // the open room whose captain is nearest in power
    void toQuick();                // leaves the room, and forgets it
    void toTiRen() { send(5504); } // removes the teammate
    void toInvite(int channel, const std::string& words) { send(5505, CCMD5505{channel, words}); }
    void toReady() { send(5510); }
    void toFight(); // starts matching
    void toCancelFight() { send(5512); }

private:
    void listenToServer();
    void onMyRoom(const SCMD5503& mine);
    void onRooms(const SCMD5506& list);
    void onRanking(const SCMD1311& ranks);
    void toggleMedal(const Event& event);
    void closeRoomWindows();
    void forgetRoom();

    PageSlot<PvpTeamRoomView> hall;
    PageSlot<PvpTeamView> room;
    AwaitedPage awaitedRoom{ContentType::TYPE_PVP_TEAM_INFO};
    WindowSlot<XunZhangShowView> medal;
    WindowSlot<PvpTeamTipsView> rules;
    WindowSlot<PvpTeamYaoQingView> invitation;
    WindowSlot<PvpTeamXunZhangRankView> ranking;
    WindowSlot<PvpTeamPiPeiView> matching;
};

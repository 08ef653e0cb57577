// The hero hall's link to the server; it holds the hall's five pages and three windows, and starts the scenes that
// the server pushes for rooms and champions. The start-up makes it, and it lasts for the run.
#pragma once

#include "net/records/heroHall.h"
#include "pages/AwaitedPage.h"
#include "pages/ContentType.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class YingLingDianCopyView;
class YingLingDianEnemyView;
class YingLingDianEntranceView;
class YingLingDianTeamView;
class YingLingDianTwoView;
class YLDExtraPrizeView;
class YLDTipsView;
class YLDZaoHuangView;

class HZCopyCtrl : public Controller<HZCopyCtrl> {
public:
    HZCopyCtrl();

    int SceneID() const { return sceneId; }
    void setSceneID(int id); // starts it, also when it is the same again

    void toGetYingLingDianInfo() { send(4901); }
    void toGetTwoGoodsList() { send(4917); }
    void toGetHasTime() { send(4915); }

    void toRefreshEnemy(int difficulty) { send(4902, CCMD4902{difficulty}); }
    void toEnterYingLingCopy(int difficulty);

    void toGetRoomList() { send(4910); } // its answer replaces the list
    void toBuildRoom(int difficulty);
    void toJoin(int roomId);
    void toQuickJoin(); // the open room whose captain is nearest in level, if there is one
    void toFreshTwoMonster() { send(4905); }
    void toYaoqing(int channel, const std::string& words) { send(4909, CCMD4909{channel, words}); } // invites
    void toTiRen() { send(4908); } // removes the member
    void toReady() { send(4911); }
    void toFight(); // for the captain only
    void toExit();  // and forgets the room

    // Goes back from the room's page, if that is open; the captain goes past the difficulty page.
    static void returnFromRoom();

private:
    void onMyRoom(const SCMD4907& mine);
    void onNewEnemy(const SCMD4902& refreshed);
    void onRooms(const SCMD4910& list);

    PageSlot<YingLingDianEntranceView> entrance;
    PageSlot<YingLingDianCopyView> difficultyPage;
    PageSlot<YingLingDianEnemyView> enemyPage;
    PageSlot<YingLingDianTeamView> teamHall;
    PageSlot<YingLingDianTwoView> room;
    AwaitedPage awaitedRoom{ContentType::TYPE_GEM_COPY_ENNEMY_TWO};
    WindowSlot<YLDZaoHuangView> invitation;
    WindowSlot<YLDExtraPrizeView> extraPrize;
    WindowSlot<YLDTipsView> help;
    int sceneId = 0;
};

// The treasure hunt's link to the server, which answers every action with a new state or an error. It holds the entry
// page, the boss room and the invitation. The first request of a login makes it; it lasts for the run.
#pragma once

#include "pages/AwaitedPage.h"
#include "pages/ContentType.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class MysEnterView;
class MysInviteView;
class MysView;
struct SCMD5400;

class MysCtrl : public Controller<MysCtrl> {
public:
    MysCtrl();

    void openCurrent(); // the room during a hunt, else the entry page
    void openJoined();  // the same, for who waits for it
    void openEnter();
    void openMain();

    void reqInfo() { send(5400); }
    void useMap(int slot);
    void fight();
    void join(int accountId);                                                  // the hunt that this player has found
    void invite(const std::string& words, const std::vector<int>& accountIds); // nobody: the whole guild
    void clear_cd() { send(5405); }

    void disposeViewResource() override;

private:
    void showEntry();
    void onState(const SCMD5400& state);

    PageSlot<MysEnterView> entry;
    PageSlot<MysView> room;
    AwaitedPage joined{ContentType::TYPE_MYS};
    WindowSlot<MysInviteView> invitation;
};

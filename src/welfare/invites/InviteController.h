// The invitations' link to the server, their two pages and the window of the rebates.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/items.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

#include <map>

class LingQuView;
class NewInviteView;
class OtherInviteCell;

class InviteController : public Controller<InviteController> {
public:
    InviteController();

    void setInDic(const SCMD1298& contents);

    std::map<int, SCMD1298> libaoList; // the contents of the milestones' gifts, by their item

private:
    PageSlot<NewInviteView> myPage;
    PageSlot<OtherInviteCell> codePage;
    WindowSlot<LingQuView> rebates;
};

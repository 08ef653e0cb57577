// Asks the server for another player's line-up, and opens its page when it has come, unless the player has gone on to
// another page.
#pragma once

#include "pages/AwaitedPage.h"
#include "pages/ContentType.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLSeeOtherView;
struct SCMD1540;

class YLSeeOtherCtrl : public Controller<YLSeeOtherCtrl> {
public:
    YLSeeOtherCtrl();

    void seeOtherInfo(int accountId);

private:
    void onPlayer(const SCMD1540& player);

    PageSlot<YLSeeOtherView> page;
    AwaitedPage awaited{ContentType::TYPE_YINGLING_OTHER_MATE};
};

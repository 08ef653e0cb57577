// Answers the three treasure tabs and sends their requests. No reply is its own: the pages follow the bag.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/Asked.h"
#include "net/Message.h"
#include "net/records/items.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class TComposeView;
class TStrongView;
class TWashView;

class TreasureCtrl : public Controller<TreasureCtrl> {
public:
    TreasureCtrl();

    void request_qianghua(int id, const std::vector<int>& ids); // feeds them to the treasure
    bool isFeeding() const { return meal.isOpen(); }
    void request_wash(int id, int type, const std::vector<SCMDItemAttri>& locked, bool isComfit);

    void disposeViewResource() override;

private:
    Asked order(int id, int cmd, const Message& request);

    PageSlot<TStrongView> strengthening;
    PageSlot<TWashView> washing;
    PageSlot<TComposeView> composing;
    Asked meal;
};

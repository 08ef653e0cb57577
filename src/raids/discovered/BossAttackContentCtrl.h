// Holds the page of the discovered bosses.
#pragma once

#include "core/display/PopKey.h"
#include "pages/PageSlot.h"
#include "raids/discovered/BossAttackView.h"
#include "ui/mvc/MGController.h"

// Keeps the view in a slot under its pop-up key and passes the call to dispose of resources on to
// it.
class BossAttackContentCtrl : public Controller<BossAttackContentCtrl> {
public:
    void disposeViewResource() override { page.dispose(); }

private:
    PageSlot<BossAttackView> page{PopKey::BOSSATTACK_VIEW};
};

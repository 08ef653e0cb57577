// Opens the VIP screen, the contact form and the congratulation on a new level, and asks before a pack is bought.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class VIPView;
class VipMemberView;
class VipRewardListView;

class VipController : public Controller<VipController> {
public:
    static constexpr int PACK_PRICE_FACTOR = 1; // its type among the activities' values

    VipController();
    void disposeViewResource() override;

    void offerPack(int level);               // or tells why it cannot be bought
    void openPackList() { packList.open(); } // no screen leads to it

private:
    WindowSlot<VIPView> screen;
    WindowSlot<VipRewardListView> packList;
    WindowSlot<VipMemberView> contactForm;
};

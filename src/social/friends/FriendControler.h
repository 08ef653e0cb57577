// The friends' link to the server. It shows their page, also as the picker of a gift's receiver, and a player's
// details. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "pages/sources/FriendGiftSource.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class FriendInfoView;
class FriendView;
struct SCMDFriendInfo;

class FriendControler : public Controller<FriendControler>, public FriendGiftSource {
public:
    FriendControler();

private:
    void beginGift(Shop shop) override;
    std::optional<Gift> findGift() const override;

    void openFriends();
    void openPicker();
    void onDetails(const SCMDFriendInfo& player);

    PageSlot<FriendView> friends, picker;
    WindowSlot<FriendInfoView> details;
};

// The details of a friend, or of a player whom a search has found.
#pragma once

#include "net/records/friends.h"
#include "ui/windows/PopWindow.h"

class FriendInfoView : public PopWindow {
public:
    void showPlayer(const SCMDFriendInfo& details);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    SCMDFriendInfo player;
};

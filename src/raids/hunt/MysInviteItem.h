// A guild member in the list of an invitation, ticked while he is chosen. The player's own row is green.
#pragma once

#include "net/records/ranks.h"
#include "ui/lists/ItemCell.h"

class MysInviteItem : public ItemCell<SCMD1301Node> {
public:
    MysInviteItem() : ItemCell("mys/mys_dun_invite_item.ui") {}

private:
    void showItem(const SCMD1301Node& member) override;
};

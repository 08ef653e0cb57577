// One player on the friends' page: with buttons to give and take energy, or in the picker with a tick box.
#pragma once

#include "social/friends/friendRules.h"
#include "ui/lists/ItemCell.h"

class LianXiRenCellRender : public ItemCell<FriendRow> {
public:
    static constexpr std::string_view LAYOUT = "friend/lianxiren_list.ui";

    LianXiRenCellRender() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const FriendRow& row) override;
    void bindRequest(std::string_view button, int caption, void (*request)(int roleId));
};

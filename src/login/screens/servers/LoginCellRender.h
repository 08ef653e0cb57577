// One server of the grid: its name and how busy it is.
// The grid holds it.
#pragma once

#include "login/LoginProxy.h"
#include "ui/lists/ItemCell.h"

class LoginCellRender : public ItemCell<ServerEntry> {
public:
    LoginCellRender() : ItemCell("login/login_xflist.ui") {}

private:
    void onInitView() override;
    void showItem(const ServerEntry& server) override;
};

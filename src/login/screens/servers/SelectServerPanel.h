// The server list: the player's last server above a grid of all. A choice sends "selectServerId" and closes the panel.
// The login host makes one for each of its showings.
#pragma once

#include "login/screens/servers/LoginCellRender.h"
#include "ui/lists/SimpleList.h"
#include "ui/view/ModuleBaseView.h"

using ServerGridList = SimpleList<ServerEntry, LoginCellRender>;

class SelectServerPanel : public ModuleBaseView {
public:
    void addToStage(Sprite& host); // nothing while it is shown
    void removeFromStage();        // it keeps its contents and goes on listening
    void dispose() override;       // off the screen for good

protected:
    void onInitView() override;

private:
    void refresh();
    void onCellTapped(const ServerEntry& server);
    void onLastServerTouch(TouchEvent& event);
    void onServerChosen(Event& event);

    Ref<ServerGridList> grid;
    Control<Sprite> serverItem;
    std::optional<ServerEntry> lastLoginServerObj;
};

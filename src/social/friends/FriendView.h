// The list of friends, or of the players that a search has found. Under the picker's key its return button confirms
// a gift while a friend is ticked; a tick goes with its row.
#pragma once

#include "pages/ContentView.h"
#include "social/friends/LianXiRenCellRender.h"
#include "ui/virtual/QVList.h"

class HintedInput;

class FriendView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void refresh();
    void showFriends();
    void showFound();
    void showRows(std::vector<FriendRow> wanted);
    void search();
    void leaveSearch();
    void onFriendAdded(Event& event);

    Ref<QVList<FriendRow, LianXiRenCellRender>> list;
    Ref<HintedInput> input;
    std::vector<FriendRow> rows;
    bool showsFound = false; // what a search has found, in place of the friends
};

// What the pages of the calls for help and of the applications share: the board's lines of one kind, which count as
// read once the page shows.
#pragma once

#include "guild/cards/ChatList.h"
#include "pages/ContentView.h"

class RequestsPage : public ContentView {
public:
    void onActive() override;

protected:
    RequestsPage(int kind, std::string_view layout) : kind(kind), layout(layout) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void refresh();

    int kind;
    std::string layout;
    Ref<ChatList> list;
};

// The guild's main view: its details and its notice, which officers may change, and the ways to all that members do.
// `GuildContentCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class HintedInput;

class GuildView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showDetails();
    void showRights();
    void saveNotice();
    void askToLeave();

    Ref<HintedInput> notice;
    std::optional<std::string> shownNotice; // the guild's own, of which he may be changing the text
};

// The base of the windows in which a captain calls for a second player, in the world chat or in the guild's.
// Text and channel stay from one opening to the next. Its layout has the fragment "room-invite".
#pragma once

#include "ui/windows/PopWindow.h"

class WordInput;

class InviteWindow : public PopWindow {
protected:
    InviteWindow(std::string layout, int usualText) : layout(std::move(layout)), usualText(usualText) {}

    void init() override;
    void onInitView() override;
    virtual void invite(int channel, const std::string& words) = 0;

private:
    static constexpr int worldChat = 1, guildChat = 2;

    void choose(int wanted);
    void send();

    std::string layout;
    int usualText;
    int chosen = worldChat;
    Ref<WordInput> input;
};

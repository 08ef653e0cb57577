// What the guild's board and the world chat share: the lines, newest at the end, over an input and its send button.
#pragma once

#include "engine/loop/Timer.h"
#include "guild/cards/ChatList.h"
#include "pages/ContentView.h"

class HintedInput;

class ChatPage : public ContentView {
protected:
    explicit ChatPage(int hintText) : hintText(hintText) {}

    void init() override;
    void onInitView() override;

    void showLines(std::vector<ChatVo> oldestFirst);
    virtual void say(const std::string& text) = 0;
    virtual void afterSendButton() {} // also when the developer console has taken the text

    Ref<ChatList> list;

private:
    void send();

    int hintText;
    Ref<HintedInput> input;
    Timer justSpoken; // his own words: another tap then means them, not the empty input
};

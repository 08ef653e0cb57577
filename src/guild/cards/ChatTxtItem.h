// One line of a chat: a message or an invitation, a call for help, or an application. Its first line chooses its
// layout, for a list shows only one of the three sorts.
#pragma once

#include "guild/board/ChatVo.h"
#include "ui/view/BaseView.h"

class ChatTxtItem : public BaseView {
public:
    void setData(const ChatVo& shown);

private:
    void onInitView() override;
    void draw();
    void drawSpeech();
    void drawCallForHelp();
    void drawApplication();

    ChatVo line;
    double bodySize = 0; // the layout's
};

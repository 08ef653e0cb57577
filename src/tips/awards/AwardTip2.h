// Two lines of coloured text with an OK button, or a guild member's request for help with accept and reject.
// It lives for the whole run and shows on the top layer.
#pragma once

#include "ui/windows/PopWindow.h"

class ColorTxt;

class AwardTip2 : public PopWindow {
public:
    static AwardTip2& getInstance();

    // The texts are in the markup of `ColorTxt`. The special mode is the request of the member with that account.
    void showTip(std::string_view str1, std::string_view str2, bool isSpecail = false, std::uint32_t accountId = 0);

    // Set by the guild at start: it sends the answer, 1 to accept or 0 to reject, for the member's account.
    static void setHelpAnswer(Handler<int, std::uint32_t> toAcceptOrRejectHelp);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    void answer(int accepted);

    std::string firstText, secondText;
    bool isRequest = false;
    std::uint32_t asker = 0;
    Ref<ColorTxt> firstLine, secondLine;
};

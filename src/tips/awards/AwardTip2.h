// Two lines of coloured text with an OK button, or a guild mate's offer of a hero with accept and reject. Each has a
// window of its own, which lives for the whole run and shows on the top layer.
#pragma once

#include "core/color/colorMarkup.h"
#include "ui/windows/PopWindow.h"

class ColorTxt;

class AwardTip2 : public PopWindow {
public:
    static AwardTip2& getInstance();
    static AwardTip2& offers();

    void showTip(std::string_view str1, std::string_view str2); // in the markup of `ColorTxt`

    // The offer of the mate with that account, which is news: each is asked alone, and none in a fight. Its lines hold
    // players' names, which must not be read as markup.
    void showOffer(std::vector<TextSegment> first, std::vector<TextSegment> second, std::uint32_t accountId);

    // Set by the guild at start: it sends the answer, 1 to accept or 0 to reject, for the member's account.
    static void setHelpAnswer(Handler<int, std::uint32_t> toAcceptOrRejectHelp);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    void stack();
    void answer(int accepted);

    std::string firstText, secondText;
    std::vector<TextSegment> firstPieces, secondPieces; // of an offer
    bool isRequest = false;
    std::uint32_t asker = 0;
    Ref<ColorTxt> firstLine, secondLine;
};

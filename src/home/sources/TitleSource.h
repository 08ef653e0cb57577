// What the status bar asks about the player's titles. Their model derives from it and provides itself at start;
// until then the player has none.
#pragma once

#include "core/color/colorMarkup.h"

#include <string_view>

class TitleSource {
public:
    static constexpr std::string_view TITLE_MY_CHANGE = "TITLE_MY_CHANGE"; // a notification: new ones have arrived

    static std::vector<TextSegment> getMyTitle();   // each in its colour, all but the last followed by "· "
    static void provide(const TitleSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~TitleSource();
    virtual std::vector<TextSegment> ownTitles() const = 0;
};

// What the status bar asks about the player's titles. Their model derives from it and provides itself at start;
// until then the player has none.
#pragma once

#include "core/Source.h"
#include "core/color/colorMarkup.h"

#include <string_view>

class TitleSource : public Source<TitleSource> {
public:
    static constexpr std::string_view TITLE_MY_CHANGE = "TITLE_MY_CHANGE"; // a notification: new ones have arrived

    // Each in its colour, all but the last followed by "· ".
    static std::vector<TextSegment> getMyTitle() {
        return provider() ? provider()->ownTitles() : std::vector<TextSegment>();
    }

protected:
    virtual std::vector<TextSegment> ownTitles() const = 0;
};

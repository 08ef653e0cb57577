// What the login asks about the screens that it leads to. The main screen's room provides itself at start; until then
// there are none.
#pragma once

#include "core/Source.h"

class GameScreenSource : public Source<GameScreenSource> {
public:
    static bool isBattleShown() { return provider() && provider()->showsBattle(); }
    static bool startIntroduction() { return provider() && provider()->entersIntroduction(); } // false when it can't

protected:
    virtual bool showsBattle() const = 0;
    virtual bool entersIntroduction() const = 0;
};

// What the home page asks about the guild battle, and what it notes there. The battle's model derives from it and
// provides itself at start; until then there is no battle.
#pragma once

#include "core/Source.h"

class GuildBattleSource : public Source<GuildBattleSource> {
public:
    virtual bool IsFightOPen() const = 0;

    bool _hasViewRule = false;
    bool _hasViewResult = true; // the end view sets it again
};

// The place for one effect on the copy screen's map. A new effect replaces the one that is there.
#pragma once

#include "battle/run/CopyScreen.h"

class MapEffect : public Owner {
public:
    // At the role unless a position is given. The effect stays until it is removed; `completed` may do that.
    void play(const SceneUnit& look, Handler<> completed = {}, std::optional<Point> position = {});

    // A common effect by its name, which has removed itself when `next` runs.
    void playOnce(std::string name, Handler<> next, std::optional<Point> position = {});

    void remove();
    bool isShown() const { return id != 0; }

private:
    CopyScreen::Field::EffectId id = 0;
    bool completedAtOnce = false;
};

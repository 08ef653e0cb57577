#include "battle/fight/MapEffect.h"

void MapEffect::play(const SceneUnit& look, Handler<> completed, std::optional<Point> position) {
    remove();

    // An effect with nothing to show may complete before its id is known, and could not be removed then.
    const auto onCompleted = [this, completed] {
        if (isShown())
            completed();
        else
            completedAtOnce = true;
    };
    id = CopyScreen::get().field().addEffect(look, position, {this, onCompleted});
    if (std::exchange(completedAtOnce, false))
        completed();
}

void MapEffect::playOnce(std::string name, Handler<> next, std::optional<Point> position) {
    const auto removeAndGoOn = [this, next] {
        remove();
        next();
    };
    play({UnitType::COMMON_ATLAS, std::move(name)}, {nullptr, removeAndGoOn}, position); // `play` guards it
}

void MapEffect::remove() {
    dropHandlers();
    if (isShown())
        CopyScreen::get().field().removeEffect(std::exchange(id, 0));
}

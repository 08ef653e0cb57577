// Loads a run's pictures behind the busy indicator. One that cannot be loaded is done without.
#pragma once

#include "battle/run/battlePictures.h"
#include "engine/base/Handler.h"

class PreLoadRes : public Owner {
public:
    void start(const battlePictures::Assets& assets, Handler<> done); // replaces a load under way
    void cancel();

private:
    void onSettled();

    std::size_t outstanding = 0;
    Handler<> whenDone;
};

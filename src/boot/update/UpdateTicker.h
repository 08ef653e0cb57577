// What keeps the update screen alive to the eye: a new quote every five seconds and, after the update, a progress that
// stands for the game's own loading. The screen owns it; it stops once the widgets have left the stage.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/loop/Timer.h"

#include <optional>
#include <string>

class UpdateLoadingUI;

class UpdateTicker : public Owner {
public:
    void start(Ref<UpdateLoadingUI> widgets); // as soon as the quotes are read, or known to be missing
    void startPseudoProgress() { pseudoSteps = 0; }

private:
    struct Quote {
        std::string speaker, words;
    };

    void onQuotes(const SharedBytes& table);
    void tick();

    Ref<UpdateLoadingUI> ui;
    std::vector<Quote> quotes;
    int ticks = 0;
    std::optional<int> pseudoSteps;
    Timer timer;
};

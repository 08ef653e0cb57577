// Looks for controls that charge for a hasty second tap. Each control on show is tapped once in one copy of the whole
// process and twice in another, while the server's answers take a second and its echoes, which many send ahead of all
// else, no time. Where it is wide enough, two taps also land 60 px apart. What counts is what the server has taken.
#pragma once

#include "engine/base/geometry.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

class GameServer;

class DoubleTaps {
public:
    DoubleTaps(GameServer& game, std::function<void(int)> passFrames) : game(game), passFrames(std::move(passFrames)) {}

    void tryEveryControl(std::string_view named = {}); // of that name, or any

    int payingControls = 0; // those that cost something at the first tap
    // A line for each control whose second tap took more: its name, the commands added, and the cost of one tap and
    // two.
    std::vector<std::string> secondCosts;

private:
    struct Outcome;
    using Places = std::vector<Point>;

    bool tryTwice(const std::string& control, const Outcome& before, const Places& places); // whether the first costs
    std::optional<Outcome> outcomeOf(const Places& taps);
    Outcome tapAndWait(const Places& taps);

    GameServer& game;
    std::function<void(int)> passFrames;
};

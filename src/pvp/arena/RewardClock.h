// Keeps the time of the daily reward, and how long it is until then, in a label. A member of the page.
#pragma once

#include "engine/base/Owner.h"

#include <optional>

class Listening;
class TextField;

class RewardClock : public Owner {
public:
    void run(Ref<TextField> target, Listening& on); // for as long as the page listens

private:
    void tick();

    Ref<TextField> label;
    std::optional<int> shownSeconds;
};

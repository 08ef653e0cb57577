// The numbers that float over the fighters' heads. Each grows and fades, or just rises at the highest speeds.
#pragma once

#include "battle/effects/NumTxt.h"

class DamageNumbers : public Sprite {
public:
    void play(Point headTop, int number, NumTxt::Style style); // the middle of the head's upper edge
    void clear();

private:
    void takeOff(Ref<NumTxt> number);

    std::vector<Ref<NumTxt>> spare;
};

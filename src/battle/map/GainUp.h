// What a gathering has brought: an icon with its amount, which rises from where it is put and stays for a moment
// before it says "complete".
#pragma once

#include "battle/map/MSUnit.h"
#include "engine/loop/Timer.h"

class TextField;

class GainUp : public MSUnit {
public:
    void setGain(int gainType, int amount, bool isNewMap); // a type of `StepGain`

    void dispose() override;

private:
    void onShown(const Rect& icon) override;
    void complete() override;

    Ref<TextField> label;
    Timer stay;
};

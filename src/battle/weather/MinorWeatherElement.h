// A cloud or a leaf on its way. It comes from the object pool, and moves only while its generator advances it.
#pragma once

#include "battle/weather/weatherRules.h"
#include "ui/widgets/BitmapEx.h"

class MinorWeatherElement : public BitmapEx {
public:
    void reset(const Drift& way);
    void advance(double seconds);
    bool hasArrived() const { return age >= drift.seconds; }

private:
    Drift drift;
    double age = 0;
};

// What lies around a copy's map: its background picture, its weather, and the dusk that falls as the action points
// run out. It puts these and the map into the screen's layout, beneath the map's frame.
#pragma once

#include "battle/weather/MinorWeather.h"
#include "ui/view/BaseView.h"

class Scenery {
public:
    Scenery(const BaseView& screen, const Ref<Sprite>& map);

    void showBackground(int bgRes);
    void shadeFor(int actionPoints);

    MinorWeather weather;

private:
    Ref<BitmapEx> background;
    Ref<DisplayObject> shade;
};

// The moment before a summon's result: the whole screen darkens around a magic circle, and clears again.
// A member of the page. Veil and circle lie on the effect layer, take no touches, and end with it.
#pragma once

#include "engine/base/Handler.h"

class EffectMovie;
class Image;

class SummonReveal : public Owner {
public:
    ~SummonReveal() override { stop(); }

    // `darkest` runs before the screen clears, `clear` when it has. While it still darkens, only the circle starts over.
    void PlayEffect(Handler<> darkest, Handler<> clear);
    void stop();

private:
    void darken();
    void brighten();
    void end();
    void playCircle();
    void removeCircle();
    void removeVeil();

    Handler<> whenDarkest, whenClear;
    Ref<Image> veil;
    Ref<EffectMovie> circle;
    bool darkening = false;
};

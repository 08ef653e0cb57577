// The busiest screen of the game, with made-up pictures: a cached map, 20 fighters and 10 hits at once.
// Tests count its draws and the benchmark times it. The hits go on for as long as the scene lives.
#pragma once

#include "engine/display/Sprite.h"

class Texture;

class BattleScene : public Sprite {
public:
    Ref<Sprite> map;

protected:
    void init() override;

private:
    void addMap();
    void addFighter(int index);
    void addHit(int index);
    void addSkin(Sprite& parent, const Rect& place);
    void addLabel(Sprite& parent, Point place, int letters);
    void swing(DisplayObject* object, std::string_view property, double from, double to);

    Ref<Texture> skin, font;
    std::vector<Ref<Texture>> heads, buffs, effects;
    std::vector<Ref<Sprite>> fighters;
};

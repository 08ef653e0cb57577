// A name on a background picture. It stands above its centre point, or below it when reversed, and can place itself
// only when the picture has come.
#pragma once

#include "core/assets/HeldAsset.h"
#include "engine/display/Sprite.h"

struct BgTextLook {
    std::string background; // the picture's path
    std::string text;
    double fontSize = 32;
    std::uint32_t color = 0xFFFFFF;
    bool bold = false;
    bool reversed = false; // for the other side
};

class BgText : public Sprite {
public:
    explicit BgText(BgTextLook look) : look(std::move(look)) {}

    const std::string& text() const { return look.text; }

    void centerTo(Point point);
    void nextAdjust(const Ref<BgText>& next); // it goes on top of this label, as soon as this one has its place
    void tweenAlpha(double from, double to, double seconds = 0.3);

    void dispose() override;

protected:
    void init() override;

private:
    void build();
    void place();

    BgTextLook look;
    HeldAsset picture;
    std::optional<Point> centre;
    std::optional<Rect> size; // once the picture has come or failed
    Ref<BgText> follower;
};

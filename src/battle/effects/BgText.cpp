/*
 * Builds a label once its background has loaded, and keeps it in place. Until build has set the
 * size, place does nothing and centerTo only stores its point. Each label hands its own y to a
 * waiting follower, so a stack settles from its first label on.
 */
#include "battle/effects/BgText.h"

#include "engine/display/Image.h"
#include "engine/motion/Tween.h"
#include "engine/text/TextField.h"

#include <cmath>

namespace {

constexpr double shift = -20;
constexpr double rim = 8, edge = 3, shade = 4; // the text keeps off the sides, off top and foot, and off the shade
constexpr Point firstCentre{shift, -15}, firstReversedCentre{shift, -38};
constexpr Rect sizeWithoutPicture{0, 0, 160, 36};

} // namespace

void BgText::init() {
    Sprite::init();
    picture.loadPicture(look.background, {this, &BgText::build});
}

void BgText::build() {
    // Without a texture this size stays, and the text field becomes 144 by 26.
    size = sizeWithoutPicture;
    for (const Ref<Texture>& texture : picture.textures())
        size = add<Image>(texture)->bounds();
    const auto label = add<TextField>(size->width - 2 * rim, size->height - 2 * edge - shade, look.text,
                                      TextFormat{.fontName = std::string(gameFontName),
                                                 .size = look.fontSize,
                                                 .color = look.color,
                                                 .bold = look.bold,
                                                 .autoScale = true});
    label->setPosition(rim, edge);
    place();
}

void BgText::centerTo(Point point) {
    centre = {point.x + shift, point.y};
    place();
}

void BgText::place() {
    if (!size)
        return;
    const Point at = centre.value_or(look.reversed ? firstReversedCentre : firstCentre);
    // With the default centre, a label 36 high gets y -51 and ends at -15; a reversed one gets -38
    // + 36 = -2 and hangs below that.
    setPosition(at.x - std::trunc(size->width / 2), look.reversed ? at.y + size->height : at.y - size->height);
    // The follower is let go before the call, so it is placed once and later moves of this label
    // leave it alone.
    if (follower)
        std::exchange(follower, nullptr)->centerTo({0, y()});
}

void BgText::nextAdjust(const Ref<BgText>& next) {
    follower = next;
    place();
}

void BgText::tweenAlpha(double from, double to, double seconds) {
    setAlpha(from);
    Tween::to(this, seconds).fadeTo(to);
}

void BgText::dispose() {
    picture.release();
    Sprite::dispose();
}

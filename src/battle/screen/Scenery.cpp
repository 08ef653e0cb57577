/*
 * Puts the background, the weather, the map and a black shade into the screen's layout, then
 * changes the picture and the shade on request. The constructor settles what covers what: the
 * background lies at the bottom, and the map, the weather's foreground and the shade follow one
 * another directly beneath the frame.
 */
#include "battle/screen/Scenery.h"

#include "core/assets/ColorImageMgr.h"
#include "core/config/ConfigManager.h"
#include "engine/display/Image.h"

#include <algorithm>

namespace {

constexpr Rect scene{0, 0, 640, 520};
constexpr Point mapOffset{20, -40};

// Whatever its picture holds, nothing beneath it shows through.
class Backdrop : public BitmapEx {
    Ref<DisplayObject> pictureOf(const Ref<Texture>& shown) override {
        const Ref<DisplayObject> picture = BitmapEx::pictureOf(shown);
        static_cast<Image&>(*picture).setBlended(false);
        return picture;
    }
};

// A tenth darker for every five points less.
double shadeAlpha(int actionPoints) {
    // The division rounds up to steps of five: 16 to 20 points give 0.3, 1 to 5 give 0.6 and 0
    // gives 0.7. Negative points and more than 20 give no shade.
    return actionPoints < 0 || actionPoints > 20 ? 0 : (7 - (actionPoints + 4) / 5) / 10.0;
}

} // namespace

Scenery::Scenery(const BaseView& screen, const Ref<Sprite>& map)
    : background(make<Backdrop>()),
      shade(ColorImageMgr::getColorImage(scene.width, scene.height, ColorImageMgr::ALPHA_BLACK_FF)) {
    const Ref<DisplayObject> frame = screen.q("_N_bitmapex_bg3");
    Sprite& layout = *frame->parent();
    const auto insert = [&](const Ref<DisplayObject>& layer, int index, Point offset = {}) {
        layer->touchable = false;
        layer->setPosition(frame->x() + offset.x, frame->y() + offset.y);
        layout.addChildAt(layer, index);
    };
    // Looked up anew for each layer, because every insertion beneath the frame raises its index. A
    // stored index would put later layers under earlier ones.
    const auto beneathFrame = [&] { return layout.getChildIndex(frame.get()); };

    insert(background, 0);
    insert(weather.background, std::max(beneathFrame() - 1, 1)); // the layout's last piece of scenery covers it
    insert(map, beneathFrame(), mapOffset);
    insert(weather.foreground, beneathFrame());
    insert(shade, beneathFrame());

    background->setAutoSize(true);
    background->setClipRect(scene);
    shade->name = "actionShade";
    shade->setAlpha(0);

    const auto mirrored = screen.q("_N_bitmapex_fightbgnew_2");
    // A negative scale turns the picture upwards about its top edge, so it is first moved down by
    // its height to cover the same place.
    mirrored->setY(mirrored->y() + mirrored->height());
    mirrored->setScaleY(-1);
}

void Scenery::showBackground(int bgRes) {
    background->load(ConfigManager::MAP_RES_NEW_DIR + std::to_string(bgRes) + ".jpg");
}

void Scenery::shadeFor(int actionPoints) {
    shade->setAlpha(shadeAlpha(actionPoints));
}

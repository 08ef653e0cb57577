/*
 * Builds the bar from two images, cut from the skins that one style names, and keeps the slider
 * within the track. Both images exist from the first `setStyle` on, which `init` brings about, so
 * sizes and places must not be asked for earlier; later styles only change the textures.
 */
#include "ui/scroll/ScrollTrack.h"

#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Scale9Image.h"

#include <algorithm>

namespace {

constexpr std::string_view defaultStyleName = "ScrollBar";

void showSkin(Sprite& bar, Ref<Scale9Image>& image, std::string_view skin, const Rect& grid) {
    const Scale9Textures textures = TextureManager::getInstance().cutUiTexture(skin, grid);
    if (image)
        image->setTextures(textures);
    else
        image = bar.add<Scale9Image>(textures);
}

} // namespace

void ScrollTrack::init() {
    Sprite::init();
    touchable = false;
    setDefaultStyle();
    flatten();
}

void ScrollTrack::setDefaultStyle() {
    setStyle(defaultStyleName);
}

void ScrollTrack::setStyle(std::string_view styleName) {
    const auto style = CssManager::requireStyle(CssManager::getStyle(styleName) ? styleName : defaultStyleName);
    showSkin(*this, track, style->trackUpSkin, style->trackRect);
    // The track's image is added first, so the slider lies above it.
    showSkin(*this, slider, style->thumbUpSkin, style->thumbRect);
    slider->setX(style->paddingLeft);
}

double ScrollTrack::width() const {
    return track->width() * track->scaleX();
}

double ScrollTrack::height() const {
    return track->height();
}

void ScrollTrack::setHeight(double value) {
    track->setHeight(value);
    layout();
}

double ScrollTrack::position() const {
    return slider->y();
}

double ScrollTrack::sliderHeight() const {
    return slider->height();
}

void ScrollTrack::placeSlider(double place, double length) {
    slider->setHeight(length);
    // The lower limit is applied last: on a track of 100, place 90 with length 30 gives 70, and
    // length 120 gives 0.
    slider->setY(std::max(std::min(place, height() - length), 0.0));
}

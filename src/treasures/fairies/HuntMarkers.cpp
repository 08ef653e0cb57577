/*
 * Places the circle and strike effects on the hunt's board and keeps them from showing together.
 * Both go through play, which turns a position into a point; strikeTime then decides whether the
 * circle is visible. Either order of circleAt and strikeAt works, since both end by checking that
 * timer.
 */
#include "treasures/fairies/HuntMarkers.h"

namespace {

constexpr int positions = 5;
constexpr double positionStep = 117, frameRate = 21;

struct Marker {
    std::string_view name, file;
    Point firstPlace;
    Millis time;
};

constexpr Marker circleMarker{"circle", "Assets/Ui/fairy/effect/xz.atf", {30, 273}, 60'000};
constexpr Marker strikeMarker{"strike", "Assets/Ui/fairy/effect/dj.atf", {10, 210}, 500};

void play(EffectSlot& slot, Sprite& board, const Marker& marker, int position) {
    if (position < 1 || position > positions)
        return slot.stop();
    slot.play(board, marker.file,
              {.place = {marker.firstPlace.x + positionStep * (position - 1), marker.firstPlace.y},
               .seconds = marker.time / 1000.0,
               .frameRate = frameRate});
    if (EffectMovie* clip = slot.movie())
        clip->name = marker.name;
}

} // namespace

void HuntMarkers::circleAt(Sprite& board, int position) {
    play(circle, board, circleMarker, position);
    showCircleUnlessStruck();
}

void HuntMarkers::strikeAt(Sprite& board, int position) {
    play(strike, board, strikeMarker, position);
    // Started before the check below, which hides the circle only while this timer runs.
    strikeTime.start(strikeMarker.time, {this, &HuntMarkers::showCircleUnlessStruck});
    showCircleUnlessStruck();
}

void HuntMarkers::clear() {
    circle.stop();
    strike.stop();
    strikeTime.stop();
}

void HuntMarkers::showCircleUnlessStruck() {
    if (EffectMovie* clip = circle.movie())
        clip->setVisible(!strikeTime.running());
}

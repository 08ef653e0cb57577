// A figure or an effect on the map: one clip or picture, played at the run's speed whether it is seen or not. On a
// slanted map it stands on its position; on a flat one it lies in the middle of the cell whose corner that is.
#pragma once

#include "battle/map/unitLooks.h"
#include "core/assets/HeldAsset.h"
#include "engine/display/Sprite.h"
#include "engine/motion/Animatable.h"

class MovieClip;
class Tween;

class MSUnit : public Sprite, public Animatable {
public:
    // In a frame of its own: when a clip that doesn't loop has ended or can't be shown. While the unit's tween runs,
    // only the end of that counts.
    static constexpr std::string_view COMPLETE = "complete";

    // The last request counts: an earlier one that is still loading never shows.
    void setEffect(const SceneUnit& unit, bool isNewMap);

    Tween& tween(); // made at first use; it runs as many times faster as the run does, on top of being shorter

    void advanceTime(double seconds) override;
    void dispose() override;

protected:
    virtual void onShown(const Rect& /*place*/) {}
    virtual void complete() { dispatchEventWith(COMPLETE); }

private:
    void showFrames(std::vector<Ref<Texture>> frames);
    void showGainIcon(int gainType);
    void show(const Ref<DisplayObject>& shown, std::optional<Point> anchor = {});
    void start();
    void playSound() const;
    void clearEffect();

    UnitLook look;
    bool loops = false, slanted = false;
    HeldAsset asset;
    Ref<DisplayObject> picture;
    Ref<MovieClip> clip; // the picture, unless that is a text
    bool endDue = false; // of an effect without a clip
    Ref<Tween> ownTween;
};

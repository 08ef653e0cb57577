// Plays the frames of one atlas, loading it when needed, and sends "complete" at the end. Whoever makes one places it,
// starts it and disposes it; it holds one reference on the atlas meanwhile.
#pragma once

#include "engine/display/Sprite.h"

class MovieClip;

class EffectMovie : public Sprite {
public:
    static constexpr std::string_view EVENT_COMPLETE = "complete";
    // Its atlas cannot be loaded or has no frames. "complete" follows for every play that would have had an end.
    static constexpr std::string_view EVENT_FAILED = "failed";
    static constexpr double EFFECT_FRAME_RATE = 30;

    // With a path it starts at once, and is then placed with the middle of its frames at `center`.
    explicit EffectMovie(std::string_view path = {}, double clipScale = 1, std::optional<Point> center = {});
    ~EffectMovie() override;

    // These hold for the clip that is built next. A last frame of at most 4 x 4 is an anchor: it is not played,
    // and its place in the full picture becomes the effect's origin.
    double FrameRate = EFFECT_FRAME_RATE;
    bool IsCenterPivot = false; // centres the frames on the origin unless there is an anchor
    bool ForceToCenter = false; // in spite of one
    void setSize(double clipWidth, double clipHeight);

    // `path` is the atlas picture. The play ends after `duration` seconds; with 0, after the last frame unless it
    // loops. An effect that was in use is disposed first, so add listeners afterwards.
    void ResetAndPlay(std::string_view path, double duration = 0, bool loop = false, double stretchX = 1);

    bool IsLoaded() const { return clip != nullptr; }
    void Play();
    void Stop();  // back to the first frame; a duration runs on
    void pause(); // a duration runs on
    void RemoveTimer();
    void dispose() override;

protected:
    void init() override;

private:
    void onAtlasLoaded();
    void fail();
    void reportFailure();
    void placeClip(std::optional<Point> anchor);
    void end();
    void releaseAtlas();

    std::string atlasPath;
    double clipScale;
    std::optional<Point> center, clipSize;
    double duration = 0;
    bool loop = false, playing = false, failed = false;
    std::unique_ptr<Owner> request; // owns the handler that waits for the atlas
    Ref<MovieClip> clip;
};

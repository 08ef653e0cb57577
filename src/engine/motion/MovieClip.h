// An image that shows textures one after another. It plays and loops at first, but moves only while somebody advances
// it: add it to a juggler, which it leaves when it is disposed or destroyed. It shares its textures.
#pragma once

#include "engine/display/Image.h"
#include "engine/motion/Animatable.h"

#include <vector>

class MovieClip : public Image, public Animatable {
public:
    // Dispatched once when the last frame of a clip that doesn't loop has had its time. A loop never sends it.
    static constexpr std::string_view COMPLETE = "complete";

    // Takes the first frame's size. No frames, or a rate that isn't above 0, is an error.
    explicit MovieClip(std::vector<Ref<Texture>> frames, double fps = 12);

    void play(); // from where it stands; a complete clip starts again
    void pause() { playing = false; }
    void stop(); // back on the first frame

    bool isPlaying() const { return playing && !isComplete(); }
    bool isComplete() const { return position >= numFrames(); }

    int numFrames() const { return static_cast<int>(frames.size()); }
    int currentFrame() const; // from 0

    double fps() const { return fps_; }
    void setFps(double value); // the clip keeps its place

    void advanceTime(double seconds) override;
    void dispose() override;

    bool loop = true;

private:
    void seek(double frame);

    std::vector<Ref<Texture>> frames;
    double fps_ = 0;
    double position = 0; // in frames
    bool playing = true;
};

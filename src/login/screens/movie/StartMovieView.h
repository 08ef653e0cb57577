// The opening movie, with its captions and its skip label, for the native stage. It loads as soon as it is made, stops
// the engine and sends "startMovieEnd" once. The login host owns it, takes it off and starts the engine again.
#pragma once

#include "engine/display/Sprite.h"
#include "engine/texture/Picture.h"

#include <map>

class MovieCaption;
class TimelineMovie;
struct LoadedFile;

struct StartMovieCfg {
    int id = 0;
    int type = 0;
    int frame = 0; // from which the caption shows
    std::string text;
};

class StartMovieView : public Sprite {
public:
    void dispose() override; // ends the movie, also one that is still loading, and tells nobody

protected:
    void init() override;

private:
    void onLoaded(const LoadedFile& file);
    void play(ByteView timeline, const std::optional<Picture>& sheet);
    void onLoadError(Event& event);
    void giveUp(std::string_view reason);

    void readCaptions();
    void layOut();
    void addSkipLabel(double fontSize, Point topRight);
    void showCaption(int frame);
    void onFrame();
    void onSkipTouch(TouchEvent& event);
    void end();

    Ref<TimelineMovie> movie;
    Ref<MovieCaption> caption;
    std::map<int, std::string> captions; // by frame
    int frame = 0;
};

// A nine-slice frame that loads its picture and then fades in and out for ever: the tutorial's highlight.
// It puts itself on the guide layer; its owner takes it off and disposes it, which gives the picture back.
#pragma once

#include "ui/widgets/Bitmap9Ex.h"

class Bitmap9ExEffect : public Bitmap9Ex {
public:
    // The interval is in seconds, each way. The size is 100 x 100 until it is set.
    Bitmap9ExEffect(std::string_view picturePath, double interval, const Rect& grid);

    void dispose() override;

protected:
    void init() override;

private:
    void onLoaded();
    void pulse();

    std::string path;
    double interval;
    bool holdsPicture = false;
};

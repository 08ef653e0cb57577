// What the game draws on the native stage around the engine: the logo during a reset, and the two filler pictures
// that cover the free bands above and below the fitted stage. One for the run.
#pragma once

#include "engine/base/Owner.h"

class Image;
struct LoadedFile;

class NativeStageCtrl : public Owner {
public:
    static NativeStageCtrl& getInstance();

    void showLogo();
    void startGameHead();    // loads the fillers' picture
    void clearNativeStage(); // of the logo and the update screen
    void layoutHead();

private:
    NativeStageCtrl();

    void onHeadPicture(const LoadedFile& file);

    Ref<Image> logo, head, bottom;
};

// The root object on the engine's stage. It brings the services up in their order, loads what every screen needs
// and then hands over to the features. The stage holds it for the run.
#pragma once

#include "engine/display/Sprite.h"

struct LoadedFile;

class Game : public Sprite {
public:
    explicit Game(Handler<> startFeatures) : startFeatures(std::move(startFeatures)) {}

    void start(); // once it is on the stage

private:
    void onConfiguration(const LoadedFile& file);
    void onKitLoaded();

    Handler<> startFeatures;
};

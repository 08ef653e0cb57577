// One loose picture or one atlas, loaded on request and kept until another is asked for. Unlike a view's pictures it
// does not care whether its user is on the stage, so that what plays unseen can go on.
#pragma once

#include "engine/base/Handler.h"

#include <string>
#include <vector>

class Texture;

class HeldAsset {
public:
    HeldAsset() = default;
    HeldAsset(const HeldAsset&) = delete;
    HeldAsset& operator=(const HeldAsset&) = delete;
    ~HeldAsset() { release(); }

    // `settled` runs once, when the asset has come or has failed: inside the call if it is there, and never for a
    // request that has been replaced or released. What comes for such a one is given back at once.
    void loadPicture(const std::string& path, const Handler<>& settled);
    void loadAtlas(const std::string& picturePath, const Handler<>& settled);
    void release();

    std::vector<Ref<Texture>> textures() const; // the picture, or the atlas's frames; none while nothing is held

private:
    void load(const std::vector<std::string>& files, const Handler<>& settled);

    std::string held;
    std::shared_ptr<HeldAsset*> request;
};

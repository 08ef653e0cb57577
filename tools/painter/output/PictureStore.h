// Keeps drawn pictures between runs, so that adding one to an atlas doesn't draw the others again.
// Owned by main; may be used from several threads for different pictures.
#pragma once

#include "description/Node.h"
#include "output/Bitmap.h"

#include <filesystem>
#include <set>

class PictureStore {
public:
    PictureStore(std::filesystem::path folder, Hash painterVersion);

    void drawIfMissing(const Node& picture) const;
    Bitmap load(const Node& picture) const;
    void keepOnly(const std::set<Hash>& pictures) const;

private:
    std::filesystem::path pathOf(Hash picture) const;

    std::filesystem::path folder;
    Hash painterVersion;
};

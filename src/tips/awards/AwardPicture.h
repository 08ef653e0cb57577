// Keeps the picture of a reward in a holder of a layout, in its own proportions inside the holder's box.
// It is a child of the view that has the holder, and holds the texture of the last path it was given.
#pragma once

#include "ui/view/ModuleBaseView.h"

class AwardPicture : public ModuleBaseView {
public:
    explicit AwardPicture(Ref<BitmapEx> holder);

    void setPath(const std::string& value); // from "Assets/" on; the empty path empties the holder

    void releaseTextures(const ModuleBaseView* outer = nullptr) override;

private:
    void fill(const std::string& loadedPath);

    Ref<BitmapEx> holder;
    Rect box;
    std::string path;
};

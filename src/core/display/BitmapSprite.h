// A sprite that shows the picture at a path, loading it when needed; "load_complete" tells when it is in.
// It holds one reference on the picture for as long as it shows it.
#pragma once

#include "engine/display/Sprite.h"

class BitmapSprite : public Sprite {
public:
    static constexpr std::string_view EVENT_LOAD_COMPLETE = "load_complete";

    explicit BitmapSprite(std::string_view path = {}) : path(path) {}
    ~BitmapSprite() override;

    // The picture becomes the lowest child, inside this call when it is loaded already. Leaving a path empties the
    // sprite.
    void ChangeImage(std::string_view newPath);
    bool hasFill() const { return filled; }

    void Dispose(); // disposes all children and releases the picture; the listeners stay
    void dispose() override;

protected:
    void init() override;

private:
    void fill();
    void releasePicture();

    std::string path;
    bool filled = false;
    std::unique_ptr<Owner> request; // owns the handler that waits for the picture
};

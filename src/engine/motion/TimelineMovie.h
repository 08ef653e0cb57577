// Pictures of one atlas that move by key frames. It is pictures and numbers only, and shows the frame that it is told
// to. It belongs to its parent and shares the atlas's texture.
//
//     <movie width="640" height="730" frames="90" canvasHeight="800">
//       <layer picture="sun" from="1" to="60" beat="16">
//         <key frame="1" x="320" y="500"/>
//         <key frame="40" y="200" scale="1.5" turn="20" alpha="0.5" hop="6"/>
//
// Later layers lie on top, each shown from `from` to `to`. A key places the picture's middle and keeps what it leaves
// out from the key before; `turn` is in degrees, and `hop` the height of a jump made every `beat` frames. The layers
// lie on a canvas, of the movie's size unless it is given, which is stretched over the movie.
#pragma once

#include "engine/display/Sprite.h"

class Image;
class TextureAtlas;

namespace pugi {
class xml_node;
}

class TimelineMovie : public Sprite {
public:
    // Throws when the description is no movie, names a picture that the atlas lacks or has its keys out of order.
    TimelineMovie(const pugi::xml_node& description, const TextureAtlas& pictures);

    int ownWidth() const { return ownWidth_; }
    int ownHeight() const { return ownHeight_; }
    int totalFrames() const { return totalFrames_; }
    int currentFrame() const { return currentFrame_; } // from 1

    void showFrame(int frame); // kept within the movie

protected:
    void init() override;
    std::optional<Rect> hitArea() const override;

private:
    struct Key {
        int frame = 0;
        double x = 0, y = 0, scale = 1, turn = 0, alpha = 1, hop = 0;
    };
    struct Layer {
        Key poseAt(int frame) const;

        Ref<Image> image;
        int from, to, beat;
        std::vector<Key> keys;
    };

    static std::vector<Key> readKeys(const pugi::xml_node& layer);
    void addLayer(const pugi::xml_node& layer, const TextureAtlas& pictures);

    int ownWidth_, ownHeight_, totalFrames_, currentFrame_ = 1;
    Ref<Sprite> canvas = make<Sprite>();
    std::vector<Layer> layers;
};

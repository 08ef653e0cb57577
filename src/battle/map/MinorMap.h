// The tile pictures of a scene map, flat or slanted. A view holds one map's pictures at a time, and is used again for
// the next map.
#pragma once

#include "battle/map/IMapTransfrom.h"
#include "battle/map/MapData.h"
#include "core/assets/HeldAsset.h"
#include "engine/display/Image.h"
#include "engine/display/Sprite.h"
#include "engine/loop/Clock.h"

#include <map>

class MinorMap : public Sprite {
public:
    // When the pictures are placed, which may be inside `loadMapImage`. One that can't be loaded is left out.
    static constexpr std::string_view LOAD_COMPLETE = "load_complete";

    void loadMapImage(const std::vector<MapRes>& resData);
    Ref<Image> getImage(Tile tile) const; // null outside the floor
    void clear();

    virtual const IMapTransfrom& mapTransform() const = 0;

protected:
    struct Picture {
        Tile tile;
        Ref<Image> image;
    };

    // They come in the order of their layers and at their flat places, and are stacked in the order that this leaves.
    virtual void arrange(std::vector<Picture>&) {}

private:
    void onPictureSettled();
    void placePictures();

    std::vector<MapRes> entries; // with their whole paths
    std::map<std::string, HeldAsset> assets;
    std::size_t awaited = 0;
    Millis loadStart = 0;
    std::vector<Picture> pictures;
};

class FlatMap : public MinorMap {
public:
    const IMapTransfrom& mapTransform() const override { return flat; }

private:
    FlatTransform flat;
};

// Centres its map on a square of 600. A "newMap.cfg" among the player's files replaces the transform's measures.
class Pseudo3DMap : public MinorMap {
public:
    Pseudo3DMap();

    const IMapTransfrom& mapTransform() const override { return slanted; }

private:
    void arrange(std::vector<Picture>& all) override;

    Pseudo3DTransform slanted;
};

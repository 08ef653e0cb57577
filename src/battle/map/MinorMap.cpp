/*
 * Loads a map's pictures and shows them together once all have settled. `loadMapImage` counts open
 * pictures in `awaited`, and `onPictureSettled` counts down; at zero the images are made, passed
 * to the style's `arrange`, added in the order it leaves, and the load event is sent. The slanted
 * style works out new places from the tiles, centres the whole and sorts by vertical position.
 */
#include "battle/map/MinorMap.h"

#include "core/config/ConfigManager.h"
#include "core/log/Log.h"
#include "core/log/SLOG.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

namespace {

constexpr double slantedSquare = 600;

std::string pathOf(const MapRes& entry) {
    constexpr std::string_view misspelt = "newface";
    std::string path = ConfigManager::MAP_RES_DIR + entry.filePath;
    // Matters where file names are case-sensitive: "a/newface1.png" becomes "a/newFace1.png". Only
    // the first match is replaced.
    if (const auto at = path.find(misspelt); at != std::string::npos) {
        SLOG::DEBUG("地图命名大小写出错：" + path);
        path.replace(at, misspelt.size(), "newFace");
    }
    return path;
}

} // namespace

void MinorMap::loadMapImage(const std::vector<MapRes>& resData) {
    Log::Add("开始加载地图...");
    clear();
    loadStart = EventLoop::getInstance().now();
    // A copy, because the paths are rewritten here and `placePictures` looks the assets up by them
    // later.
    entries = resData;
    // With two pictures that settle at once the count runs 2, 1, 2, 1, and the call's own share
    // brings it to 0. Without that share the first picture would already trigger the placing.
    awaited = 1; // for this call itself, as pictures that are there settle at once
    for (MapRes& entry : entries) {
        entry.filePath = pathOf(entry);
        // Entries with the same path share one asset and are counted once.
        if (const auto [asset, isNew] = assets.try_emplace(entry.filePath); isNew) {
            ++awaited;
            asset->second.loadPicture(entry.filePath, {this, &MinorMap::onPictureSettled});
        }
    }
    onPictureSettled();
}

void MinorMap::onPictureSettled() {
    if (--awaited > 0)
        return;
    placePictures();
    Log::Add("image数量：" + std::to_string(entries.size()) + "添加地图耗时：" +
             std::to_string(EventLoop::getInstance().now() - loadStart) + "ms");
    dispatchEventWith(LOAD_COMPLETE);
}

void MinorMap::placePictures() {
    for (const MapRes& entry : entries)
        for (const Ref<Texture>& texture : assets.at(entry.filePath).textures()) {
            const auto image = make<Image>(texture);
            image->setSmoothing(Smoothing::none);
            image->setPosition(entry.x, entry.y);
            // The tile comes from the flat position in both styles, and `getImage` and the slanted
            // `arrange` rely on it. The result is dereferenced unchecked, so an entry's position
            // must yield a tile.
            pictures.push_back({*FlatTransform().pixel2Tile({entry.x, entry.y}), image});
        }
    arrange(pictures);
    for (const Picture& picture : pictures)
        addChild(picture.image);
}

Ref<Image> MinorMap::getImage(Tile tile) const {
    // With several pictures on a tile, the one stacked lowest is returned.
    const auto found = std::ranges::find(pictures, tile, &Picture::tile);
    return found == pictures.end() ? nullptr : found->image;
}

void MinorMap::clear() {
    removeChildren(true);
    pictures.clear();
    assets.clear();
}

Pseudo3DMap::Pseudo3DMap() {
    const std::string path = ConfigManager::EXTERNAL_SD_CARD() + "newMap.cfg";
    try {
        if (files::exists(path))
            slanted.readSettings(xml::parse(files::read(path), path).document_element());
    } catch (const std::runtime_error& error) {
        SLOG::WARN(error.what());
    }
}

void Pseudo3DMap::arrange(std::vector<Picture>& all) {
    const auto place = [&] {
        for (const Picture& picture : all) {
            const Point at = slanted.tile2Pixel(picture.tile);
            picture.image->setPosition(at.x, at.y);
        }
    };
    // The first placing must be measured without an offset, and a reused view still holds the last
    // map's.
    slanted.totalOffset = {};
    if (all.empty())
        return;
    place();
    Rect whole = all.front().image->bounds();
    for (const Picture& picture : all)
        whole = whole.united(picture.image->bounds());
    // A left edge at -50 and a width of 400 leave a margin of 100, so the offset is -50 - 100 =
    // -150. The images are then placed again with it.
    slanted.totalOffset = {whole.x - (slantedSquare - whole.width) / 2, whole.y - (slantedSquare - whole.height) / 2};
    place();
    // Pictures further down are added later and cover those above. The stable sort keeps the layer
    // order where y is equal.
    std::ranges::stable_sort(all, {}, [](const Picture& picture) { return picture.image->y(); });
}

/*
 * Finds assets by their various names and decides how long they stay in memory. Requests pass
 * through `enqueue` and `loadQueue` into the queue, which fills the store and calls `onStored`
 * after each file. `getTexture`, `getTextureAtlas` and `retain` raise a reference count and
 * `disposeTexture` lowers it. An asset whose count runs out goes onto the `released` list but
 * stays usable, until it is evicted, oldest first, because the textures exceed the budget.
 */
#include "core/assets/GAssetsMgr.h"

#include "core/assets/AssetNames.h"
#include "core/assets/AssetQueue.h"
#include "core/assets/AssetStore.h"
#include "core/assets/assetFiles.h"
#include "core/config/ConfigManager.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "engine/app/Engine.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "engine/sound/Audio.h"
#include "engine/texture/TextureAtlas.h"

#include <algorithm>

namespace {

constexpr int SYS_MAX_ASSETS_BUFFER = 76; // in mebibytes
constexpr Millis EVICTION_TIME = 5;

} // namespace

struct GAssetsMgr::Parts {
    // The queue's reader keeps a reference to `store`, so `store` has to be declared before
    // `queue`.
    explicit Parts(Handler<std::string_view> stored) : queue(store, std::move(stored)) {}

    AssetNames names;
    AssetStore store;
    AssetQueue queue;
    std::map<std::string, int> references;
    std::deque<std::string> released; // oldest first
};

GAssetsMgr::GAssetsMgr() : parts(std::make_unique<Parts>(Handler<std::string_view>(this, &GAssetsMgr::onStored))) {
    GameDispatcher::addNotify(MGEvents::EVENT_SYS_CFG_INITED, {this, &GAssetsMgr::readBudget});
    // The tables may have been loaded before this object existed, and the notification may have
    // gone by.
    if (EntryMgr::isLoaded())
        readBudget();
}

GAssetsMgr::~GAssetsMgr() = default;

GAssetsMgr& GAssetsMgr::getInstance() {
    static auto& instance = forever(new GAssetsMgr);
    return instance;
}

Ref<EnqueueNorm> GAssetsMgr::enqueue(std::string_view path) {
    parts->queue.add({std::string(path), parts->names.record(path)});
    // Calls made before the next `loadQueue` share one group, so its progress covers the files of
    // all of them.
    return parts->queue.currentGroup();
}

Ref<EnqueueNorm> GAssetsMgr::enqueue(const std::vector<std::string>& paths) {
    for (const std::string& path : paths)
        enqueue(path);
    return parts->queue.currentGroup();
}

Ref<EnqueueNorm> GAssetsMgr::enqueue(std::initializer_list<std::string_view> paths) {
    return enqueue(std::vector<std::string>(paths.begin(), paths.end()));
}

void GAssetsMgr::loadQueue() {
    // Thrown before the queue starts, so the open group stays open and can be started later.
    if (!Engine::getInstance().hasContext())
        throw std::logic_error("assets cannot be loaded before the engine has a graphics context");
    parts->queue.start();
}

void GAssetsMgr::unFinishLoad(std::string_view path) {
    parts->queue.abandon(path);
}

void GAssetsMgr::load(const std::vector<std::string>& paths, const Handler<>& loaded, const Handler<>& failed) {
    const Ref<EnqueueNorm> group = enqueue(paths);
    loadQueue();
    // The callbacks are set after the start, which is in time because the queue loads from a
    // timer. When nothing is missing, `loaded` runs before `load` returns.
    group->whenFailed(failed);
    group->whenLoaded(loaded);
}

std::vector<std::string> GAssetsMgr::filesOf(std::string_view name) const {
    if (name.find('.') != name.npos)
        return {std::string(name)};
    if (std::vector<std::string> known = parts->names.filesOf(getReflectName(name)); !known.empty())
        return known;
    // An asset not asked for before is taken to be an atlas: "bag" gives "bag/bag.png" and
    // "bag/bag.xml" under the UI path.
    const std::string stem = ConfigManager::UI_FILE_PATH + std::string(name) + '/' + std::string(name);
    return {stem + ".png", stem + ".xml"};
}

// Until its description has come, the picture of an atlas lies in the store like a loose one.
bool GAssetsMgr::retain(std::string_view name) {
    const std::string asset = getReflectName(name);
    const bool loaded =
        parts->store.atlas(asset) || (parts->store.looseTexture(asset) && !parts->queue.awaitsFileOf(asset));
    if (loaded)
        ++parts->references[asset];
    return loaded;
}

std::string GAssetsMgr::assetWith(std::string_view textureName) const {
    const std::string asset = getReflectName(textureName);
    // A loose texture is its own asset, and a frame belongs to the atlas that holds it. The result
    // is empty when neither is there.
    return parts->store.looseTexture(asset) ? asset : parts->store.atlasWith(textureName);
}

Ref<Texture> GAssetsMgr::peek(std::string_view name, std::string_view textureName) const {
    const std::string asset = getReflectName(name);
    if (const Ref<TextureAtlas> atlas = parts->store.atlas(asset))
        return atlas->getTexture(textureName);
    // Without an atlas, a loose texture answers only to its own name. Unlike `getTexture`, this
    // counts no reference.
    return asset == getReflectName(textureName) ? parts->store.looseTexture(asset) : nullptr;
}

Ref<Texture> GAssetsMgr::getTexture(std::string_view name) {
    const std::string asset = getReflectName(name);
    Ref<Texture> texture = parts->store.texture(asset);
    if (texture)
        ++parts->references[asset];
    return texture;
}

Ref<TextureAtlas> GAssetsMgr::getTextureAtlas(std::string_view name) {
    const std::string asset = getReflectName(name);
    Ref<TextureAtlas> atlas = parts->store.atlas(asset);
    if (atlas)
        ++parts->references[asset];
    return atlas;
}

Ref<Texture> GAssetsMgr::getTextureFromAtlas(std::string_view atlasName, std::string_view textureName) {
    const std::string asset = getReflectName(atlasName);
    const Ref<TextureAtlas> atlas = parts->store.atlas(asset);
    if (!atlas || textureName.empty())
        return nullptr;
    // However many frames are taken, they hold the atlas once: a count of 0 becomes 1, and a count
    // of 3 stays. One `disposeTexture` therefore answers for all of them.
    if (int& count = parts->references[asset]; count < 1)
        ++count;
    return atlas->getTexture(textureName);
}

void GAssetsMgr::disposeTexture(std::string_view name) {
    release(name);
    checkBudget();
}

void GAssetsMgr::disposeTexture(const std::vector<std::string>& names) {
    for (const std::string& name : names)
        release(name);
    checkBudget();
}

void GAssetsMgr::clearStackTexture() {
    // Evicts whatever is released and not needed, however little memory is in use. The loop ends
    // because each success shortens the list.
    while (evictOldest()) {
    }
}

bool GAssetsMgr::hasTexture(std::string_view name) const {
    return parts->store.texture(getReflectName(name)) != nullptr;
}

bool GAssetsMgr::hasTextureAltas(std::string_view name) const {
    return parts->store.atlas(getReflectName(name)) != nullptr;
}

std::vector<Ref<Texture>> GAssetsMgr::getTexturesFromAtlas(std::string_view atlasName, std::string_view prefix) const {
    const Ref<TextureAtlas> atlas = parts->store.atlas(getReflectName(atlasName));
    return atlas ? atlas->getTextures(prefix) : std::vector<Ref<Texture>>();
}

std::vector<Ref<Texture>> GAssetsMgr::getTextures(std::string_view prefix) const {
    std::vector<Ref<Texture>> textures;
    for (const std::string& name : getTextureNames(prefix))
        textures.push_back(parts->store.texture(name));
    return textures;
}

std::vector<std::string> GAssetsMgr::getTextureNames(std::string_view prefix) const {
    return parts->store.textureNames(getReflectName(prefix, true));
}

const Sound* GAssetsMgr::getSound(std::string_view name) const {
    return parts->store.sound(getReflectName(name));
}

std::vector<std::string> GAssetsMgr::getSoundNames(std::string_view prefix) const {
    return parts->store.soundNames(getReflectName(prefix, true));
}

Ref<SoundChannel> GAssetsMgr::playSound(std::string_view name, const Playback& playback) const {
    const Sound* sound = getSound(name);
    return sound ? Audio::getInstance().play(*sound, playback) : nullptr;
}

void GAssetsMgr::addTexture(std::string_view name, Ref<Texture> texture) {
    // The name is stored as given, without `getReflectName`. A refused texture leaves the store as
    // it was, so the queue is not told.
    if (parts->store.add(name, std::move(texture)))
        onAdded(name);
}

void GAssetsMgr::addTextureAtlas(std::string_view name, Ref<TextureAtlas> atlas) {
    if (parts->store.add(name, std::move(atlas)))
        onAdded(name);
}

void GAssetsMgr::addSound(std::string_view name, Sound sound) {
    parts->store.add(name, std::move(sound));
}

void GAssetsMgr::removeTexture(std::string_view name, bool andDispose) {
    const std::string asset = getReflectName(name);
    parts->store.removeTexture(asset, andDispose);
    // Without disposing, the queue goes on treating the files as loaded, and a new request does
    // not read them again.
    if (andDispose)
        forget(asset);
}

void GAssetsMgr::removeTextureAtlas(std::string_view name, bool andDispose) {
    const std::string asset = getReflectName(name);
    parts->store.removeAtlas(asset, andDispose);
    if (andDispose)
        forget(asset);
}

void GAssetsMgr::removeSound(std::string_view name) {
    const std::string asset = getReflectName(name);
    parts->store.removeSound(asset);
    forget(asset);
}

void GAssetsMgr::purge() {
    parts->store.purge();
}

void GAssetsMgr::dispose() {
    // Goes further than `purge`: the queue, the counts and the released list are emptied too, and
    // groups that were waiting get no answer.
    purge();
    parts->queue.clear();
    parts->references.clear();
    parts->released.clear();
}

std::string GAssetsMgr::getDirectName(std::string_view path) {
    return AssetNames::direct(path);
}

std::string GAssetsMgr::getName(std::string_view path) {
    return assetFiles::shortNameOf(path);
}

std::string GAssetsMgr::getPreName(std::string_view path) {
    return assetFiles::folderOf(path);
}

std::string GAssetsMgr::getReflectName(std::string_view name, bool prefix) const {
    return parts->names.resolve(name, prefix);
}

int GAssetsMgr::referenceCount(std::string_view name) const {
    return valueIn(parts->references, getReflectName(name));
}

std::int64_t GAssetsMgr::textureBytes() const {
    return parts->store.textureBytes();
}

void GAssetsMgr::readBudget() {
    // Zero or a negative number keeps the budget as it was. A value of 64 becomes 67,108,864
    // bytes.
    if (const std::int64_t mebibytes = EntryMgr::getInstance().getSysInt(SYS_MAX_ASSETS_BUFFER); mebibytes > 0)
        textureBudget = mebibytes << 20;
}

void GAssetsMgr::onAdded(std::string_view asset) {
    // The asset is marked before `onStored` runs, because the budget check there may evict it and
    // `forget` passes over files not marked as loaded.
    parts->queue.markLoaded(asset);
    onStored(asset);
}

void GAssetsMgr::onStored(std::string_view asset) {
    if (verbose)
        SLOG::DEBUG("asset stored: " + std::string(asset));
    checkBudget();
}

void GAssetsMgr::forget(const std::string& asset) {
    if (verbose)
        SLOG::DEBUG("asset removed: " + asset);
    parts->queue.forget(asset);
}

void GAssetsMgr::release(std::string_view name) {
    const std::string asset = getReflectName(name);
    // A count of 2 goes down to 1 and the asset stays held; a count of 1 goes down to 0 and the
    // asset is listed. A name without a count is listed directly.
    if (const auto count = parts->references.find(asset); count != parts->references.end() && --count->second > 0)
        return;
    // An asset already on the list keeps its older place.
    if (std::ranges::find(parts->released, asset) == parts->released.end())
        parts->released.push_back(asset);
}

void GAssetsMgr::checkBudget() {
    const EventLoop& loop = EventLoop::getInstance();
    const Millis began = loop.now();
    // The time is looked at after an eviction, so a call that is over budget removes at least one
    // asset if it can. What is left waits for the next stored file or release.
    while (textureBytes() > textureBudget && evictOldest())
        if (loop.now() - began > EVICTION_TIME)
            return;
}

// What an unfinished group has asked for keeps its place: that group must find it there when it reports 1.
bool GAssetsMgr::evictOldest() {
    auto& released = parts->released;
    // With a list of A, held again, B, needed by a group, and C, free, A leaves the list, B stays
    // on it and C is evicted. A is listed anew when its count runs out again.
    for (auto oldest = released.begin(); oldest != released.end();) {
        if (referenceCount(*oldest) > 0) {
            oldest = released.erase(oldest);
        } else if (parts->queue.isNeeded(*oldest)) {
            ++oldest;
        } else {
            // Copied because erasing the entry destroys its string.
            const std::string asset = *oldest;
            released.erase(oldest);
            // The name may stand for either kind, and the store ignores a removal that finds
            // nothing.
            parts->store.removeTexture(asset, true);
            parts->store.removeAtlas(asset, true);
            forget(asset);
            return true;
        }
    }
    // Nothing on the list can go, which ends the loops in `clearStackTexture` and `checkBudget`.
    return false;
}

/*
 * Loads a view's atlases and pictures, gives them back when it closes and fetches them again
 * afterwards. Loads go through `ViewLoadQueue` and end as entries in `atlases`, `looseTextures` or
 * `onceTextures`. A release sets `closed`; until the view is fetched or put on the stage again,
 * assets that still arrive and objects added below it are released too. Class layouts are not the
 * view's own: those calls go to the shared `ClassLayouts`.
 */
#include "ui/view/ModuleBaseView.h"

#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/notify/notifications.h"
#include "engine/loop/EventLoop.h"
#include "ui/layout/CreatePanel.h"
#include "ui/view/ClassLayouts.h"
#include "ui/view/ViewLoadQueue.h"
#include "ui/view/centring.h"

#include <stdexcept>

namespace {

using Paths = std::vector<std::string>;

Paths inUiFolder(Paths files) {
    for (std::string& file : files)
        file.insert(0, ConfigManager::UI_FILE_PATH);
    return files;
}

// Replaces the remembered callback only when a new one is given. Loads already queued hold their
// own copy and are not affected.
const Handler<>& keepIfGiven(Handler<>& kept, const Handler<>& given) {
    if (given)
        kept = given;
    return kept;
}

void applyPlacement(DisplayObject& target, const FillPlacement& placement) {
    if (placement.HAlign)
        target.setX(centredIn(*placement.HAlign, target.width()));
    if (placement.VAlign)
        target.setY(centredIn(*placement.VAlign, target.height()));
    // Comes last and so wins over `VAlign`. With 100 and a height of 30 the control goes to y 70.
    if (placement.VOver)
        target.setY(*placement.VOver - target.height());
}

} // namespace

void ModuleBaseView::init() {
    SplitBaseView::init();
    listen();
}

void ModuleBaseView::listen() {
    addEventListener(KeptAsset::RELEASE, {this, &ModuleBaseView::onRelease}, 1); // before its assets hear it
    addEventListener(DisplayEvent::added, {this, &ModuleBaseView::onAdded});
    addEventListener(KeptAsset::KEPT_UNSEEN, {this, &ModuleBaseView::onKeptUnseen});
    for (const std::string_view type : {DisplayEvent::addedToStage, KeptAsset::FETCH})
        addEventListener(type, {this, [this] { closed = false; }}, 1);
}

void ModuleBaseView::dispose() {
    // Released while the listeners still stand, so that `onRelease` runs; they are set again below
    // for a view that is used once more.
    releaseTextures();
    SplitBaseView::dispose();
    listen();
    for (KeptAssets* kept : {&atlases, &looseTextures})
        for (auto& [name, asset] : *kept)
            asset.onUserDisposed();
}

void ModuleBaseView::loadClass(const PathList& files, const Handler<>& loaded) {
    ClassLayouts::getInstance().load(inUiFolder(files), loaded);
}

void ModuleBaseView::addClassObj(std::string_view className, Ref<const Layout> layout) {
    ClassLayouts::getInstance().add(className, std::move(layout));
}

Ref<Sprite> ModuleBaseView::getClassSprite(std::string_view className) {
    const Ref<const Layout> layout = ClassLayouts::getInstance().find(className);
    return layout ? CreatePanel::getComponent2(*layout) : nullptr;
}

void ModuleBaseView::loadTextureAltas(const PathList& files, const Handler<>& loaded) {
    loadInto(atlases, inUiFolder(files), keepIfGiven(atlasLoaded, loaded));
}

void ModuleBaseView::loadTextures(const PathList& paths, const Handler<>& loaded) {
    loadInto(looseTextures, paths, keepIfGiven(texturesLoaded, loaded));
}

void ModuleBaseView::loadOnceTextures(const PathList& paths, const Handler<>& loaded) {
    loadInto(onceTextures, paths, loaded);
}

void ModuleBaseView::loadInto(KeptAssets& kept, const Paths& paths, const Handler<>& loaded) {
    // The handler belongs to the view and ends with it, which keeps the references to the view and
    // to `kept` valid; the paths and the callback are copies.
    const auto onLoaded = [this, &kept, paths, loaded] {
        for (const std::string& path : paths) {
            const std::string asset = GAssetsMgr::getDirectName(path);
            // Loading the same asset twice finds the entry of the first load.
            KeptAsset& loadedAsset = kept.try_emplace(asset, *this).first->second;
            loadedAsset.pinned = &kept == &atlases && !canAltasBeRelease;
            loadedAsset.keep(asset);
        }
        loaded();
    };
    ViewLoadQueue::getInstance().add({.paths = paths, .loaded = {this, onLoaded}, .busy = &kept == &atlases});
}

void ModuleBaseView::loadSingleAndFill(std::string_view controlName, std::string_view path, const Handler<>& filled) {
    loadSingleAndFill(controlName, path, FillPlacement(), filled);
}

void ModuleBaseView::loadSingleAndFill(AnyControl target, std::string_view path, const Handler<>& filled) {
    loadSingleAndFill(target, path, FillPlacement(), filled);
}

void ModuleBaseView::loadSingleAndFill(std::string_view controlName, std::string_view path,
                                       const FillPlacement& placement, const Handler<>& filled) {
    if (BitmapEx* holder = bitmap(controlName).getOrLog())
        loadSingleAndFill(holder, path, placement, filled);
}

void ModuleBaseView::loadSingleAndFill(AnyControl target, std::string_view path, const FillPlacement& placement,
                                       const Handler<>& filled) {
    // Null for a missing object as well as for one of another type, so both throw below.
    auto* holder = dynamic_cast<BitmapEx*>(target.object);
    if (!holder)
        throw std::invalid_argument("The layout \"" + uiRPath() + "\" has no holder for " + std::string(path));
    // The handler is the holder's and ends with it, so the plain pointer does not outlive its
    // target. The placement waits for the picture because it needs the holder's size.
    holder->load(path, {holder, [holder, placement, filled] {
                            applyPlacement(*holder, placement);
                            filled();
                        }});
}

void ModuleBaseView::releaseTextures() {
    KeptAsset::releaseAllIn(*this);
}

void ModuleBaseView::onRelease() {
    wasReleased = closed = true;
    // `canAltasBeRelease` may have changed since the load, so the pins are set anew before the
    // assets are released.
    layoutAtlas.pinned = !canAltasBeRelease;
    for (auto& [name, atlas] : atlases)
        atlas.pinned = !canAltasBeRelease;
    releaseSingleFillTextures();
}

// A list goes on building its cells after its window has closed, and a layout may come late.
void ModuleBaseView::onAdded(Event& event) {
    // The view's own arrival in a parent is no reason to release anything.
    if (closed && !stage() && event.target != this)
        KeptAsset::releaseAllIn(static_cast<DisplayObject&>(*event.target));
}

void ModuleBaseView::onKeptUnseen(Event& event) {
    if (closed)
        event.data.get<KeptAsset*>()->release();
}

void ModuleBaseView::releaseTextureAltas() {
    for (auto& [name, atlas] : atlases)
        atlas.release();
}

void ModuleBaseView::releaseSingleTextures() {
    for (auto& [name, picture] : looseTextures)
        picture.release();
}

void ModuleBaseView::releaseSingleFillTextures() {
    onceTextures.clear();
}

bool ModuleBaseView::reloadTextures() {
    if (!wasReleased)
        return false;
    const bool pending = KeptAsset::fetchAllIn(*this);
    if (pending) // the queue serves this after them
        ViewLoadQueue::getInstance().add({.ended = {this, &ModuleBaseView::endReload}});
    else
        endReload();
    // False after a release means that both events have been sent already.
    return pending;
}

void ModuleBaseView::endReload() {
    dispatchEventWith(TEXTUREALTAS_RELOADED);
    // A listener of the event above, or a close during the wait, may have released the view again;
    // there is then nothing to refill. The last event is still sent, even if the refill throws
    // inside `runEvent`.
    if (!closed)
        EventLoop::getInstance().runEvent([this] { broadcastReFill(); });
    broadcastEventWith(ALL_TEXTUREALTAS_RELOADED);
}

void ModuleBaseView::broadcastReFill() {
    broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
}

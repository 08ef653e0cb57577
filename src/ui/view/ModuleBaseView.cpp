#include "ui/view/ModuleBaseView.h"

#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/notify/notifications.h"
#include "engine/display/Image.h"
#include "engine/loop/EventLoop.h"
#include "ui/layout/CreatePanel.h"
#include "ui/view/ClassLayouts.h"
#include "ui/view/ViewLoadQueue.h"
#include "ui/view/centring.h"
#include "ui/widgets/textureSearch.h"

#include <algorithm>

namespace {

using Paths = std::vector<std::string>;

GAssetsMgr& assets() {
    return GAssetsMgr::getInstance();
}

Paths inUiFolder(Paths files) {
    for (std::string& file : files)
        file.insert(0, ConfigManager::UI_FILE_PATH);
    return files;
}

void addOnce(Paths& list, const Paths& paths) {
    for (const std::string& path : paths)
        if (std::ranges::find(list, path) == list.end())
            list.push_back(path);
}

bool namesAsset(const Paths& paths, const std::string& asset) {
    return std::ranges::any_of(paths, [&](const std::string& path) { return assets().getReflectName(path) == asset; });
}

const Handler<>& keepIfGiven(Handler<>& kept, const Handler<>& given) {
    if (given)
        kept = given;
    return kept;
}

} // namespace

struct ModuleBaseView::Reload {
    int partsLeft = 1; // the asking itself is one
    std::vector<WeakRef<ModuleBaseView>> releasedInside;
};

ModuleBaseView::~ModuleBaseView() {
    if (!held.empty())
        assets().disposeTexture(Paths(held.begin(), held.end()));
}

void ModuleBaseView::init() {
    SplitBaseView::init();
    listenForTakenTextures();
}

void ModuleBaseView::dispose() {
    SplitBaseView::dispose();
    listenForTakenTextures();
    releaseTextures();
    giveBackForeign();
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
    const Paths paths = inUiFolder(files);
    addOnce(atlasFiles, paths);
    loadAndHold(paths, keepIfGiven(atlasLoaded, loaded), true);
}

void ModuleBaseView::loadTextures(const PathList& paths, const Handler<>& loaded) {
    addOnce(looseTextures, paths);
    loadAndHold(paths, keepIfGiven(texturesLoaded, loaded));
}

// Noted on arrival: a release that comes earlier would forget them, and nothing would give them back.
void ModuleBaseView::loadOnceTextures(const PathList& paths, const Handler<>& loaded) {
    loadAndHold(paths, {this, [this, paths, loaded] {
                            addOnce(onceTextures, paths);
                            loaded();
                        }});
}

void ModuleBaseView::loadAndHold(const Paths& paths, const Handler<>& loaded, bool busy) {
    const auto onLoaded = [this, paths, loaded] {
        hold(paths);
        loaded();
    };
    ViewLoadQueue::getInstance().add({.paths = paths, .loaded = {this, onLoaded}, .busy = busy});
}

void ModuleBaseView::loadSingleAndFill(std::string_view controlName, std::string_view path, const Handler<>& filled) {
    loadSingleAndFill(controlName, path, FillPlacement(), filled);
}

void ModuleBaseView::loadSingleAndFill(AnyControl target, std::string_view path, const Handler<>& filled) {
    loadSingleAndFill(target, path, FillPlacement(), filled);
}

void ModuleBaseView::loadSingleAndFill(std::string_view controlName, std::string_view path,
                                       const FillPlacement& placement, const Handler<>& filled) {
    const auto onLoaded = [=, this, controlName = std::string(controlName), path = std::string(path)] {
        fill(q(controlName).getOrLog(), path, placement);
        filled();
    };
    loadOnceTextures(path, {this, onLoaded});
}

void ModuleBaseView::loadSingleAndFill(AnyControl target, std::string_view path, const FillPlacement& placement,
                                       const Handler<>& filled) {
    const auto onLoaded = [=, this, target = WeakRef<DisplayObject>(share(target.object)), path = std::string(path)] {
        fill(target.lock().get(), path, placement);
        filled();
    };
    loadOnceTextures(path, {this, onLoaded});
}

void ModuleBaseView::fill(DisplayObject* target, const std::string& path, const FillPlacement& placement) {
    if (!target)
        return;
    if (auto* holder = dynamic_cast<BitmapEx*>(target)) {
        holder->setTexture(texture(path));
        holder->textureName.clear();
    } else if (auto* image = dynamic_cast<Image*>(target)) {
        image->setTexture(texture(path));
    }
    if (placement.HAlign)
        target->setX(centredIn(*placement.HAlign, target->width()));
    if (placement.VAlign)
        target->setY(centredIn(*placement.VAlign, target->height()));
    if (placement.VOver)
        target->setY(*placement.VOver - target->height());
}

void ModuleBaseView::releaseTextures(const ModuleBaseView* outer) {
    if (canAltasBeRelease)
        releaseTextureAltas();
    releaseSingleTextures();
    releaseSingleFillTextures();
    wasReleased = true;
    if (!outer)
        for (const Ref<ModuleBaseView>& inner : getClassChildren<ModuleBaseView>())
            inner->releaseTextures(this);
}

void ModuleBaseView::releaseTextureAltas(const ModuleBaseView* outer) {
    giveBack(atlasFiles);
    if (!outer)
        for (const Ref<ModuleBaseView>& inner : getClassChildren<ModuleBaseView>())
            if (inner->canAltasBeRelease)
                inner->releaseTextureAltas(this);
}

void ModuleBaseView::releaseSingleTextures() {
    giveBackEverywhere(looseTextures);
}

void ModuleBaseView::releaseSingleFillTextures() {
    giveBackEverywhere(std::exchange(onceTextures, {}));
}

bool ModuleBaseView::reloadTextures() {
    if (!wasReleased)
        return false;
    const auto reload = std::make_shared<Reload>();
    std::vector<Ref<ModuleBaseView>> views = viewsAtAnyDepth();
    for (const Ref<ModuleBaseView>& inner : views)
        if (inner->wasReleased)
            reload->releasedInside.push_back(inner);
    views.insert(views.begin(), share(this));

    // First, or a picture that is still there could be freed to make room for the others.
    for (const Ref<ModuleBaseView>& view : views)
        view->hold(view->looseTextures);
    for (const Ref<ModuleBaseView>& view : views) {
        reloadPart(*view, view->notHeld(view->atlasFiles), reload);
        reloadPart(*view, view->notHeld(view->looseTextures), reload);
    }
    endReloadPart(*reload);
    return reload->partsLeft > 0;
}

void ModuleBaseView::reloadPart(ModuleBaseView& view, const Paths& paths, const Ref<Reload>& reload) {
    if (paths.empty())
        return;
    const auto onLoaded = [&view, paths] {
        view.hold(paths);
        view.dispatchEventWith(TEXTUREALTAS_RELOADED);
    };
    ++reload->partsLeft;
    ViewLoadQueue::getInstance().add({
        .paths = paths,
        .loaded = {&view, onLoaded},
        .ended = {this, [this, reload] { endReloadPart(*reload); }},
    });
}

void ModuleBaseView::endReloadPart(Reload& reload) {
    if (--reload.partsLeft > 0)
        return;
    EventLoop::getInstance().runEvent([&] {
        broadcastReFill();
        for (const WeakRef<ModuleBaseView>& released : reload.releasedInside)
            if (const Ref<ModuleBaseView> inner = released.lock())
                inner->dispatchEventWith(ALL_TEXTUREALTAS_RELOADED);
    });
    dispatchEventWith(ALL_TEXTUREALTAS_RELOADED);
}

void ModuleBaseView::broadcastReFill() {
    broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
}

std::vector<Ref<ModuleBaseView>> ModuleBaseView::viewsAtAnyDepth() const {
    std::vector<Ref<ModuleBaseView>> views;
    for (const Ref<ModuleBaseView>& inner : getClassChildren<ModuleBaseView>()) {
        views.push_back(inner);
        std::ranges::move(inner->viewsAtAnyDepth(), std::back_inserter(views));
    }
    return views;
}

void ModuleBaseView::hold(const Paths& paths) {
    for (const std::string& path : paths)
        if (std::string asset = assets().getReflectName(path); !held.contains(asset))
            if (textureSearch::takeReference(asset))
                held.insert(std::move(asset));
}

ModuleBaseView::Paths ModuleBaseView::notHeld(const Paths& paths) const {
    Paths missing;
    for (const std::string& path : paths)
        if (!path.empty() && !held.contains(assets().getReflectName(path)))
            missing.push_back(path);
    return missing;
}

void ModuleBaseView::giveBack(const Paths& paths) {
    for (const std::string& path : paths)
        if (const auto reference = held.extract(assets().getReflectName(path)))
            assets().disposeTexture(reference.value());
}

// Views inside that found one of these pictures by name let go of it too; one that loaded it as well decides itself.
void ModuleBaseView::giveBackEverywhere(const Paths& paths) {
    if (paths.empty())
        return;
    giveBack(paths);
    for (const Ref<ModuleBaseView>& inner : viewsAtAnyDepth())
        for (const std::string& path : paths)
            if (!inner->hasLoaded(assets().getReflectName(path)))
                inner->giveBack({path});
}

// A picture that somebody else loaded outlasts a release, since no reload would bring it back.
void ModuleBaseView::giveBackForeign() {
    Paths foreign;
    std::ranges::copy_if(held, std::back_inserter(foreign), [this](const auto& asset) { return !hasLoaded(asset); });
    giveBack(foreign);
}

bool ModuleBaseView::hasLoaded(const std::string& asset) const {
    return namesAsset(atlasFiles, asset) || namesAsset(looseTextures, asset) || namesAsset(onceTextures, asset);
}

void ModuleBaseView::listenForTakenTextures() {
    addEventListener(textureSearch::TEXTURE_TAKEN, {this, &ModuleBaseView::onTextureTaken});
}

// An atlas is the business of the view that loaded it. One that no view loaded, like the UI atlas, stays for good.
void ModuleBaseView::onTextureTaken(Event& event) {
    const std::string asset = assets().getReflectName(event.data.toText());
    if (assets().hasTextureAltas(asset) && !hasLoaded(asset))
        return;
    event.stopPropagation();
    if (!held.insert(asset).second)
        assets().disposeTexture(asset);
}

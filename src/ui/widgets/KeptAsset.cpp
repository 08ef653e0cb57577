/*
 * Holds one reference to a named asset on behalf of a display object. `keep` and `fetch` first try
 * to take the asset at once, and otherwise queue a load whose end runs `settled`. A release on the
 * stage only sets a mark, and the reference goes when the object leaves. `name` is what is wanted,
 * `held` what is owned, and `request` stands for a load under way.
 */
#include "ui/widgets/KeptAsset.h"

#include "core/assets/GAssetsMgr.h"
#include "engine/display/DisplayObject.h"
#include "ui/view/BaseView.h"
#include "ui/view/ViewLoadQueue.h"

namespace {

GAssetsMgr& assets() {
    return GAssetsMgr::getInstance();
}

} // namespace

void KeptAsset::releaseAllIn(DisplayObject& root) {
    root.broadcastEventWith(RELEASE);
}

bool KeptAsset::fetchAllIn(DisplayObject& root) {
    bool pending = false;
    root.broadcastEventWith(FETCH, &pending);
    return pending;
}

KeptAsset::~KeptAsset() {
    giveBack();
}

void KeptAsset::keep(std::string_view wanted, const Handler<>& onSettled) {
    settled = onSettled;
    released = false;
    if (wanted != name) {
        name = wanted;
        request.reset();
        // The new one first, or it could be freed to make room when the old one goes.
        const std::string replaced = std::exchange(held, {});
        take();
        if (!replaced.empty())
            assets().disposeTexture(replaced);
        listen();
    }
    // `settled` runs the user's code, which may drop the last other reference to the object and
    // with it this member.
    const Ref<DisplayObject> alive = share(&user);
    if (isHeld())
        settled();
    else
        fetch();
    if (!user.stage())
        user.dispatchEventWith(KEPT_UNSEEN, this, true);
}

void KeptAsset::clear() {
    name.clear();
    request.reset();
    giveBack();
}

void KeptAsset::release() {
    released = !pinned;
    // On the stage the mark is enough: the listener for leaving it gives the asset back.
    if (!user.stage())
        giveBackIfReleased();
}

void KeptAsset::onUserDisposed() {
    released = !pinned;
    giveBackIfReleased();
    if (!name.empty())
        listen();
}

void KeptAsset::listen() {
    user.addEventListener(RELEASE, {this, &KeptAsset::release});
    user.addEventListener(FETCH, {this, &KeptAsset::onFetch});
    user.addEventListener(DisplayEvent::addedToStage, {this, &KeptAsset::fetch});
    user.addEventListener(DisplayEvent::removedFromStage, {this, &KeptAsset::giveBackIfReleased});
}

void KeptAsset::fetch() {
    released = false;
    if (name.empty() || isHeld())
        return;
    if (take()) {
        request.reset();
        return settled();
    }
    // One load is enough; its end runs `settled`.
    if (request)
        return;
    request = std::make_unique<Owner>();
    ViewLoadQueue::getInstance().add({
        .paths = assets().filesOf(name),
        .loaded = {request.get(), [this] { take(); }},
        .ended = {request.get(), [this] { onLoadEnded(); }},
        .viewer = &user,
    });
}

void KeptAsset::onFetch(Event& event) {
    fetch();
    // The flag is only ever raised, so one pending asset makes the whole broadcast report true.
    if (request)
        *event.data.get<bool*>() = true;
}

void KeptAsset::onLoadEnded() {
    const Ref<DisplayObject> alive = share(&user);
    const bool wasReleased = released;
    // Cleared before `settled`, so that a `fetch` from inside it can queue a new load.
    request.reset();
    settled();
    if (wasReleased)
        release();
}

bool KeptAsset::take() {
    // Retains only while nothing is held, so repeated calls count one reference.
    if (!name.empty() && !isHeld() && assets().retain(name))
        held = assets().getReflectName(name);
    return isHeld();
}

void KeptAsset::giveBackIfReleased() {
    if (!released)
        return;
    // A view may be waiting for its atlas in order to build itself. What only shows a picture asks again when it
    // returns.
    if (!dynamic_cast<const BaseView*>(&user))
        request.reset();
    giveBack();
}

void KeptAsset::giveBack() {
    if (isHeld())
        assets().disposeTexture(std::exchange(held, {}));
}

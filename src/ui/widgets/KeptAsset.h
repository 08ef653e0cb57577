// One atlas or loose picture, kept loaded for the display object that shows it and has this as a member. It holds one
// reference, gives it back when a view around the object releases its textures, and loads the asset again when the
// object comes onto the stage or such a view reloads. What is on the stage is given back only once it has left.
#pragma once

#include "engine/base/Event.h"

#include <string>

class DisplayObject;

class KeptAsset : public Owner {
public:
    // These reach every asset that is kept for the object or for anything inside it.
    static void releaseAllIn(DisplayObject& root);
    static bool fetchAllIn(DisplayObject& root); // true when some are still on their way

    static constexpr std::string_view RELEASE = "texture_release", FETCH = "texture_fetch"; // what those two broadcast
    static constexpr std::string_view KEPT_UNSEEN = "texture_kept_unseen"; // rises off the stage, with the `KeptAsset*`

    explicit KeptAsset(DisplayObject& user) : user(user) {}
    ~KeptAsset() override;

    // In place of the one kept so far. `name` is the path of a loose picture or the name of an atlas (see
    // `GAssetsMgr::filesOf`). `settled` runs whenever the asset has come or has failed: inside the call if it is there.
    void keep(std::string_view name, const Handler<>& settled = {});
    void clear();
    void release();
    void onUserDisposed(); // releases at once, and listens anew

    bool isHeld() const { return !held.empty(); }

    bool pinned = false; // no release takes it

private:
    void listen();
    void fetch();
    void onFetch(Event& event);
    void onLoadEnded();
    bool take();
    void giveBackIfReleased();
    void giveBack();

    DisplayObject& user;
    std::string name;
    std::string held; // the asset manager's name for it, while the reference is ours
    Handler<> settled;
    std::unique_ptr<Owner> request; // owns the handlers that wait in the load queue
    bool released = false;
};

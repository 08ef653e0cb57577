// How long the pictures of a page take to come where each frame is late. CORVALLIN_FRAME_RATE says how many a second
// the machine manages.
#include "live/LiveWalk.h"

#include "core/assets/GAssetsMgr.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "pages/ShowContentEvent.h"
#include "ui/widgets/BitmapEx.h"
#include "village/VillageInstance.h"

#include <algorithm>

namespace {

bool lacksAPicture(const DisplayObject& object) {
    if (!object.visible())
        return false;
    if (const auto* holder = dynamic_cast<const BitmapEx*>(&object); holder && !holder->path().empty())
        return !holder->texture() && Rect{0, 0, 640, 960}.contains(holder->localToGlobal({}));
    const auto* container = dynamic_cast<const Sprite*>(&object);
    return container &&
           std::ranges::any_of(container->children(), [](const auto& child) { return lacksAPicture(*child); });
}

class LateFrames : public LiveWalk {
protected:
    // From the opening of a page, on a machine that has become slow by then, until everything in sight has its picture;
    // and until the last file has come, also for what is out of view.
    void timePictures(const std::function<void()>& open) {
        constexpr Millis quiet = 2000;
        login(Realm::veteran);
        const GAssetsMgr& assets = GAssetsMgr::getInstance();
        std::optional<Millis> opened;
        Millis inSight = 0, all = 0;
        std::int64_t bytes = 0;
        live([&] {
            if (!opened) {
                const char* asked = std::getenv("CORVALLIN_FRAME_RATE");
                frameTime = 1000 / (asked ? std::stoi(asked) : Engine::frameRate);
                opened = inSight = all = loop.now();
                bytes = assets.textureBytes();
                open();
            }
            if (lacksAPicture(stage))
                inSight = loop.now();
            if (std::exchange(bytes, assets.textureBytes()) != bytes)
                all = loop.now();
            return loop.now() - std::max(inSight, all) > quiet;
        });
        RecordProperty("inSight", static_cast<int>(inSight - opened.value()));
        RecordProperty("all", static_cast<int>(std::max(inSight, all) - opened.value()));
    }
};

} // namespace

TEST_F(LateFrames, village) {
    timePictures([] { GameDispatcher::sendNotify(VillageInstance::VILLAGE_VIEW_OPEN); });
}

TEST_F(LateFrames, bag) {
    timePictures([] { ShowContentEvent::sendForKey(PopKey::UI_EQUIP); });
}

TEST_F(LateFrames, heroes) {
    timePictures([] { YLSelectCtrl::openPicker(YLSelectInstance::MERC_SELECT_MAIN); });
}

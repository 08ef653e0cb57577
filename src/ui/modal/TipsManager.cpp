/*
 * Makes a tip from a registered pair of functions, fills it with its data, places it and puts it
 * on the tips layer, over a mask when asked. `state()` holds the classes, and the tip and mask
 * that show. A newer tip, a tap on the mask and the tip's own DISMISSED event all lead to `hide`.
 */
#include "ui/modal/TipsManager.h"

#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"
#include "ui/view/SplitBaseView.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/view/centring.h"
#include "ui/view/veil.h"

#include <map>

namespace {

constexpr int TEXT_TIP_FAILED = 1173;
constexpr double notGiven = -1;

// Only a `std::string` can be an empty text here; a number 0 is data.
bool isNothing(const Payload& data) {
    const auto* text = data.find<std::string>();
    return data.empty() || (text && text->empty());
}

void place(DisplayObject& tip, double x, double y) {
    // One -1 is enough to count as not given: (100, -1) is no position.
    if (x != notGiven && y != notGiven)
        return tip.setPosition(x, y);
    if (const auto* view = dynamic_cast<SplitBaseView*>(&tip); view && view->canSplit())
        return;
    centreOnStage(tip);
    // A tip whose layout is still on its way has no size yet.
    tip.addEventListener(BaseView::COMPLETE, {&tip, [&tip] { centreOnStage(tip); }});
}

void onMaskTouch(TouchEvent& event) {
    if (!TouchEventCheck::isRelease(event))
        return;
    TipsManager::hide();
    GameDispatcher::sendNotify(TipsManager::TIP_SHOWN, false);
}

Ref<Image> makeMask() {
    const Ref<Image> mask = makeVeil();
    mask->addTouchListener(&onMaskTouch);
    return mask;
}

} // namespace

struct TipsManager::State {
    State() {
        // So the first use of the manager also makes the warnings of `EntryMgr` appear as tips.
        EntryMgr::setWarnTip({nullptr, [](std::string_view text) { show("WarnTip", text); }});
    }

    std::map<std::string, TipClass, std::less<>> classes;
    Ref<DisplayObject> tip, mask;
};

TipsManager::State& TipsManager::state() {
    static auto& instance = forever(new State);
    return instance;
}

void TipsManager::regist(std::string_view className, TipClass tipClass) {
    // Does nothing for a known name; `unRegist` must free it before another class can take it.
    state().classes.try_emplace(std::string(className), tipClass);
}

void TipsManager::unRegist(std::string_view className) {
    state().classes.erase(std::string(className));
}

Ref<DisplayObject> TipsManager::current() {
    return state().tip;
}

void TipsManager::show(std::string_view key, const Payload& data, bool lock, double x, double y) {
    if (key.empty() || isNothing(data) || !LayerMgr::TipsLayer)
        return;
    // The caller may be the tip that is about to go, and the arguments its own members.
    const Ref<DisplayObject> replaced = current();
    // Comes before the lookup, so a name that nobody registered still closes the tip that shows.
    hide();
    const auto found = state().classes.find(key);
    if (found == state().classes.end())
        return;
    // A copy, which stays valid if the tip's own code unregisters the name.
    const TipClass tipClass = found->second;
    Ref<DisplayObject> tip;
    try {
        tip = tipClass.create();
    } catch (const std::exception& error) {
        return SLOG::ERROR(LanguageConfig::Get(TEXT_TIP_FAILED) + std::string(key) + " : " + error.what());
    }
    tipClass.setData(*tip, data);
    place(*tip, x, y);

    hide(); // a tip that was shown by this one's own code would otherwise stay for good
    state().tip = tip;
    tip->addEventListener(overlays::DISMISSED, {nullptr, [] { hide(); }});
    if (lock)
        LayerMgr::TipsLayer->addChild(state().mask = makeMask());
    // Added after the mask, to lie above it.
    LayerMgr::TipsLayer->addChild(tip);
    GameDispatcher::sendNotify(TIP_SHOWN, true);
}

void TipsManager::hide() {
    // The field is emptied first, so a `hide` called from within the removal finds nothing left to
    // do.
    if (const Ref<DisplayObject> mask = std::exchange(state().mask, nullptr))
        mask->removeFromParent(true);
    if (const Ref<DisplayObject> tip = std::exchange(state().tip, nullptr)) {
        tip->dispose();
        tip->removeFromParent();
    }
}

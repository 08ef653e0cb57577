// Shows one tip at a time on the tips layer, by the name of its class: `TipsManager::show("WarnTip", text)`.
// It makes the tip, holds it while it shows and disposes it afterwards.
#pragma once

#include "engine/base/Payload.h"
#include "engine/display/DisplayObject.h"

class TipsManager {
public:
    // A notification: true when a tip is shown, false when a tap on its mask has closed it.
    static constexpr std::string_view TIP_SHOWN = "welfare_award_show";

    // Replaces the tip that shows. No data, or the empty text, shows nothing. With `lock` the tip lies on a dark mask,
    // and a tap on that closes it. Unless both x and y are given it is centred; one that `canSplit` places itself.
    static void show(std::string_view key, const Payload& data, bool lock = true, double x = -1, double y = -1);
    static void hide();
    static Ref<DisplayObject> current(); // null when none shows

    // A tip is a display object that is made without arguments and has `void setData(const Payload&)`.
    // The first class of a name stays: `TipsManager::regist<WarnTip>("WarnTip")`.
    template <class Tip>
    static void regist(std::string_view className) {
        regist(className, {[]() -> Ref<DisplayObject> { return make<Tip>(); },
                           [](DisplayObject& tip, const Payload& data) { static_cast<Tip&>(tip).setData(data); }});
    }
    static void unRegist(std::string_view className);

private:
    struct TipClass {
        Ref<DisplayObject> (*create)();
        void (*setData)(DisplayObject&, const Payload&);
    };
    struct State;

    static State& state();
    static void regist(std::string_view className, TipClass tipClass);
};

/*
 * Shows two texts as one tip and remembers which tip that was, so that hiding can't close a
 * different one that has since taken its place.
 */
#include "battle/fight/matesNotice.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/TextTip.h"
#include "ui/modal/TipsManager.h"

namespace {

constexpr int matesText = 977, helpText = 978;
constexpr Point place{100, 444};

// Held weakly, so remembering the tip doesn't keep it alive once it has gone.
WeakRef<DisplayObject>& notice() {
    static auto& shown = forever(new WeakRef<DisplayObject>);
    return shown;
}

} // namespace

void matesNotice::show() {
    const TextTip::Data words{{120, 72, LanguageConfig::Get(matesText), 30, 0xFF9900},
                              {200, 72, LanguageConfig::Get(helpText), 30, 0xFFF100}};
    TipsManager::show("TextTip", words, false, place.x, place.y);
    notice() = TipsManager::current();
}

void matesNotice::hide() {
    if (const Ref<DisplayObject> shown = notice().lock(); shown && shown == TipsManager::current())
        TipsManager::hide();
}

/*
 * Shows a notice with a countdown that a timer refreshes through `tick`. If `showTip` is called
 * before the skin is there, it does nothing, and `onInitView` calls it again with the fields kept
 * meanwhile. `leave` ends the timer and the display; `dispose` also clears `desc`, so that a
 * notice still waiting for its skin doesn't appear afterwards.
 */
#include "login/notices/CloseNoticeTip.h"

#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "core/time/TimerManage.h"
#include "engine/base/singleton.h"

namespace {

constexpr int noticeWord = 1675, closesInWords = 1676;

} // namespace

CloseNoticeTip& CloseNoticeTip::getInstance() {
    static auto& instance = forever(new Ref<CloseNoticeTip>(make<CloseNoticeTip>()));
    return *instance;
}

void CloseNoticeTip::init() {
    ModuleBaseView::init();
    addEventListener(overlays::DISMISSED, {this, &CloseNoticeTip::dispose});
    setUiRPath("welfare/tip_bottom.ui");
}

void CloseNoticeTip::onInitView() {
    q("_N_canvas_bg")->touchable = false;
    showTip();
}

void CloseNoticeTip::showTip() {
    if (desc.empty() || !skin())
        return;
    LayerMgr::TipsLayer->addChild(share(this));
    setText("_N_label_content", LanguageConfig::Get(noticeWord) + desc);
    TimerManage::getInstance().Add(0, Handler<>(this, &CloseNoticeTip::tick));
}

void CloseNoticeTip::tick() {
    setText("_N_label_time",
            LanguageConfig::Get(closesInWords) + TimeUtil::getTimeStr(leftTime, TimeUtil::Format::AllUnits));
    // The moment itself still counts as open: with `leftTime` at 100 the notice stays at second
    // 100 and leaves at 101.
    if (leftTime < TimeMgr::getInstance().serverTimeSec()) {
        leftTime = 0;
        leave();
    }
}

void CloseNoticeTip::leave() {
    // Has to name the same object and method as the `Add` in `showTip`, or the ticks would go on
    // after the notice has left.
    TimerManage::getInstance().Remove({this, &CloseNoticeTip::tick});
    removeFromParent();
}

// The controls are not disposed: the next notice needs them.
void CloseNoticeTip::dispose() {
    desc.clear();
    leave();
    releaseTextures();
}

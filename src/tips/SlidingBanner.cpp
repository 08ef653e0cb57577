/*
 * Each showing is a chain of callbacks: the texts go through News, then the banner slides down,
 * waits on a timer, slides back up and leaves the layer. `shown` keeps the texts, so a banner
 * whose layout is still loading slides in from `onInitView` instead.
 */
#include "tips/SlidingBanner.h"

#include "core/display/LayerMgr.h"
#include "engine/motion/Tween.h"
#include "tips/News.h"

namespace {

constexpr double slideDistance = 50, slideSeconds = 1;
// In milliseconds: 2000 of rest plus 1000 for each slide make 4000. The 1000 must follow
// `slideSeconds` when that changes.
constexpr Millis holdTime = 2000, wholeTime = holdTime + 2 * 1000;

} // namespace

void SlidingBanner::init() {
    ModuleBaseView::init();
    addFrameListener({this, &SlidingBanner::stayInFront});
    setUiRPath(layoutPath);
}

void SlidingBanner::onInitView() {
    if (!shown.empty())
        slideIn();
}

void SlidingBanner::tell(const Texts& texts) {
    const auto show = [this, texts] {
        shown = texts;
        if (skin()) // else as soon as it is there
            slideIn();
    };
    News::getInstance().tellInPassing(*this, wholeTime, {this, show});
}

void SlidingBanner::slideIn() {
    // Ends a cycle still under way, so that its tween or timer can't take the new one away early.
    leave();
    setY(0);
    for (const auto& [label, text] : shown)
        setText(label, text);
    LayerMgr::TipsLayer->addChild(share(this));
    slideTo(slideDistance, {this, &SlidingBanner::hold});
}

// The windows that open meanwhile don't wait for it.
void SlidingBanner::stayInFront() {
    parent()->setChildIndex(this, parent()->numChildren());
}

void SlidingBanner::slideTo(double top, Handler<> then) {
    slide = share(&Tween::to(this, slideSeconds).animate("y", top));
    slide->onComplete = std::move(then);
}

void SlidingBanner::hold() {
    holding.start(holdTime, {this, &SlidingBanner::slideOut});
}

void SlidingBanner::slideOut() {
    slideTo(0, {this, &SlidingBanner::leave});
}

void SlidingBanner::leave() {
    if (slide)
        slide->stop();
    holding.stop();
    removeFromParent();
}

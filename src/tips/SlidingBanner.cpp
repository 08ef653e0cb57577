#include "tips/SlidingBanner.h"

#include "core/display/LayerMgr.h"
#include "engine/motion/Tween.h"
#include "tips/News.h"
#include "ui/view/fitTexts.h"

namespace {

constexpr double slideDistance = 50, slideSeconds = 1;
constexpr Millis holdTime = 2000;

} // namespace

void SlidingBanner::init() {
    ModuleBaseView::init();
    addFrameListener({this, &SlidingBanner::stayInFront});
    setUiRPath(layoutPath);
}

void SlidingBanner::onInitView() {
    fitAllTexts(*this);
    play();
}

void SlidingBanner::play() {
    if (skin() && hasContent())
        News::getInstance().tell({this, &SlidingBanner::slideIn});
}

void SlidingBanner::slideIn() {
    leave();
    setY(0);
    fillTexts();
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

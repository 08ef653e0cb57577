/*
 * Shows queued notices in a banner, one at a time, each for a set number of frames. A new text
 * goes into the queue and `start` puts the view on the top layer with a frame listener;
 * `countFrame` then counts the notice down and calls `next` for the following one. An empty queue
 * makes `next` take the listener and the view away again. Until the layout has given the view its
 * `line`, texts only gather in the queue.
 */
#include "login/notices/SysNoticTop.h"

#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/stage/StageProxy.h"
#include "engine/base/singleton.h"
#include "engine/display/Stage.h"
#include "engine/motion/Tween.h"
#include "login/GameScreenSource.h"
#include "login/LoginMessage.h"

namespace {

struct Shape {
    double top, height;
};
constexpr Shape oneRow{115, 44}, severalRows{105, 76};
constexpr double bannerLeft = 5, windowTop = -4, windowHeight = 50, lineTop = -6;
constexpr double unwrappedWidth = 641;

constexpr std::size_t crowd = 2; // with as many still waiting, a notice is hurried
constexpr int usualFrames = 200, hurriedFrames = 120;
constexpr double usualSlideSeconds = 1.5, hurriedSlideSeconds = 2;

} // namespace

SysNoticTop& SysNoticTop::getInstance() {
    static auto& instance = forever(new Ref<SysNoticTop>(make<SysNoticTop>()));
    return *instance;
}

void SysNoticTop::init() {
    ModuleBaseView::init();
    // The message changes nothing but visibility: the countdown runs on while the banner is
    // hidden.
    GameDispatcher::addNotify(LoginMessage::MAIN_SYS_NOTIC_CHANGE,
                              {this, [this](const Event& mayShow) { setVisible(mayShow.data.get<bool>()); }});
    // With the queue emptied first, `next` takes its closing branch, which doesn't touch `line`,
    // so this also works before the layout is there.
    addEventListener(overlays::DISMISSED, {this, [this] {
                                               queue = {};
                                               next();
                                           }});
    setUiRPath("tips/tips_announce.ui");
}

void SysNoticTop::onInitView() {
    const auto label = t("_N_label_text");
    windowWidth = label->width();
    // The text moves inside a clipped sprite laid over the label's place; its clip width is the
    // same `windowWidth` by which `slideLine` works out how much is hidden.
    const auto window = label->parent()->add<Sprite>();
    window->setPosition(label->x(), label->y());
    window->setClipRect(Rect{0, windowTop, windowWidth, windowHeight});

    line = make<ColorTxt>(label.get());
    line->name = "news";
    line->touchable = false;
    line->_maxWidth = unwrappedWidth;
    line->setPosition(0, lineTop);
    window->addChild(line);

    q("_N_canvas_bg")->touchable = false;
    bindTouchEvent("_N_bitmap_close", {this, [this] { setUnfolded(false); }});
    bindTouchEvent("_N_bitmap_lb", {this, [this] { setUnfolded(true); }});
    // Shows what came in before the layout was ready, for `start` turned those calls away.
    start();
}

void SysNoticTop::stackNotic(std::string_view text) {
    queue.offer(text);
    start();
}

void SysNoticTop::start() {
    // Without the `running` check, a text stacked during a notice would call `next` at once and
    // cut that notice short.
    if (!line || running || queue.waiting() == 0)
        return;
    running = true;
    LayerMgr::TopLayer->addChild(share(this));
    StageProxy::GStage().addFrameListener({this, &SysNoticTop::countFrame});
    next();
}

void SysNoticTop::next() {
    // All notices share one `line`, so a slide left over from the last one would go on moving the
    // new text.
    for (const Ref<Tween>& slide : {slideOut, slideBack})
        if (slide)
            slide->stop();
    if (queue.waiting() == 0) {
        StageProxy::GStage().removeFrameListener({this, &SysNoticTop::countFrame});
        removeFromParent();
        running = false;
        return;
    }
    // Set anew for each notice, whatever the last message said. One taken during a battle starts
    // hidden and still uses up its frames.
    setVisible(!GameScreenSource::isBattleShown());
    line->setTxt(queue.take());
    // Read after `setTxt`, since the row count belongs to the new text.
    const Shape& shape = line->_row > 1 ? severalRows : oneRow;
    q("_N_canvas_bg")->setHeight(shape.height);
    setPosition(bannerLeft, shape.top);

    // The notice just taken no longer counts. Of three in the queue, the first sees two waiting
    // and gets 120 frames; the second sees one and gets 200.
    const bool hurried = queue.waiting() >= crowd;
    framesLeft = hurried ? hurriedFrames : usualFrames;
    slideLine(hurried);
}

// A line wider than the window slides until its end shows and, when there is time, back again.
void SysNoticTop::slideLine(bool hurried) {
    // Comes before the early return, because a short text must also lose the offset that the last
    // slide left. A line of 500 in a window of 400 hides 100, so it slides to x -100.
    line->setX(0);
    const double hiddenWidth = line->_width - windowWidth;
    if (hiddenWidth <= 0)
        return;
    slideOut = share(&Tween::to(line.get(), hurried ? hurriedSlideSeconds : usualSlideSeconds));
    slideOut->animate("x", -hiddenWidth);
    if (hurried)
        return;
    slideBack = make<Tween>(line.get(), usualSlideSeconds);
    slideBack->animate("x", 0);
    slideOut->nextTween = slideBack;
}

void SysNoticTop::countFrame() {
    // A count of 200 takes 200 calls to reach 0, and the call after that brings the next notice.
    if (framesLeft == 0)
        next();
    else
        --framesLeft;
}

// The queue and the countdown go on while folded, and `next` doesn't unfold, so later notices stay
// folded too.
void SysNoticTop::setUnfolded(bool unfolded) {
    setShown("_N_canvas_bg", unfolded);
    setShown("_N_bitmap_close", unfolded);
    line->setVisible(unfolded);
}

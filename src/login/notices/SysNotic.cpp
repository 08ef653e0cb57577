/*
 * Runs notices one after another across a dark band. `stackNotic` queues a text and, if idle,
 * joins the top layer and listens to the stage's frames; `step` moves the line left, and `next`
 * takes the following text or stops everything when none waits. `running` guards against a second
 * start. Hiding the sprite doesn't stop the frames, so notices pass unseen meanwhile.
 */
#include "login/notices/SysNotic.h"

#include "core/assets/ColorImageMgr.h"
#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/stage/StageProxy.h"
#include "engine/base/singleton.h"
#include "engine/display/Stage.h"
#include "login/GameScreenSource.h"
#include "login/LoginMessage.h"

#include <algorithm>

namespace {

constexpr double bandTop = 810, bandHeight = 44;
constexpr double tickerTop = 812, unitsPerFrame = 2;
constexpr int fontSize = 28;
constexpr std::uint32_t paleYellow = 0xFFF6A2;

} // namespace

SysNotic& SysNotic::getInstance() {
    // This reference keeps the sprite alive while it is off the layer between notices.
    static auto& instance = forever(new Ref<SysNotic>(make<SysNotic>()));
    return *instance;
}

void SysNotic::init() {
    Sprite::init();
    touchable = false;
    setVisible(!GameScreenSource::isBattleShown()); // the battle may have begun before the first notice came

    // Without a band the frames of the page beneath would run through the words.
    const auto band = ColorImageMgr::getColorImage(StageProxy::UI_WIDTH, bandHeight, ColorImageMgr::ALPHA_BLACK_D9);
    band->setY(bandTop);
    addChild(band);

    line = add<ColorTxt>();
    line->name = "marquee";
    line->_oldSize = fontSize;
    line->_oldColor = paleYellow;
    GameDispatcher::addNotify(LoginMessage::MAIN_SYS_NOTIC_CHANGE, {this, &SysNotic::onShownChange});
    // The queue is emptied first, so `next` finds nothing waiting and ends the notice under way as
    // well.
    addEventListener(overlays::DISMISSED, {this, [this] {
                                               queue = {};
                                               next();
                                           }});
}

void SysNotic::stackNotic(std::string_view text) {
    // Queued before the start, because `next` takes its text from the queue and would stop at once
    // if it were empty.
    queue.offer(text);
    if (running)
        return;
    running = true;
    LayerMgr::TopLayer->addChild(share(this));
    // The stage's own frames go on even if somebody empties the layer meanwhile.
    StageProxy::GStage().addFrameListener({this, &SysNotic::step});
    next();
}

void SysNotic::next() {
    if (queue.waiting() == 0) {
        StageProxy::GStage().removeFrameListener({this, &SysNotic::step});
        removeFromParent();
        running = false;
        return;
    }
    std::string text = queue.take();
    std::ranges::replace_if(
        text, [](char each) { return each == '\n' || each == '\r'; }, ' '); // it is one row high
    line->setTxt(text);
    // Starts at the right edge, with the whole text still outside.
    line->setPosition(StageProxy::UI_WIDTH, tickerTop);
}

void SysNotic::step() {
    if (line->x() < -line->_width)
        next();
    else
        line->setX(line->x() - unitsPerFrame);
}

void SysNotic::onShownChange(Event& event) {
    setVisible(event.data.get<bool>());
}

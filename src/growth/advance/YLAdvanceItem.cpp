/*
 * Turns a reel by sliding a pair of pictures through one face height, moving both faces on by one
 * and sliding again, a little slower. run() picks the first faces and the speed, roll() plays one
 * turn, and onRolled() decides whether another follows. A reel that ends by itself settles through
 * showAtRest() and then reports; setInfo() uses the same showAtRest() to stop it early.
 */
#include "growth/advance/YLAdvanceItem.h"

#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/chance.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"
#include "growth/advance/YLAdvanceMgr.h"
#include "growth/advance/advanceRules.h"
#include "heroes/roster/YLCommonEvent.h"

using namespace advanceRules;

namespace {

constexpr double faceSize = 40, faceScale = 1.3;
constexpr double fastestStart = 0.01, slowestStart = 0.05, slowingPerFace = 0.03, slowEnoughToStop = 0.15;
constexpr int blinkFades = 7;
constexpr double fadeSeconds = 0.05;
constexpr int plainGrade = 1, litGrade = 5;
constexpr std::string_view successClip = "Assets/Ui/yingling/effect/hc3.atf";
constexpr EffectSlot::Play celebrating{.place = {3, 3}, .seconds = 0.4, .frameRate = 21, .scale = {0.6, 0.6}};

// Goes round the tokens without the empty face: 3 gives 4, 8 gives 1, and an empty slot's 0 gives
// 1.
int faceAfter(int face) {
    return face % TOKEN_TYPES + 1;
}

} // namespace

void YLAdvanceItem::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void YLAdvanceItem::onInitView() {
    q("opening")->setScale(faceScale);
    showAtRest();
}

void YLAdvanceItem::setInfo(int pic) {
    _cur = faceOf(pic);
    if (skin())
        showAtRest();
}

// The empty face is not on the reel: it comes in one slow turn.
void YLAdvanceItem::run(int final) {
    _final = faceOf(final);
    if (_final == EMPTY) {
        _next = EMPTY;
        speed = slowEnoughToStop;
    } else {
        _cur = faceAfter(_cur);
        _next = faceAfter(_cur);
        speed = std::max(fastestStart, chance::fraction() * slowestStart);
    }
    container("opening")->setClipRect(Rect{0, 0, faceSize, faceSize});
    show("_pic2");
    roll();
}

void YLAdvanceItem::PlayEffect() {
    effect.play(*this, successClip, celebrating);
}

bool YLAdvanceItem::isRight() const {
    return _cur != EMPTY && _cur == YLAdvanceMgr::getInstance()._curNeedType;
}

void YLAdvanceItem::showAtRest() {
    // Without its tween a turning reel never reaches onRolled(), so it neither rolls on nor
    // reports.
    Juggler::getInstance().removeTweens(q("_pic_group").get());
    q("_pic_group")->setY(0);
    container("opening")->setClipRect(std::nullopt);
    bitmap("_pic")->load(facePicture(_cur));
    hide("_pic2");
    c("_tab")->setStyle(Color::StarHeadTab(isRight() ? litGrade : plainGrade));
    setShown("_bilck", isRight());
}

void YLAdvanceItem::roll() {
    bitmap("_pic")->load(facePicture(_cur));
    bitmap("_pic2")->load(facePicture(_next));
    DisplayObject& faces = *q("_pic_group");
    faces.setY(0);
    Tween::to(&faces, speed).animate("y", faceSize).onComplete = {this, &YLAdvanceItem::onRolled};
}

void YLAdvanceItem::onRolled() {
    speed += slowingPerFace;
    _cur = std::exchange(_next, faceAfter(_next));
    // Starting at 0.01, the speed passes 0.15 after the fifth turn (0.16); from then on the reel
    // stops as soon as `_final` shows, at most seven turns later. An empty target starts at 0.15
    // and ends after one turn, at 0.18.
    if (_cur != _final || speed <= slowEnoughToStop)
        return roll();
    showAtRest();
    if (isRight())
        blink(blinkFades);
    GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_ADVANCE_RUN_COUNTER);
}

// Odd counts fade in and even ones out, so a start at 7 ends with the light on.
void YLAdvanceItem::blink(int fadesLeft) {
    if (fadesLeft > 0)
        Tween::to(q("_bilck").get(), fadeSeconds).fadeTo(fadesLeft % 2).onComplete = {
            this, [this, fadesLeft] { blink(fadesLeft - 1); }};
}

/*
 * Shows one award and closes on a tap, which it hears on the stage itself. `showTip` stores the
 * award, `fill` draws it and starts the listening, and closing or logging out ends the listening.
 */
#include "tips/awards/AwardTip.h"

#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "engine/base/singleton.h"
#include "engine/display/Stage.h"
#include "tips/awards/awardRules.h"

AwardTip& AwardTip::getInstance() {
    static auto& instance = forever(new Ref<AwardTip>(make<AwardTip>()));
    return *instance;
}

void AwardTip::init() {
    PopWindow::init();
    setUp({.layout = "welfare/welfare_award_tips.ui", .layer = PopLayer::top});
}

void AwardTip::onInitView() {
    picture = bitmap("_itemPic");
}

void AwardTip::showTip(int type, int cfgId, int value, std::string_view des) {
    award = {type, cfgId, value, std::string(des)};
    open();
}

void AwardTip::fill() {
    const bool pictured = award.type == AwardType::item || award.type == AwardType::hero;
    // Other types get an empty look here, even currencies for which `awardLook` would find a
    // picture.
    const AwardLook look = pictured ? awardLook(award.type, award.cfgId) : AwardLook{};
    setText("_txt1", award.lead);
    setText("_txt2", look.name);
    t("_txt2")->setColor(look.nameColor);
    setText("_txt3", "×" + std::to_string(award.count));
    picture->loadFitted(look.picture);

    // The touch that has opened the tip may still be on its way up to the stage.
    stopListening();
    // The timer adds the listener only after the present call has finished. The stop before it
    // keeps a repeated `fill` from listening twice.
    listenLater.start(0, {this, [this] { StageProxy::GStage().addTouchListener({this, &AwardTip::onStageTouch}); }});
}

void AwardTip::onStageTouch(TouchEvent& event) {
    if (const Touch* touch = event.touch(TouchPhase::began)) {
        pressed = !touch->isTouching(LayerMgr::TipsLayer); // or it is for a tip above this one
    } else if (pressed && event.touch(TouchPhase::ended)) {
        // Closes only if the touch also began while listening; the end of an older touch finds
        // `pressed` false.
        close();
    }
}

void AwardTip::stopListening() {
    pressed = false;
    listenLater.stop();
    StageProxy::GStage().removeTouchListener({this, &AwardTip::onStageTouch});
}

/*
 * Runs an ultimate as a chain of callbacks: play lifts the hero, begin starts the banner's delay
 * and either the clip or a plain wait, and both lead to end. From there the hero's way back and a
 * short timer run side by side, the one raising END_A_AOYI and the other END_A_ATTACK. The run's
 * speed is saved in play and given back by restore, which cancel and end share.
 */
#include "battle/effects/UltimateShow.h"

#include "battle/fight/matesNotice.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/battlePictures.h"
#include "boot/game/settings/SettingManager.h"
#include "engine/display/Image.h"
#include "ui/view/veil.h"

namespace {

constexpr Millis bannerAfter = 150, showWithoutClip = 1000, hitsAfter = 250;
constexpr double clipScale = 2, clipFrameRate = 8, clipY = 170;
constexpr double cardRise = 40, riseSeconds = 0.5, sinkSeconds = 0.7;
constexpr Rect upperLine{55, 736, 540, 12}, lowerLine{20, 832, 600, 15}, namePlace{0, 740, 640, 100};

void putAt(BitmapEx& picture, const Rect& place) {
    picture.setPosition(place.x, place.y);
    picture.setSize(place.width, place.height);
}

} // namespace

UltimateShow::UltimateShow(const BaseView& screen, Sprite& layer)
    : darkness(layer.add<Sprite>()), banner(layer.add<Sprite>()), card(screen.container("_N_aoyi_card")),
      roleName(screen.t("_N_aoyi_role_name")), rolePicture(screen.bitmap("_N_aoyi_role_pic")), cardY(card->y()) {
    // The banner is a layer of its own above the darkness, so the veil doesn't cover it and
    // lighten leaves it alone.
    darkness->name = "ultimateDarkness";
    darkness->addChild(makeVeil(Veil::dark));
    darkness->addChild(card);

    banner->touchable = false;
    for (const Rect& place : {upperLine, lowerLine}) {
        const auto line = banner->add<BitmapEx>();
        putAt(*line, place);
        line->autoSearchTexture("fight_line", "minorFight");
    }
    namePicture->name = "ultimateName";
    putAt(*namePicture, namePlace);
    banner->addChild(namePicture);
    restore();
}

void UltimateShow::play(Fighter& attacker, int skillId, Star shown) {
    cancel(); // a new record may have cut the last one short, and its speed is not the one to come back to
    hero = &attacker;
    skill = skillId;
    star = std::move(shown);
    playing = true;
    // At speed 4 this saves 4 and sets 1.
    savedSpeed = std::exchange(StepHandOut::multiple, 1);
    hero->motion.lift(hero->sign, {this, &UltimateShow::begin});
}

void UltimateShow::begin() {
    bannerDelay.start(bannerAfter, {this, &UltimateShow::showBanner});
    if (SettingManager::getInstance().getSettingValue(SettingDefine::ULTIMATE_SHOW) > 0)
        darken();
    else
        goWithoutClip();
}

void UltimateShow::darken() {
    matesNotice::hide(); // it would lie on the card
    darkness->setVisible(true);
    roleName->setText(star.name);
    rolePicture->load(star.wholePicture, {this, &UltimateShow::bringHeroIn});

    clip = darkness->add<EffectMovie>("", clipScale);
    clip->FrameRate = clipFrameRate;
    clip->setY(clipY);
    // The listeners are in place before the clip is told to play, so an early failure isn't
    // missed. A failed clip leads to the same timed wait as a show that is switched off.
    clip->addEventListener(EffectMovie::EVENT_FAILED, {this, &UltimateShow::goWithoutClip});
    clip->addEventListener(EffectMovie::EVENT_COMPLETE, {this, &UltimateShow::end});
    clip->ResetAndPlay("Assets/Effects/Battle/Aoyi/all.atf");
}

void UltimateShow::bringHeroIn() {
    card->setVisible(true);
    card->setAlpha(0);
    // A show that was cut short leaves the card wherever its tween stopped, so height and alpha
    // are set afresh. The card then rises by 40 while it fades in, and sinks back to cardY.
    card->setY(cardY);
    cardTweens.then(card.get(), riseSeconds, Easing::easeOut).fadeTo(1).animate("y", cardY - cardRise);
    cardTweens.then(card.get(), sinkSeconds, Easing::easeInBack).animate("y", cardY);
}

void UltimateShow::goWithoutClip() {
    lighten();
    nextPhase.start(showWithoutClip, {this, &UltimateShow::end});
}

void UltimateShow::showBanner() {
    banner->setVisible(true);
    namePicture->load(battlePictures::ultimateName(skill));
}

// The way back is made before the speed is restored, so it is as slow as the way forward.
void UltimateShow::end() {
    hero->motion.lower({this, &UltimateShow::onReturned});
    restore();
    // The timer that may have led here is free again and now delays the hits by 250 ms, whether or
    // not the hero is back by then.
    nextPhase.start(hitsAfter, {this, [] { MinorDispatcher::simpleDispatch(SceneEvent::END_A_ATTACK); }});
}

void UltimateShow::onReturned() {
    // The flag falls before the signal, since a listener may ask at once whether the ultimate is
    // still playing.
    playing = false;
    MinorDispatcher::simpleDispatch(SceneEvent::END_A_AOYI);
}

void UltimateShow::cancel() {
    // The hero is touched only while a show is on, as the pointer is kept afterwards and may be
    // out of date.
    if (std::exchange(playing, false))
        hero->motion.cancel();
    // The signal for the hits can still be due after the hero has returned, so this doesn't depend
    // on the flag.
    nextPhase.stop();
    restore();
}

void UltimateShow::lighten() {
    darkness->setVisible(false);
    cardTweens.stop();
    card->setVisible(false);
    rolePicture->clear();
    if (clip)
        std::exchange(clip, nullptr)->removeFromParent(true);
}

void UltimateShow::restore() {
    lighten();
    bannerDelay.stop();
    banner->setVisible(false);
    namePicture->clear();
    // Taking the saved speed out makes a second call harmless: with nothing saved the current
    // speed stays, even if it was changed in between.
    StepHandOut::multiple = std::exchange(savedSpeed, std::nullopt).value_or(StepHandOut::multiple);
}

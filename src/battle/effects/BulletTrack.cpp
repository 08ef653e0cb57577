/*
 * Flies a volley of pooled bullets by tweens that start one after another. All bullets are made at
 * once and held in the list, and the first to arrive sends every one back to the pool.
 */
#include "battle/effects/BulletTrack.h"

#include "core/pool/ObjectPool.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"

#include <cmath>
#include <numbers>

void BulletTrack::start(Sprite& parent, const BulletFlight& flight, const Handler<>& arrived) {
    const double heading = std::atan2(flight.to.y - flight.from.y, flight.to.x - flight.from.x);
    for (int i = 0; i < flight.bulletNum; ++i) {
        const auto bullet = ObjectPool::getObject<Bullet>();
        bullet->initEffect(flight.effectId);
        bullet->setVisible(false);
        bullet->setPosition(flight.from.x, flight.from.y);
        // A flight straight up has a heading of minus a quarter turn, as y grows downwards, so the
        // sum is 0.
        bullet->setRotation(heading + std::numbers::pi / 2); // it is drawn pointing up
        parent.addChild(bullet);
        bullets.push_back(bullet);

        Tween& tween = Tween::to(bullet.get(), flight.seconds, Easing::easeIn).moveTo(flight.to.x, flight.to.y);
        tween.delay = flight.interval * i;
        tween.onStart = {bullet.get(), [flying = bullet.get()] { flying->setVisible(true); }};
        tween.onComplete = {this, [this, arrived] {
                                // Stopping comes first, or it would end a new flight that the
                                // callback starts on this track.
                                stop();
                                arrived();
                            }};
    }
}

void BulletTrack::stop() {
    // The exchange empties the list first, so a second stop gives no bullet back twice.
    for (const Ref<Bullet>& bullet : std::exchange(bullets, {})) {
        Juggler::getInstance().removeTweens(bullet.get());
        bullet->removeFromParent(true);
        ObjectPool::disposeObject(bullet);
    }
}

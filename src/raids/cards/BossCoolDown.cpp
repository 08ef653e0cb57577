/*
 * Shows the cool-down's controls while one runs and counts its time down. `update` reads the
 * manager afresh, so it has to be called again whenever the cool-down changes.
 */
#include "raids/cards/BossCoolDown.h"

#include "raids/discovered/BossAttackManager.h"

void BossCoolDown::update() {
    const BossAttackManager& bosses = BossAttackManager::getInstance();
    for (const std::string_view part : {names.backing, names.time, names.button})
        view.setShown(part, bosses.inCD());
    // The end of the countdown only writes zeros; the controls stay visible until the next
    // `update`.
    timeLeft.start(view.t(names.time), bosses.cd(),
                   {.ended = {this, [this] { view.setText(names.time, "00:00:00"); }}});
}

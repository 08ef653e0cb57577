/*
 * Writes the cooldown into the label and picks its colour. When the countdown ends it calls
 * `update` again, which then finds no cooldown and turns the label green.
 */
#include "guild/cards/CallClock.h"

#include "core/color/Color.h"
#include "engine/text/TextField.h"
#include "guild/GuildManager.h"
#include "guild/guildRules.h"
#include "ui/view/Listening.h"

void CallClock::show(Ref<TextField> target, Listening& on) {
    label = std::move(target);
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &CallClock::update});
    update();
}

void CallClock::update() {
    const bool coolsDown = guildRules::isCallCoolingDown();
    // The help info can change in the middle of a countdown, so the old one is stopped before the
    // label is written.
    countdown.stop();
    label->setColor(coolsDown ? Color::COLOR_RED : Color::COLOR_GREEN);
    label->setText(guildRules::callTimeStr());
    if (coolsDown)
        countdown.start(label, GuildManager::getInstance().helpInfo()->h_callTime,
                        {.wording = [](const std::string&) { return guildRules::callTimeStr(); },
                         .ended = {this, &CallClock::update}});
}

// What a view listens to while it is active. Pages and pop-ups name it in `listen`, and their base starts and ends it:
//
//     void MailPage::listen(Listening& on) {
//         on.notification(MailEvent::CHANGE, {this, &MailPage::refresh});
//         on.command(1407, {this, &MailPage::onLetters});
//         on.every(1000, {this, &MailPage::showTimeLeft});
//         giftPanel->listen(on); // a part of the page may add its own
//     }
#pragma once

#include "engine/display/DisplayObject.h"
#include "engine/loop/Clock.h"

#include <vector>

class CommandHandler;

class Listening : public Owner {
public:
    explicit Listening(DisplayObject& view) : view(view) {}

    void notification(std::string_view name, const EventHandler& handler);
    void event(EventDispatcher& sender, std::string_view type, const EventHandler& handler); // of a model, say
    void command(int cmd, const CommandHandler& handler);

    // These rest while the view is off the stage, as under a covering window.
    void resumption(const Handler<>& handler); // the session goes on after a lost link
    void frame(const FrameHandler& handler);
    void every(Millis interval, const Handler<>& handler);

    void clear(); // at once: even a notification that is under way is not heard any more

private:
    DisplayObject& view;
    std::vector<Handler<>> removals;
};

/*
 * Starts what a view listens to and remembers how to end it. Listeners at an event dispatcher are
 * handlers of this object and end with its handlers; commands, frame listeners and timers each
 * leave an entry in `removals`. `clear` ends both kinds.
 */
#include "ui/view/Listening.h"

#include "core/notify/GameDispatcher.h"
#include "core/time/TimerManage.h"
#include "net/CustomSocket.h"

void Listening::notification(std::string_view name, const EventHandler& handler) {
    event(GameDispatcher::getInstance(), name, handler);
}

// The handler that waits at the sender is this object's, so `clear` ends it even when the sender is gone.
void Listening::event(EventDispatcher& sender, std::string_view type, const EventHandler& handler) {
    sender.addEventListener(type, {this, [handler](Event& event) { handler(event); }});
}

void Listening::command(int cmd, const CommandHandler& handler) {
    CustomSocket::getInstance().addCmdListener(cmd, handler);
    removals.emplace_back(this, [cmd, handler] { CustomSocket::getInstance().removeCmdListener(cmd, handler); });
}

void Listening::resumption(const Handler<>& handler) {
    event(CustomSocket::getInstance(), CustomSocket::RESUMED, {this, [this, handler] {
                                                                   if (view.stage())
                                                                       handler();
                                                               }});
}

void Listening::frame(const FrameHandler& handler) {
    // Adding and removing have to name the same handler, so the wrapper is kept in the removal.
    const FrameHandler own{this, [handler](double seconds) { handler(seconds); }};
    view.addFrameListener(own);
    removals.emplace_back(this, [this, own] { view.removeFrameListener(own); });
}

void Listening::every(Millis interval, const Handler<>& handler) {
    // The timer stays registered while the view is off the stage; the stage is checked at each
    // tick.
    const Handler<> own{this, [this, handler] {
                            if (view.stage())
                                handler();
                        }};
    TimerManage::getInstance().Add(interval, own);
    removals.emplace_back(this, [own] { TimerManage::getInstance().Remove(own); });
}

void Listening::clear() {
    // The removals are handlers of this object too, so they have to run before `dropHandlers` ends
    // them.
    for (const Handler<>& remove : std::exchange(removals, {}))
        remove();
    dropHandlers();
}

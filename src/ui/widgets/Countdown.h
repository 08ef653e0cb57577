// Keeps the time left until a moment of the server's clock in a label. It wakes once a second, rests while the label
// is off the stage, and stops at the end. A member of the view that has the label.
//
//     countdown.start(t("_N_label_time"), offer.end, {.ended = {this, &OfferPanel::close}});
#pragma once

#include "core/time/TimeUtil.h"
#include "engine/loop/Timer.h"

#include <functional>

class TextField;

struct CountdownOptions {
    TimeUtil::Format format = TimeUtil::Format::DaysOrClock;
    std::function<std::string(const std::string& timeLeft)> wording; // without one, the time alone
    Handler<> ended; // once, and never inside `start`; it may write its own text into the label
};

class Countdown : public Owner {
public:
    void start(Ref<TextField> target, double endSeconds, CountdownOptions how = {}); // replaces the one that runs
    void stop();                                                                     // the label keeps its text
    bool running() const { return label != nullptr; }

private:
    double millisLeft() const;
    void show();
    void onWake();

    Ref<TextField> label;
    double end = 0;
    CountdownOptions options;
    Timer timer;
};

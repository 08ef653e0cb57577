// The ticker of a boss page. About ten times a second it acts: it tells each listener its countdown, and then runs the
// workers that are due. Each raid's controller has its own. Anything may be added or removed during an act.
#pragma once

#include "engine/motion/Juggler.h"

#include <string>
#include <vector>

class BossTimeCtrl : public Owner, public Animatable {
public:
    enum class Format { hours, minutes, seconds }; // "01:01:40", "01:40", "40"
    using Listener = Handler<const std::string&>;

    static std::string getEndFormatStr(std::int64_t endTime, Format format);

    void start() { Juggler::getInstance().add(this); }
    void stop() { Juggler::getInstance().remove(this); }

    // Adding again replaces the terms.
    void addFormatTimeListener(std::int64_t endTime, const Listener& listener, Format format = Format::hours);
    void addTimeWorker(int gap, const Handler<>& worker); // at every so many of the ticker's acts; 0: at each
    void removeTimeWorker(const Handler<>& worker);
    void removeAll();

    void advanceTime(double seconds) override;

private:
    struct Clock {
        Listener handler;
        std::int64_t endTime;
        Format format;
    };
    struct Worker {
        Handler<> handler;
        int gap;
    };

    void act();

    // A removed entry keeps its place without a handler, so that an act needs no copy of the lists.
    std::vector<Clock> clocks;
    std::vector<Worker> workers;
    double sinceLastAct = 0;
    std::int64_t acts = 0;
};

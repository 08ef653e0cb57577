// The step player: one step of the run's script for each time slice of the frame clock. An event holds it until
// whoever plays that event sends "STEP_COMPLETE".
#pragma once

#include "battle/run/StepEventInfo.h"
#include "engine/motion/Animatable.h"
#include "ui/mvc/Singleton.h"

class StepHandOut : public Singleton<StepHandOut, Owner>, public Animatable {
public:
    StepHandOut();

    static int multiple;                                   // the speed, from 1: 2, 4 and 6 are shown as x1, x2 and x3
    static double fps() { return 25.0 * multiple; }        // of the clips on the map
    static double moveStepGap() { return 0.5 / multiple; } // seconds

    static StepEventInfo event; // that is being played, with the action points and hit points that it has yet to take
    static int status() { return event.getStatus(); }

    void start();
    void pause(); // keeps its place
    void stop();  // forgets the script
    void reset(); // and the speed

    void advanceTime(double seconds) override;

private:
    void playStep();
    void execute();
    void onStepComplete();

    int step = 0;
    double sinceLastStep = 0;
    bool endAnnounced = false;
};

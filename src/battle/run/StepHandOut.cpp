/*
 * Plays the run's script step by step on the frame clock and announces through the run's
 * dispatcher what each step brings. advanceTime counts the seconds, playStep sends the moves and
 * then an event or the end, and onStepComplete lets the clock go on or closes the run.
 */
#include "battle/run/StepHandOut.h"

#include "battle/run/CopyScreen.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepManager.h"
#include "engine/motion/Juggler.h"

namespace {

constexpr int normalSpeed = 2;
constexpr double roundingSlack = 1e-9; // seconds: frames that add up to the gap exactly have reached it

} // namespace

int StepHandOut::multiple = normalSpeed;
StepEventInfo StepHandOut::event;

StepHandOut::StepHandOut() {
    MinorDispatcher::getInstance().addEventListener(StepEvent::STEP_COMPLETE, {this, &StepHandOut::onStepComplete});
}

void StepHandOut::start() {
    Juggler::getInstance().add(this);
}

void StepHandOut::pause() {
    Juggler::getInstance().remove(this);
}

void StepHandOut::stop() {
    pause();
    step = 0;
    endAnnounced = false;
    event = {};
    StepManager::getInstance().clearSteps();
}

void StepHandOut::reset() {
    stop();
    multiple = normalSpeed;
}

// At speed 2 the gap is 0.5 / 2 = 0.25 seconds, so frames of 0.05 play a step on the fifth. One
// call plays at most one step, however long the frame was.
void StepHandOut::advanceTime(double seconds) {
    sinceLastStep += seconds;
    const bool held = status() != StepStauts::STAUTS_FREE || endAnnounced;
    if (held || !StepManager::getInstance().inStep() || sinceLastStep + roundingSlack < moveStepGap())
        return;
    sinceLastStep = 0;
    ++step;
    playStep();
}

// Whoever hears of a move may end the run, so they are played from a copy.
void StepHandOut::playStep() {
    const StepManager& script = StepManager::getInstance();
    if (const SingleStep* found = script.getSingleStep(step))
        for (const StepMove& move : std::vector(found->moves))
            MinorDispatcher::simpleDispatch(StepEvent::MOVE, move);

    // Looked up after the moves, as a listener may have stopped the run: step is then 0 and the
    // script empty, so neither branch is taken. An event on the last step goes before the end.
    if (const StepEventInfo* due = script.getEventInfo(step)) {
        event = *due;
        execute();
    } else if (script.isEnded(step)) {
        endAnnounced = true;
        MinorDispatcher::simpleDispatch(StepEvent::END_IS_MOVE);
    }
}

void StepHandOut::execute() {
    // An unknown type matches no case and doesn't hold the clock, so the next step follows.
    switch (status()) {
    case StepStauts::STAUTS_BATTLE:
    case StepStauts::STAUTS_HAND_BATTLE: return MinorDispatcher::simpleDispatch(StepEvent::BATTLE_DUE, event);
    case StepStauts::STAUTS_CAIJI:
    case StepStauts::STAUTS_OPENBOX: return MinorDispatcher::simpleDispatch(StepEvent::CAIJI, event);
    case StepStauts::STAUTS_STORY:
        // A story that nobody can tell would hold the run for ever.
        if (CopyScreen::isClosed() || !MinorDispatcher::getInstance().hasEventListener(StepEvent::STORY))
            return onStepComplete();
        return MinorDispatcher::simpleDispatch(StepEvent::STORY, event);
    }
}

void StepHandOut::onStepComplete() {
    sinceLastStep = 0;
    event = {};
    endAnnounced = false;
    // Stopping comes before the message, so a listener that begins another run doesn't have its
    // new script wiped.
    if (StepManager::getInstance().isEnded(step)) {
        stop();
        MinorDispatcher::simpleDispatch(StepEvent::ALL_STEP_COMPLETE, false);
    }
}

/*
 * Collects raw finger input in a queue and works it off in rounds, in which each finger acts at
 * most once. A round updates the list of touches, then sends them to the logical stage and after
 * it to the native one, from the touched object up to the root. Presses that come too soon after a
 * tap nearby are set aside and become heard only if they turn into drags. Each tap gets a number,
 * by which later work can find its place again while that is remembered.
 */
#include "engine/app/TouchRouter.h"

#include "engine/app/Engine.h"
#include "engine/base/findIn.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>
#include <cmath>

namespace {

using Route = std::vector<Ref<DisplayObject>>;

double secondsNow() {
    return static_cast<double>(EventLoop::getInstance().now()) / 1000;
}

// From the object up to its root, which is thus the last entry. The references keep all of them
// alive while handlers take things off the stage.
Route routeFrom(DisplayObject* object) {
    Route route;
    for (; object; object = object->parent())
        route.push_back(share(object));
    return route;
}

bool acted(const Touch& touch) {
    return touch.phase != TouchPhase::stationary;
}

// Every object on the routes of the touches that acted, once, and each after all that lie below it.
Route stopsOf(const std::vector<Touch>& touches) {
    Route stops;
    for (const Touch& touch : touches) {
        if (!acted(touch))
            continue;
        // Shared ancestors move behind the newcomer's own objects. Routes a, list, stage and b,
        // list, stage give a, b, list, stage, so the list hears only after both of its children.
        std::erase_if(stops, [&](const auto& stop) { return touch.isTouching(stop.get()); });
        stops.insert(stops.end(), touch.route.begin(), touch.route.end());
    }
    return stops;
}

// A thumb that rests on the glass stirs while another finger taps.
const Touch* deciding(const TouchEvent& event, const DisplayObject* stop) {
    const Touch* rising = event.getTouch(stop, TouchPhase::ended);
    return rising ? rising : event.getTouch(stop);
}

// Marks as lost, and gives, the releases that end a drag of something around the listening object.
std::vector<Touch*> withholdTaps(TouchEvent& event) {
    std::vector<Touch*> withheld;
    for (Touch& touch : event.touches) {
        if (touch.phase == TouchPhase::ended && !touch.lost && touch.hasDraggedAround(event.currentTarget)) {
            touch.lost = true;
            withheld.push_back(&touch);
        }
    }
    return withheld;
}

} // namespace

// Moves and ends of a finger that isn't down are dropped. One that begins while it still counts as
// down first gets a lost end, so that beginnings and ends stay paired.
void TouchRouter::queue(int id, TouchPhase phase, Point place) {
    if (phase == TouchPhase::began)
        lose(id);
    else if (phase == TouchPhase::stationary || !fingersDown.contains(id))
        return;

    if (phase == TouchPhase::ended)
        fingersDown.erase(id);
    else
        fingersDown[id] = place;

    const Input input{id, phase, place, secondsNow()};
    // Only the finger's newest input is looked at, so a run of moves shrinks to its latest while a
    // move never slips past a beginning or an end.
    const auto last = std::ranges::find(inputs.rbegin(), inputs.rend(), id, &Input::id);
    if (phase == TouchPhase::moved && last != inputs.rend() && last->phase == TouchPhase::moved)
        *last = input;
    else
        inputs.push_back(input);
}

// Ends the finger where it was last seen, marked as lost so that the release is no tap. Nothing
// happens if it isn't down.
void TouchRouter::lose(int id) {
    if (const auto finger = fingersDown.extract(id))
        inputs.push_back({id, TouchPhase::ended, finger.mapped(), secondsNow(), true});
}

void TouchRouter::loseAll() {
    while (!fingersDown.empty())
        lose(fingersDown.begin()->first);
}

// The native stage lies in front, but its empty parts let the touch through to the logical stage.
// While the engine is stopped only the native one can be hit.
DisplayObject* TouchRouter::objectAt(Point place) const {
    DisplayObject* native = engine.nativeStage().hitTest(place);
    if (!engine.isStarted() || (native && native != &engine.nativeStage()))
        return native;
    DisplayObject* logical = engine.stage().hitTest(onStage(engine.stage(), place));
    return logical ? logical : native;
}

// The native stage counts in device pixels as they are. For the other, a viewport that starts at
// 100 and is 800 wide, on a stage of 400, turns pixel 500 into (500 - 100) * 400 / 800 = 200.
Point TouchRouter::onStage(const DisplayObject& stage, Point place) const {
    if (&stage != &engine.stage())
        return place;
    const Rect viewport = engine.viewport();
    return {(place.x - viewport.x) * engine.stage().stageWidth() / viewport.width,
            (place.y - viewport.y) * engine.stage().stageHeight() / viewport.height};
}

void TouchRouter::process() {
    followEngineState();
    watchPlaces();
    // What handlers queue meanwhile waits for the next call. If 1 and 2 come down and 1 rises, the
    // first round holds both presses and the second the release. Between rounds the engine's state
    // and the places are looked at anew, since handlers may have changed either.
    const std::vector<Input> waiting = std::exchange(inputs, {});
    // A round ends where a finger acts for the second time.
    for (auto first = waiting.begin(), next = first; first != waiting.end(); first = next) {
        while (next != waiting.end() && std::ranges::find(first, next, next->id, &Input::id) == next)
            ++next;
        processRound({first, next});
        followEngineState();
        watchPlaces();
    }
}

void TouchRouter::clear() {
    inputs.clear();
    fingersDown.clear();
    touches.clear();
    unheard.clear();
    places.clear();
    spent.clear();
    interrupted.clear();
}

// While the engine is stopped, fingers on its stage are taken out of the list and kept as lost
// ends. These go out once it runs again, so that whatever heard the beginning also hears an end.
// The list is emptied before the dispatch, so none is sent twice.
void TouchRouter::followEngineState() {
    if (engine.isStarted()) {
        TouchEvent event{std::exchange(interrupted, {})};
        return dispatch(event);
    }
    std::erase_if(touches, [this](const Touch& touch) {
        if (!touch.isTouching(&engine.stage()))
            return false;
        interrupted.push_back(
            {touch.id, TouchPhase::ended, touch.position, touch.position, secondsNow(), true, nullptr, touch.route});
        return true;
    });
}

void TouchRouter::processRound(std::span<const Input> round) {
    // Fingers without input in this round stay stationary, and without movement. They are passed
    // along in the event but don't cause one by themselves.
    for (Touch& touch : touches) {
        touch.phase = TouchPhase::stationary;
        touch.previousPosition = touch.position;
    }
    for (const Input& input : round)
        apply(input);
    send(engine.stage());
    send(engine.nativeStage());
    // Tap numbers hold for one round only, and ended touches stay until both stages have heard
    // them.
    tapping.clear();
    std::erase_if(touches, [](const Touch& touch) { return touch.phase == TouchPhase::ended; });
}

void TouchRouter::apply(const Input& input) {
    // Taps are compared in the logical stage's units whichever stage was hit, while the touch
    // itself carries the position on its own stage.
    const Point place = onStage(engine.stage(), input.place);
    if (input.phase == TouchPhase::began) {
        spent.erase(input.id);
        if (Route route = routeFrom(objectAt(input.place)); !route.empty()) {
            const Point position = onStage(*route.back(), input.place);
            Touch touch{input.id, input.phase, position, position, input.time, false, nullptr, std::move(route)};
            const PressedControl control(touch.target());
            pressed.insert_or_assign(input.id, control);
            (reaches(control, place, input.time) ? touches : unheard).push_back(std::move(touch));
        }
        return;
    }
    const auto touch = std::ranges::find(touches, input.id, &Touch::id);
    if (touch == touches.end())
        return followUnheard(input);
    // The target may have got other parents since the press. If it has left its stage, the old
    // route stays, so that those who heard the beginning hear the end too.
    if (Route route = routeFrom(touch->target()); route.back() == touch->route.back())
        touch->route = std::move(route);
    touch->phase = input.phase;
    touch->position = onStage(*touch->route.back(), input.place);
    touch->timestamp = input.time;
    // A release is no tap if another finger has already tapped the control, if the press was
    // refused at first, or if the target now stands for something else.
    touch->lost =
        input.lost || (input.phase == TouchPhase::ended && (spent.contains(input.id) || showsAnother(*touch)));
    if (input.phase == TouchPhase::ended && !touch->lost && !touch->dragged)
        noteTap(*touch, place);
}

// Every place nearby is asked, even after a refusal, because takes() also notes the player's
// impatience.
bool TouchRouter::reaches(const PressedControl& control, Point place, double time) {
    bool isTaken = true;
    for (TappedPlace& tapped : places)
        if (tapped.isNear(place, control))
            isTaken &= tapped.takes(control, time);
    return isTaken;
}

void TouchRouter::noteTap(const Touch& touch, Point place) {
    // Fingers that have risen may be marked here too. It does no harm, as their next beginning
    // clears the mark.
    for (const auto& [finger, control] : pressed) // two fingers on one control tap it once
        if (finger != touch.id && control.isSameCell(pressed[touch.id]))
            spent.insert(finger);
    std::erase_if(places, [](const TappedPlace& earlier) { return !earlier.isAwaiting(); });
    // Numbers start at 1, which leaves 0 for no tap.
    places.emplace_back(++taps, place, pressed[touch.id], touch.timestamp);
    tapping[touch.id] = taps;
}

void TouchRouter::watchPlaces() {
    constexpr double longestWait = 10; // for an answer
    const double now = secondsNow();
    // Even a place that still awaits its answer is forgotten after this time.
    std::erase_if(places, [now](const TappedPlace& tapped) { return now - tapped.time > longestWait; });
    for (TappedPlace& tapped : places)
        tapped.watch(PressedControl(objectAt(engine.toScreen(tapped.place))), now);
}

// The list keeps its elements where they are, so the pointer holds until the place is dropped. A
// further tap may drop it if no answer is awaited.
TappedPlace* TouchRouter::placeOf(int tap) {
    const auto found = std::ranges::find(places, tap, &TappedPlace::tap);
    return found == places.end() ? nullptr : &*found;
}

// As a row of a list that has got shorter since the press.
bool TouchRouter::showsAnother(const Touch& touch) {
    // A target that has left the stage has nothing to be compared with, and doesn't count as
    // another.
    return touch.target()->stage() && !(PressedControl(touch.target()) == pressed[touch.id]);
}

// Follows a press that was refused. Its position stays where the finger came down, so slow
// drifting adds up to the limit as well. Beyond that it joins the heard touches, still in its
// beginning phase, so that listeners get a proper start of the drag; its release is marked as
// spent. If it rises before that, nobody hears of it.
void TouchRouter::followUnheard(const Input& input) {
    constexpr double wobble = 10; // of a finger that taps
    const auto touch = std::ranges::find(unheard, input.id, &Touch::id);
    if (touch == unheard.end())
        return;
    const Point now = onStage(*touch->route.back(), input.place);
    if (input.phase == TouchPhase::moved) {
        if (std::hypot(now.x - touch->position.x, now.y - touch->position.y) < wobble)
            return;
        spent.insert(input.id);
        touches.push_back(std::move(*touch));
    }
    unheard.erase(touch);
}

void TouchRouter::send(const Stage& stage) {
    TouchEvent event;
    std::ranges::copy_if(touches, std::back_inserter(event.touches),
                         [&](const Touch& touch) { return touch.isTouching(&stage); });
    // Touches that acted come first, otherwise in their old order.
    std::ranges::stable_partition(event.touches, acted);
    dispatch(event);
}

// Handlers get copies of the touches, so a drag they claim has to be carried back for the
// following rounds.
void TouchRouter::keepDrags(const TouchEvent& event) {
    for (const Touch& heard : event.touches) {
        if (const auto touch = std::ranges::find(touches, heard.id, &Touch::id); touch != touches.end())
            touch->dragged = heard.dragged;
    }
}

// For work that is not the tap's doing though it runs while one is handled: currentTap() gives 0
// meanwhile, and the number returns afterwards.
void TouchRouter::runUntapped(const Handler<>& work) {
    const int tap = std::exchange(current, 0);
    work();
    current = tap;
}

void TouchRouter::dispatch(TouchEvent& event) {
    // The stops are fixed before the first handler runs. One whose touches have all been held back
    // further down is skipped.
    for (const auto& stop : stopsOf(event.touches)) {
        const Touch* touch = deciding(event, stop.get());
        if (!touch || !acted(*touch))
            continue;
        current = valueIn(tapping, touch->id);
        event.target = touch->target();
        event.currentTarget = stop.get();
        // These pointers lead into the event's touches. The marks must be undone before stopping
        // erases any of those, and so that objects further up judge the release for themselves.
        const std::vector<Touch*> withheld = withholdTaps(event);
        EventLoop::getInstance().runEvent([&] { stop->touched.sendUntil(event.stoppedAtOnce, event); });
        current = 0;
        for (Touch* release : withheld)
            release->lost = false;
        keepDrags(event);
        // Stopping holds back the fingers on this object; others go on rising.
        if (event.stopped)
            std::erase_if(event.touches, [&](const Touch& held) { return held.isTouching(stop.get()); });
        event.stopped = event.stoppedAtOnce = false;
    }
}

// Queues what the fingers do and, once a frame, turns it into touch events on the stage that each finger landed on.
// The engine owns it.
#pragma once

#include "engine/app/LastTap.h"
#include "engine/display/TouchEvent.h"

#include <map>
#include <set>
#include <span>

class Engine;

class TouchRouter {
public:
    explicit TouchRouter(const Engine& engine) : engine(engine) {}

    // Places are in device pixels.
    void queue(int id, TouchPhase phase, Point place);
    void loseAll();
    DisplayObject* objectAt(Point place) const;

    void process();
    const Tap* currentTap() const { return current; }
    void noteAsking(std::function<bool()> isAwaited);
    void noteInVain() { lastTap.noteInVain(); }
    void runUntapped(const Handler<>& work);
    void clear();

private:
    struct Input {
        int id;
        TouchPhase phase;
        Point place;
        double time;
        bool lost = false;
    };

    void lose(int id);
    void followEngineState();
    void processRound(std::span<const Input> round);
    void apply(const Input& input);
    void followSecondTap(const Input& input);
    bool showsAnother(const Touch& touch);
    Point onStage(const DisplayObject& stage, Point place) const;
    void send(const Stage& stage);
    void dispatch(TouchEvent& event);
    void keepDrags(const TouchEvent& event);

    const Engine& engine;
    std::vector<Input> inputs;
    std::map<int, Point> fingersDown; // as of the newest input
    std::vector<Touch> touches;
    LastTap lastTap{*this};
    std::vector<Touch> secondTaps; // which the last tap has taken along, so that nobody hears them
    std::set<int> swipes;          // fingers that have made a swipe of theirs
    std::map<int, Tap> acting;     // by finger, while their round is handled
    const Tap* current = nullptr;
    int acts = 0;
    std::vector<Touch> interrupted; // on the stopped stage; they end when it starts again
};

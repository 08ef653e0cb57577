// Queues what the fingers do and, once a frame, turns it into touch events on the stage that each finger landed on.
// The engine owns it.
#pragma once

#include "engine/app/TappedPlace.h"
#include "engine/display/TouchEvent.h"

#include <list>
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
    void runUntapped(const Handler<>& work);
    TappedPlace* placeOf(int tap); // null if it has been forgotten
    int currentTap() const { return current; }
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
    void followUnheard(const Input& input);
    bool reaches(const PressedControl& control, Point place, double time);
    bool showsAnother(const Touch& touch);
    void noteTap(const Touch& touch, Point place);
    void watchPlaces();
    Point onStage(const DisplayObject& stage, Point place) const;
    void send(const Stage& stage);
    void dispatch(TouchEvent& event);
    void keepDrags(const TouchEvent& event);

    const Engine& engine;
    std::vector<Input> inputs;
    std::map<int, Point> fingersDown; // as of the newest input
    std::vector<Touch> touches;
    std::map<int, PressedControl> pressed; // by finger
    std::list<TappedPlace> places;         // the last one, and each whose answer is awaited
    std::vector<Touch> unheard;            // taps that don't count
    std::set<int> spent;                   // fingers whose release is no tap
    std::map<int, int> tapping;            // by finger, its tap's number while that is handled
    int taps = 0, current = 0;
    std::vector<Touch> interrupted; // on the stopped stage; they end when it starts again
};

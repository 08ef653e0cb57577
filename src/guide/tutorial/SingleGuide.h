// One step of the tutorial while it runs: it puts a pointer or a dialogue on the guide layer, waits for the row's end
// and takes them down again. Made by `make`; NewerGuideController holds it.
#pragma once

#include "engine/display/DisplayObject.h"
#include "engine/loop/Timer.h"
#include "guide/tutorial/GuideConfigVo.h"

#include <set>

class SingleGuide : public EventDispatcher {
public:
    static constexpr std::string_view EVENT_STARTED = "evt_started", EVENT_ENDED = "evt_ended";
    static constexpr std::string_view EVENT_STUCK = "evt_stuck"; // its target was tapped, and its window did not come
    static bool InteractiveEnable;                               // while false, taps end no step

    explicit SingleGuide(const GuideConfigVo& row) : Data(row) {}

    void Start(); // a row without an end ends inside this call
    void End();
    void Dispose(); // takes it down without ending it

    const GuideConfigVo& Data;

private:
    void showPointer();
    void showDialogue();
    void showMask();

    bool endsOnTap(std::string_view where) const;
    void awaitWindow();
    void awaitTap(DisplayObject& on, const Rect* within = nullptr);
    void onTouch(const TouchEvent& event, const Rect* within);
    void onTap();

    std::vector<Ref<DisplayObject>> shown;
    std::set<int> fingers; // that came down during the step: the tap which brought it is not among them
    Timer grace;           // no tap counts while it runs
    Timer patience;        // from a tap that should bring the awaited window
    bool stopsScrolling = false;
};

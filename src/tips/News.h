// What comes unasked: rewards, new levels, feats, how a fight ended that the player had left. While he loads or watches
// a battle, or reads its result, it waits here; afterwards it is told, one by one.
//
//     News::getInstance().tell({this, [this, rise] { panel.showRise(rise); }}, &panel);
#pragma once

#include "core/Source.h"
#include "engine/loop/Timer.h"
#include "ui/mvc/Singleton.h"
#include "ui/windows/PopWindow.h"

#include <deque>

// Whoever keeps the player from reading news provides it, and calls `News::follow` when that begins or ends.
class Attention : public Source<Attention> {
public:
    static bool isTaken() { return provider() && provider()->takesAttention(); }

protected:
    virtual bool takesAttention() const = 0;
};

class News : public Singleton<News, Owner> {
public:
    // `show` holds all that the item tells, and opens the window. It is called again after a battle that has come
    // between. An item without a window takes the player's attention by itself until he has read it.
    void tell(const Handler<>& show, PopWindow* window = nullptr);

    // The banners pass one by one, above all windows, which don't wait for them. What a banner tells at once is
    // replaced by what it tells next; what had to wait has its whole time.
    void tellInPassing(const DisplayObject& banner, Millis time, const Handler<>& slideIn);

    // An item of that window waits or is on show. One that gathers takes in what else arrives, and is told once more.
    bool isUnread(const PopWindow& window) const;

    void waitFor(PopWindow& window); // the player reads that one first

    // The window on show has led the player to another, and comes back when he has closed that one.
    void makeWayFor(PopWindow& look);

    void follow();
    void forget(); // at a logout

private:
    struct Item {
        Handler<> show;
        Ref<PopWindow> window;

        bool operator==(const Item&) const = default;
    };

    struct Passing {
        Millis time;
        Handler<> slideIn;
    };

    bool isPlayerFree() const;
    void showNext();
    void makeWay();
    void letPass(const Passing& item);
    void letNextPass();

    std::deque<Item> waiting;
    Item onShow; // until its window is closed
    Ref<PopWindow> readFirst;
    Timer next;

    std::deque<Passing> waitingBanners;
    const DisplayObject* replaceable = nullptr; // the banner on show, if it has told at once
    Timer passing;
};

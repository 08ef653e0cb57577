// The finger on the town grid. A tap opens a plot's window; a hold lifts its building, and the building of the plot
// beneath it makes way until it is dropped. One finger at a time. A member of the grid, which it draws on.
#pragma once

#include "engine/motion/Tween.h"
#include "ui/widgets/LongPress.h"
#include "village/town/VillageBuildingItem.h"

class PlotDrag : public Owner {
public:
    using Plots = std::vector<Ref<VillageBuildingItem>>; // plot 1 first

    // `changed` comes when a building is lifted, and when the finger lets go of one.
    PlotDrag(Sprite& grid, Plots plots, Handler<> changed);

    bool holdsBuilding() const { return grip && grip->buildingId; } // the grid then keeps still
    void shake();                                                   // every frame
    void breakOff();                                                // without a move

private:
    struct Grip {
        int finger, pos;
        std::optional<int> buildingId;
        int hoveredPos = 0;
    };
    // A cell that takes a building from one plot to another.
    struct Carrier {
        Ref<VillageBuildingItem> cell;
        Ref<Tween> way;

        bool isUnderWay() const { return way && way->isRunning(); }
        void stop();
    };

    VillageBuildingItem& plot(int pos) const { return *plots[pos - 1]; }
    int plotUnderCopy() const; // 0 for none

    void onTouch(TouchEvent& event, int pos);
    void begin(const Touch& touch, int pos);
    void lift();
    void follow(const Touch& touch);
    void hover(int pos);
    void carry(Carrier& carrier, int ownerPos, int fromPos, int toPos, const Handler<>& arrived);
    void end(const Touch& touch);

    Sprite& grid;
    Plots plots;
    Handler<> changed;
    Carrier makingWay, goingBack;
    Ref<VillageBuildingItem> copy; // follows the finger
    std::optional<Grip> grip;
    LongPress press;
    int shakeStep = 0;
};

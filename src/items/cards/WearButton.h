// The button that comes up beside a touched item, to put it on or to take it off. A member of the page that has it.
#pragma once

#include "ui/widgets/FloatingMenu.h"

class CaptionButton;

class WearButton : public Owner {
public:
    struct Words {
        std::string putOn, takeOff;
    };

    void attach(Ref<CaptionButton> button, Words words);
    void attach(Ref<CaptionButton> button, Ref<DisplayObject> panel, Words words); // the panel that it lies on comes up

    void offer(Point place, int wearer); // a hero, or 0 for an item that nobody wears
    void closeUnlessWornBy(int wearer);  // it would not do what it says
    void setHero(int mercId);            // whom it serves; it closes for another one
    void close() { menu.close(); }

    bool takesOff() const { return offeredWearer != 0; }

private:
    Ref<CaptionButton> button;
    Ref<DisplayObject> panel;
    Words words;
    FloatingMenu menu;
    int offeredWearer = 0;
    int hero = 0;
};

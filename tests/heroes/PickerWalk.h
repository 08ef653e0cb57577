// The base of walks in which the veteran chooses among his many heroes.
#pragma once

#include "Walk.h"
#include "pages/ContentView.h"
#include "pages/MainContent.h"

class PickerWalk : public Walk {
protected:
    static constexpr int captain = 1, vesper = 2, isolde = 3, zephyr = 4, marina = 5, bramble = 6, fox = 7, panda = 8;
    static constexpr int flurry = 9, fencer = 10, pip = 18;

    PickerWalk() { login(Realm::veteran); }

    static ContentView& page() { return *MainContent::getInstance().currentPanel(); }

    void sortBy(int option) {
        tap("_btnS");
        tap("sort" + std::to_string(option));
    }

    // Scrolls down until the hero's row is whole in view.
    BaseView& row(int hero) {
        for (int drags = 0; drags < 40; ++drags) {
            const Ref<DisplayObject> found = findShown("hero" + std::to_string(hero));
            if (found && found->localToGlobal({}).y < 730)
                return static_cast<BaseView&>(*found);
            drag({400, 700}, {400, 560}, 20);
            pass(1000);
        }
        throw std::runtime_error("no row for hero " + std::to_string(hero));
    }
};

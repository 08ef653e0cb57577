// The base of walks in which the veteran chooses among his many heroes.
#pragma once

#include "Walk.h"
#include "pages/ContentView.h"
#include "pages/MainContent.h"

class PickerWalk : public Walk {
protected:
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

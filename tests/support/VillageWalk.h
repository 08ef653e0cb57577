// The steps of walks through the village, for a `Walk` or a `Screen`.
#pragma once

#include "Walk.h"
#include "core/notify/GameDispatcher.h"
#include "village/VillageInstance.h"

template <class Base>
class VillageWalk : public Base {
protected:
    void enterVillage(Realm realm = Realm::veteran) {
        this->login(realm);
        toggleVillage();
        this->waitFor("plot12");
    }

    void toggleVillage() {
        GameDispatcher::sendNotify(VillageInstance::VILLAGE_VIEW_OPEN);
        settle();
    }

    void settle() { this->frames(24); } // for a fade or a slide, and the cells of a list

    void choose(std::string_view control) {
        this->tap(control);
        settle();
    }

    void tapIn(std::string_view parent, std::string_view control) {
        Base::tapIn(parent, control);
        settle();
    }

    Point middleOf(int plot) {
        return this->view("townPage").q("plot" + std::to_string(plot))->localToGlobal({100, 76});
    }

    void lift(int plot) {
        this->press(middleOf(plot));
        this->pass(250);
    }
    void moveBuilding(int from, int to) {
        lift(from);
        this->moveTo(middleOf(to));
        this->release();
        settle();
    }

    // Scrolls the list under the middle of the stage until that row is whole in view.
    void scrollTo(std::string_view row) {
        for (int drags = 0; drags < 20; ++drags) {
            if (const auto found = this->findShown(row); found && found->localToGlobal({}).y < 690)
                return;
            this->drag({300, 680}, {300, 540}, 15);
            settle();
        }
        throw std::runtime_error("no row " + std::string(row));
    }
};

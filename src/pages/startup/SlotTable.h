// Numbered places in a fixed course, such as the start-up, that features fill with their own steps. Whoever runs the
// course owns it.
#pragma once

#include "engine/base/Handler.h"
#include "engine/base/findIn.h"
#include "engine/loop/EventLoop.h"

#include <map>
#include <stdexcept>
#include <string>
#include <typeinfo>

template <class Slot>
class SlotTable {
public:
    void fill(Slot slot, Handler<> step) { steps[slot] = std::move(step); }

    // A step that throws, or that nobody has filled, is logged as an error and does not cost the others their turn.
    void run(Slot slot) const {
        EventLoop::getInstance().runEvent([&] {
            const Handler<>* step = findIn(steps, slot);
            if (!step)
                throw std::logic_error("nobody fills slot " + std::to_string(static_cast<int>(slot)) + " of " +
                                       typeid(Slot).name());
            (*step)();
        });
    }

    void run(Slot first, Slot last) const {
        for (int slot = static_cast<int>(first); slot <= static_cast<int>(last); ++slot)
            run(static_cast<Slot>(slot));
    }

private:
    std::map<Slot, Handler<>> steps;
};

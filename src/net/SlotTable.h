// Numbered places in a fixed course, such as the start-up, that features fill with their own steps. A slot that nobody
// has filled sends the feature's plain requests, so the server sees the same course. Whoever runs the course owns it.
#pragma once

#include "engine/base/Handler.h"
#include "net/Message.h"

#include <map>

template <class T>
concept Enumeration = std::is_enum_v<T>;

// A slot of any course's enumeration.
struct SlotNumber {
    template <Enumeration Slot>
    SlotNumber(Slot slot) : value(static_cast<int>(slot)) {}

    int value;
};

class SlotTable {
public:
    struct PlainRequest {
        SlotNumber slot;
        int cmd;
        Message body = {};
    };

    explicit SlotTable(std::vector<PlainRequest> plainRequests = {}) : plainRequests(std::move(plainRequests)) {}

    void fill(SlotNumber slot, Handler<> step) { filled[slot.value] = std::move(step); }

    // A step that throws is logged and does not cost the others their turn.
    void run(SlotNumber slot) const;

    template <class Slot>
    void run(Slot first, Slot last) const {
        for (int slot = static_cast<int>(first); slot <= static_cast<int>(last); ++slot)
            run(static_cast<Slot>(slot));
    }

private:
    void requestPlainly(SlotNumber slot) const;

    std::vector<PlainRequest> plainRequests;
    std::map<int, Handler<>> filled;
};

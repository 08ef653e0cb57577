// What a message box tells its close handler, and what its caller had given it to carry. Plain values.
#pragma once

#include "engine/base/Payload.h"

#include <string>

struct AlertPara {
    std::string OKLabel, YesLabel, NoLabel, CancelLabel; // an empty one leaves the usual label
    Payload data;                                        // the caller's own
};

struct CloseEvent {
    static constexpr std::string_view CLOSE = "AlertClose"; // the box's event, with this as its payload

    int detail = -1; // the flag of the button; -1 when nobody has answered
    AlertPara param;
};

// What the home page needs of the stage run. Its controller derives from it and provides itself at start;
// until then no stage is ever under way.
#pragma once

#include "core/Source.h"

#include <string_view>

class EventDispatcher;

class StageRunSource : public Source<StageRunSource> {
public:
    static constexpr std::string_view COPY_INFO_CHANGE = "COPY_INFO_CHANGE"; // on the hub: the stage list has changed

    virtual void setFree() = 0;
    virtual EventDispatcher& hub() = 0;
};

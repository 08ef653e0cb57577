// How far one account has come in the tutorial, and the file on the device that keeps it: big-endian 32-bit numbers,
// the counter first and then an id and a state for each row.
#pragma once

#include "engine/base/Bytes.h"

#include <string>

struct GuideStatVo {
    static constexpr int GUIDE_STAT_SLEEP = 0, GUIDE_STAT_AWAKE = 1, GUIDE_STAT_DEAD = 2;

    int Id = 0;
    int GuideStat = GUIDE_STAT_SLEEP;

    bool operator==(const GuideStatVo&) const = default;
};

struct GuideProgress {
    static std::string pathOf(int accountId);
    static GuideProgress decode(ByteView file); // as far as whole records go
    Bytes encode() const;

    int passedCopies = 0; // stage results, won or lost
    std::vector<GuideStatVo> states{};
};

// The game server's clock, kept as an offset to the device's wall clock. Every time push replaces the offset;
// it outlasts logouts. Before the first push the time is not a number.
#pragma once

#include <limits>

class TimeMgr {
public:
    static TimeMgr& getInstance();

    double serverTime() const; // milliseconds since 1 January 1970
    double serverTimeSec() const { return serverTime() / 1000; }
    void setServerTime(double milliseconds);

private:
    TimeMgr() = default;

    double offset = std::numeric_limits<double>::quiet_NaN();
};

// What the stage pages ask for outside a run, as a part of the run controller.
#pragma once

#include <cstdint>

class StageRequests {
public:
    static void requestAllCopyInfo();
    static void requestHideInfo(int type = 0);
    static void requestSaoDang(int copyId, int times = 1); // a sweep
    static bool isSweepComing();                           // its price and its tries are not told yet
    static int refusedCopy(); // whose tries have just been refused: the player may be in another copy already

    static void openCopyFlagUI(); // of the stage model's selected area
    static void openCopyInfoUI(); // of its selected copy

    static bool hasEnergyOrAsks(std::int64_t cost); // for the offer to buy more
};

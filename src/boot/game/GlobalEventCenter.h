// The listeners that no screen owns: they drive the millisecond timers, log uncaught errors, report files that cannot
// be loaded, and pause and resume the game around its time in the background. They last for the run.
#pragma once

struct GlobalEventCenter {
    static void startGlobalListeners();
};

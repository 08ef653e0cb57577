// A function that runs once: when it is executed, or some native frames after that.
// Disposing or destroying it before then cancels the run.
#pragma once

#include "engine/base/Handler.h"

class CallBack : public Owner {
public:
    explicit CallBack(Handler<> function, bool delayed = false) : function(std::move(function)), delayed(delayed) {}

    void execute();
    void dispose() { function = {}; }

    int delayFrame = 1;

private:
    void run() { std::exchange(function, {})(); }

    Handler<> function;
    bool delayed;
};

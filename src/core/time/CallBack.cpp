/*
 * Runs the function at once, or leaves that to GlobalEnterFrame after delayFrame frames.
 */
#include "core/time/CallBack.h"

#include "core/time/GlobalEnterFrame.h"

void CallBack::execute() {
    if (delayed)
        GlobalEnterFrame::addFrameDelayCallBack(delayFrame, {this, &CallBack::run});
    else
        run();
}

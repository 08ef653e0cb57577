/*
 * Decides from counters shared by the whole program whether a drawing can wait.
 */
#include "engine/display/EndlessMotion.h"

namespace {

int underWay = 0;
int framesWaited = 0;
bool otherChanges = false;

} // namespace

EndlessMotion::EndlessMotion(bool endless) : endless(endless) {
    underWay += endless;
}

EndlessMotion::~EndlessMotion() {
    underWay -= endless;
}

void EndlessMotion::noteChange() {
    if (underWay == 0)
        otherChanges = true;
}

bool EndlessMotion::mayWait() {
    // With three frames per step, the counts 1 and 2 wait and 3 draws; another change draws at
    // once.
    if (!otherChanges && ++framesWaited < framesPerStep)
        return true;
    otherChanges = false;
    framesWaited = 0;
    return false;
}

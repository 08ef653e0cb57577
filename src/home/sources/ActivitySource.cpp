/*
 * Passes questions about timed activities on to the one provided source, and answers false while
 * there is none.
 */
#include "home/sources/ActivitySource.h"

namespace {

const ActivitySource* provided = nullptr;

} // namespace

bool ActivitySource::activityIsBegin(int activityId) {
    return provided && provided->isRunning(activityId);
}

bool ActivitySource::isActivityOpenById(int activityId) {
    return provided && provided->isNotEnded(activityId);
}

void ActivitySource::provide(const ActivitySource* source) {
    provided = source;
}

ActivitySource::~ActivitySource() {
    // A source that was replaced earlier must not clear the pointer to its successor.
    if (provided == this)
        provided = nullptr;
}

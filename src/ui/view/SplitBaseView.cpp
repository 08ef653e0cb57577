/*
 * Stores whether a view is open and sends the event even if the status was the same. A locked view
 * throws before anything changes.
 */
#include "ui/view/SplitBaseView.h"

#include <stdexcept>

void SplitBaseView::splitBorn() {
    split(SPLIT_BORN, "should not splitBorn a lock view~!");
}

void SplitBaseView::splitBack() {
    split(SPLIT_BACK, "should not splitBack a lock view~!");
}

void SplitBaseView::split(int newStatus, const char* refusal) {
    if (locked)
        throw std::logic_error(refusal);
    status = newStatus;
    dispatchEventWith(SPLIT_COMPLETED);
}

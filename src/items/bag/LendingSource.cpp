/*
 * Remembers the current source of loans without owning it.
 */
#include "items/bag/LendingSource.h"

namespace {

const LendingSource* provided = nullptr;

} // namespace

bool LendingSource::isLent(int mercId) {
    return provided && provided->secondsOnLoan(mercId) > 0;
}

void LendingSource::provide(const LendingSource* source) {
    provided = source;
}

// Only the current source clears the pointer, so destroying a replaced one leaves its successor in
// place.
LendingSource::~LendingSource() {
    if (provided == this)
        provided = nullptr;
}

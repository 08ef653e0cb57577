/*
 * Reports a missing control with its reason, by an exception or in the error log.
 */
#include "ui/view/Control.h"

#include "core/log/SLOG.h"

#include <stdexcept>

void MissingControl::raise() const {
    throw std::runtime_error(reason.empty() ? "A control is used before it was looked up" : reason);
}

void MissingControl::log() const {
    if (!mayStillCome)
        SLOG::ERROR(reason);
}

#include "ui/view/Control.h"

#include <stdexcept>

void throwMissingControl(const std::string& reason) {
    throw std::runtime_error(reason.empty() ? "A control is used before it was looked up" : reason);
}

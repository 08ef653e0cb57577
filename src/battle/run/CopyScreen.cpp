/*
 * Gives access to the battle screen, made on demand by a registered function.
 */
#include "battle/run/CopyScreen.h"

#include <stdexcept>

namespace {

void (*maker)() = nullptr;

} // namespace

CopyScreen& CopyScreen::get() {
    if (!provider() && maker)
        maker();
    // Checked again, since the maker may be absent.
    if (!provider())
        throw std::logic_error("the battles have no screen");
    return *provider();
}

void CopyScreen::setMaker(void (*make)()) {
    maker = make;
}

// The probe module, a real shared object that is built beside the tests, signed with a key that is then trusted.
// Its entry sets the variable PROBE_ENTERED to its edition, and loading it at all sets PROBE_LOADED.
#pragma once

#include "engine/base/Bytes.h"

#include <string>

Bytes signedProbe(const std::string& edition = "first"); // or "second"

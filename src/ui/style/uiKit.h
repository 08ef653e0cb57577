// What every screen needs before it can be built: the UI atlas, the style sheet and the bitmap font.
// They are loaded once, at start, and kept for the run.
#pragma once

#include "engine/base/Handler.h"

namespace uiKit {

// Asks the file loader for their five files and calls `ready` once all are in their places. A file that cannot be
// read is reported by the file loader, and `ready` does not come.
void load(Handler<> ready);

} // namespace uiKit

// What each system wants of a window that draws by OpenGL. For `Window` alone.
#pragma once

namespace windowSystem {

struct OpenGl {
    const char* name;
    int profile, majorVersion, minorVersion;
};
extern const OpenGl openGl; // the least that the client draws with

int roomForTitleBar(); // in the units of the monitor's size

// Graphics drivers make tables once and never free them; unloaded with the window, they would lose them.
void keepDriversLoaded();

} // namespace windowSystem

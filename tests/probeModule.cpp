// A tiny code module for the tests of loading, built in two editions. It tells through the environment what ran.
#include "engine/modules/Modules.h"

#include <cstdlib>

extern "C" {

const char* probeEdition = EDITION;

void enterProbe(ModuleRoot& root) {
    setenv("PROBE_ENTERED", probeEdition, 1);
    root = make<EventDispatcher>();
}

// So that it can stand in for the main view's module.
void enterMainViewShell(ModuleRoot& root) {
    enterProbe(root);
}
}

[[gnu::constructor]] static void noteLoading() {
    setenv("PROBE_LOADED", "yes", 1);
}

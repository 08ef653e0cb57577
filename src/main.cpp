// The client's program: a window with the loader in it. Everything else arrives as code modules.
#include "boot/loader/GameLoader.h"
#include "boot/loader/buildSettings.h"
#include "engine/app/Application.h"
#include "engine/modules/Modules.h"
#include "engine/system/heap.h"

#include <cstdio>

// The public half of the key that signs the modules. The build writes its definition.
extern const ByteView moduleKey;

int main() try {
    heap::prepare();
    Application& application = Application::getInstance();
    application.open(buildSettings::displayName);
    Modules::getInstance().trust(moduleKey);
    GameLoader::start();
    return application.run();
} catch (const std::exception& error) {
    std::fprintf(stderr, "corvallin: %s\n", error.what());
    return 1;
}

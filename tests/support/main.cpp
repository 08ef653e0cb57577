// Every test process runs headless, with folders of its own that are removed when it ends.
#include "engine/files/Folders.h"
#include "engine/system/Desktop.h"
#include "engine/system/heap.h"
#include "support/WatchedDisk.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

#include <cstdlib>

int main(int argc, char** argv) {
    heap::prepare(); // as the client does
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    unsetenv("DISPLAY"); // else SDL looks for that display's message bus, whose library leaks when it finds none
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    setenv("XDG_DATA_HOME", (scratchFolder() / "data").c_str(), 1);
    setenv("XDG_DOCUMENTS_DIR", (scratchFolder() / "documents").c_str(), 1);
    setenv("XDG_CACHE_HOME", (scratchFolder() / "cache").c_str(), 1);
    unsetenv("CORVALLIN_SYSTEM");
    unsetenv("CORVALLIN_SCREEN");
    unsetenv("CORVALLIN_CHANNEL");

    // The pack is built beside the folder of the test programs.
    std::string& install = Folders::getInstance().install;
    install = std::filesystem::path(install + "../pack/").lexically_normal();
    Desktop::getInstance().browser = {};
    Disk::replace(std::make_shared<UnflushedDisk>());

    testing::InitGoogleMock(&argc, argv);
    const int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(scratchFolder(), ignored);
    return result;
}

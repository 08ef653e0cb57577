// Every test process runs headless, with folders of its own that are removed when it ends.
#include "engine/files/Folders.h"
#include "engine/system/Desktop.h"
#include "engine/system/heap.h"
#include "support/WatchedDisk.h"
#include "support/scratch.h"
#include "support/wordings.h"

#include <gmock/gmock.h>

int main(int argc, char** argv) {
    heap::prepare(); // as the client does
    setVariable("SDL_VIDEODRIVER", "offscreen");
    removeVariable("DISPLAY"); // else SDL looks for that display's message bus, whose library leaks when it finds none
    setVariable("SDL_AUDIODRIVER", "dummy");
    setVariable("XDG_DATA_HOME", (scratchFolder() / "data").string());
    setVariable("XDG_DOCUMENTS_DIR", (scratchFolder() / "documents").string());
    setVariable("XDG_CACHE_HOME", (scratchFolder() / "cache").string());
    removeVariable("CORVALLIN_SYSTEM");
    removeVariable("CORVALLIN_SCREEN");
    removeVariable("CORVALLIN_CHANNEL");

    Folders::getInstance().install = (buildFolder() / "pack/").string();
    Desktop::getInstance().browser = {};
    Disk::replace(std::make_shared<UnflushedDisk>());
    leaveOutWordings();

    testing::InitGoogleMock(&argc, argv);
    const int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(scratchFolder(), ignored);
    return result;
}

// Every test process runs headless, with folders of its own that are removed when it ends.
#include "support/scratch.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <unistd.h>

const std::filesystem::path& scratchFolder() {
    static const std::filesystem::path folder = [] {
        std::string pattern = std::filesystem::temp_directory_path() / "corvallin-test-XXXXXX";
        if (!mkdtemp(pattern.data()))
            throw std::runtime_error("cannot make " + pattern);
        return pattern;
    }();
    return folder;
}

int main(int argc, char** argv) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    setenv("XDG_DATA_HOME", (scratchFolder() / "data").c_str(), 1);
    setenv("XDG_DOCUMENTS_DIR", (scratchFolder() / "documents").c_str(), 1);
    setenv("XDG_CACHE_HOME", (scratchFolder() / "cache").c_str(), 1);

    testing::InitGoogleMock(&argc, argv);
    const int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(scratchFolder(), ignored);
    return result;
}

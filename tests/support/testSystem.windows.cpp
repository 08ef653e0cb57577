#include "support/testSystem.h"

#include <process.h>
#include <stdlib.h>

namespace fs = std::filesystem;

void setVariable(const char* name, const std::string& value) {
    _putenv_s(name, value.c_str());
}

void removeVariable(const char* name) {
    _putenv_s(name, "");
}

fs::path makeScratchFolder() {
    const fs::path folder = fs::temp_directory_path() / ("corvallin-test-" + std::to_string(_getpid()));
    fs::remove_all(folder); // of an earlier process with this number
    fs::create_directories(folder);
    return folder;
}

fs::path buildFolder() {
    return CORVALLIN_BUILD_FOLDER;
}

// A link needs a right that few users have.
void putLink(const fs::path& place, const fs::path& target) {
    fs::copy(target, place, fs::copy_options::recursive);
}

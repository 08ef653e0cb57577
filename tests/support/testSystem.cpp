/*
 * Does on a POSIX system, with /proc for the program's own path, what the tests need from it.
 */
#include "support/testSystem.h"

#include <cstdlib>

namespace fs = std::filesystem;

void setVariable(const char* name, const std::string& value) {
    setenv(name, value.c_str(), 1);
}

void removeVariable(const char* name) {
    unsetenv(name);
}

fs::path makeScratchFolder() {
    std::string pattern = fs::temp_directory_path() / "corvallin-test-XXXXXX";
    // mkdtemp writes the name it has chosen over the X's, so it needs the string's own buffer.
    if (!mkdtemp(pattern.data()))
        throw std::runtime_error("cannot make " + pattern);
    return pattern;
}

fs::path buildFolder() {
    // From build/bin/tests two steps up lead to build.
    return fs::read_symlink("/proc/self/exe").parent_path().parent_path();
}

void putLink(const fs::path& place, const fs::path& target) {
    fs::create_symlink(target, place);
}

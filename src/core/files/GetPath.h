// The rule that joins the update to the game: a file is looked for in storage first, then in the install folder.
// Paths may come from downloaded tables: one that would lead out of its folder throws `FileError`.
#pragma once

#include <string>

struct GetPath {
    static std::string truePath(std::string_view path);   // in storage when it exists there, else as installed
    static std::string nativePath(std::string_view path); // in storage
    static std::string SDCardPath(std::string_view path); // among the files that outlast an installation

    // From the first "Assets" on; the whole path when it has none.
    static std::string relativelyPath(std::string_view path);
};

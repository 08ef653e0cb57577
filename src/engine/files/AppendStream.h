// A file that grows while the client runs, as a log does. It is open for as long as its holder keeps it.
// What was appended is in the file when the call returns.
#pragma once

#include "engine/files/Descriptor.h"

class AppendStream {
public:
    // Starts with an empty file and makes missing folders. Both throw `FileError`.
    explicit AppendStream(const std::string& path) : file(Descriptor::forWriting(path, files::Access::Usual)) {}
    void append(std::string_view text) { file.write(asBytes(text)); }

private:
    Descriptor file;
};

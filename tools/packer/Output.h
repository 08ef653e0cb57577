// A folder that the packer fills. Files that did not change are not touched, and what an earlier run
// wrote but this one did not is removed at the end. Files of other makers are left alone.
#pragma once

#include "engine/base/Bytes.h"

#include <set>
#include <string>

class Output {
public:
    explicit Output(const std::string& folder) : folder(folder + '/') {}

    void write(const std::string& name, ByteView bytes); // throws for a name given twice
    void finish();

private:
    std::string folder;
    std::set<std::string> written;
};

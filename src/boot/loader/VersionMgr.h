// The version of every file that an update has brought, by its path in the resource store. It stays with the loader,
// so that the update screen, which fills it, and the game see the same one.
#pragma once

#include "engine/data/Value.h"

struct VersionMgr {
    using Dictionary = std::map<std::string, Value>; // versions are only ever compared for equality

    static std::optional<Dictionary> versionDic; // unset when the update had no need to read one
};

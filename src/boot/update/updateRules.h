// Which of the resource store's files this system and channel take, where they go, and how far the update is.
// Plain functions over the keys of the version dictionary.
#pragma once

#include "boot/loader/VersionMgr.h"

namespace updateRules {

// False for a key that would lead out of storage or pose as a version file.
bool isAcceptable(std::string_view key);

// True when the file has changed, and is the most specific one that the store has for this system and channel.
bool isWanted(const std::string& key, const VersionMgr::Dictionary& store, const VersionMgr::Dictionary& stored);

// An override is saved in the place of the file that it overrides.
std::string_view storagePath(std::string_view key);

// `ofCurrentFile` is how much has arrived of the download under way, from 0 to 1.
double fraction(int saved, int total, double ofCurrentFile);

} // namespace updateRules

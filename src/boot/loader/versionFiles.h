// The two version files, as the packer writes them and the update reads and stores them: one number for the whole
// asset tree ("main_.ver") and a version for each file ("main.ver").
#pragma once

#include "boot/loader/VersionMgr.h"

namespace versionFiles {

constexpr std::size_t numberSize = 4;

Bytes encodeNumber(std::uint32_t number);
std::optional<std::uint32_t> decodeNumber(ByteView bytes);        // from the first four; nothing when there are fewer
std::optional<std::uint32_t> numberIn(const std::string& folder); // nothing when its file is missing or too short

Bytes encodeDictionary(const VersionMgr::Dictionary& versions);
std::optional<VersionMgr::Dictionary> decodeDictionary(ByteView bytes); // nothing for anything else

} // namespace versionFiles

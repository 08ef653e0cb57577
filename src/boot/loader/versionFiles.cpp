#include "boot/loader/versionFiles.h"

#include "core/config/ConfigManager.h"
#include "engine/data/compression.h"
#include "engine/data/valueCheck.h"
#include "engine/files/files.h"

namespace versionFiles {

Bytes encodeNumber(std::uint32_t number) {
    return {std::uint8_t(number >> 24), std::uint8_t(number >> 16), std::uint8_t(number >> 8), std::uint8_t(number)};
}

std::optional<std::uint32_t> decodeNumber(ByteView bytes) {
    if (bytes.size() < numberSize)
        return std::nullopt;
    std::uint32_t number = 0;
    for (const std::uint8_t byte : bytes.first(numberSize))
        number = number << 8 | byte;
    return number;
}

std::optional<std::uint32_t> numberIn(const std::string& folder) {
    return decodeNumber(files::tryRead(folder + ConfigManager::MAX_VER_FILE_NAME).value_or(Bytes()));
}

Bytes encodeDictionary(const VersionMgr::Dictionary& versions) {
    return compression::deflate(Value(Value::Object(versions.begin(), versions.end())).encode());
}

std::optional<VersionMgr::Dictionary> decodeDictionary(ByteView bytes) {
    constexpr std::size_t largestDictionary = 4 * 1024 * 1024, largestTree = 6 * 1024 * 1024; // some 50,000 files
    const std::optional<Bytes> inflated = compression::inflate(bytes, largestDictionary);
    if (!inflated || !isSafeToReadWithin(*inflated, largestTree))
        return std::nullopt;
    const std::optional<Value> value = Value::decode(*inflated);
    if (!value || value->kind() != Value::Kind::Object)
        return std::nullopt;
    return VersionMgr::Dictionary(value->object().begin(), value->object().end());
}

} // namespace versionFiles

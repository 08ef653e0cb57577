/*
 * Keeps the server list in one compressed file, as an encoded value with the list under a single
 * key. `write` encodes and then deflates, and `read` undoes this in reverse, so the two have to
 * change together.
 */
#include "login/serverListCache.h"

#include "core/files/FileUtil.h"
#include "core/files/GetPath.h"
#include "core/log/SLOG.h"
#include "engine/data/compression.h"
#include "engine/files/files.h"
#include "login/jsonLists.h"

namespace {

constexpr std::string_view listKey = "serverList";
// Bounds the size after inflating, 4,194,304 bytes, so a small file can't unpack into an enormous
// one.
constexpr std::size_t largestCache = 4 * 1024 * 1024;

std::string cacheFile() {
    return GetPath::SDCardPath("server_list.data");
}

} // namespace

std::optional<Value::Array> serverListCache::read() {
    // A missing file is normal, as on a first start, and is not logged as damage.
    if (!FileUtil::exist(cacheFile()))
        return std::nullopt;
    // Failure to read, inflate or decode, or a value without an array under the key, ends at the
    // one warning below.
    if (const auto stream = files::tryRead(cacheFile()))
        if (const auto bytes = compression::inflate(*stream, largestCache))
            if (const auto cache = Value::decode(*bytes); cache && (*cache)[listKey].kind() == Value::Kind::Array)
                return objectsOf((*cache)[listKey]);
    SLOG::WARN("server_list.data is damaged and is ignored");
    return std::nullopt;
}

void serverListCache::write(const Value::Array& servers) {
    Value cache;
    cache.set(listKey, servers);
    // Encoding, compressing and saving all lie inside the `try`, so a standard exception from them
    // is logged and doesn't reach the caller.
    try {
        FileUtil::quietSave(compression::deflate(cache.encode()), cacheFile());
    } catch (const std::exception& error) {
        SLOG::ERROR(std::string("the server list is not cached: ") + error.what());
    }
}

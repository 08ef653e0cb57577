// Unpacks the installation's archive into storage, in slices between which the screen is drawn. One for the process.
// The version number is held back to the end, so an unpacking that was cut short is done again at the next start.
#pragma once

#include "core/files/storedFiles.h"
#include "engine/base/EventDispatcher.h"
#include "engine/data/ZipReader.h"
#include "engine/loop/Timer.h"

namespace FirstRunEvent {
constexpr std::string_view UNZIP_PROGRESS = "evt_unzip_progress"; // the fraction of entries done; the last is 1
constexpr std::string_view UNZIP_FAILED = "evt_unzip_failed";     // nothing follows
} // namespace FirstRunEvent

class UnzipMgr : public EventDispatcher {
public:
    static constexpr const char* ZipFileName = storedFiles::installedArchive;
    static constexpr Millis TIME_CELL = 50; // between slices, and the length of one

    static UnzipMgr& getInstance();

    // In the order of their use.
    static bool IsNeedUnzipAssets(); // the installation is newer than what storage holds
    bool openArchive();              // false when it is missing or broken: storage is better left as it is then
    void emptyStorage();
    void Start();
    bool saveMaxVerFile(); // false when it cannot be written

    Handler<std::string_view> logFunc;

private:
    UnzipMgr() = default;

    void runSlice();
    void unpack(const ZipEntry& entry);
    void end();
    void log(const std::string& text) const { logFunc("UnzipMgr:" + text); }

    std::optional<ZipReader> archive;
    std::size_t entriesLeft = 0;
    std::optional<Bytes> versionFile;
    Timer timer;
};

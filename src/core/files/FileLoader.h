// Reads the asset tree by relative paths ("Assets/..."), the updated copy before the installed one, and keeps what
// it read until that is cleared. One for the run; listeners subscribe on the loader itself.
#pragma once

#include "core/files/CommonLoader.h"

#include <map>
#include <optional>

// Smaller is sooner; within a level the newest request goes first. URGENT reads at once, beside the queue, and
// never decodes.
namespace Loadlevel {
constexpr int URGENT = 0, HIGHT = 1, MID = 2, LOW = 3, LOWER = 4, LOWEST = 5;
constexpr int MIN = URGENT, MAX = LOWEST;
} // namespace Loadlevel

class FileLoader : public EventDispatcher {
public:
    using Completion = Handler<const LoadedFile&>;

    static constexpr std::string_view COMPLETE = "complete";     // a LoadedFile that no completion function waited for
    static constexpr std::string_view LOAD_ERROR = "LOAD_ERROR"; // the relative path, after the last attempt
    static constexpr std::string_view ALL_COMPLETE = "ALL_COMPLETE";

    static FileLoader& getInstance();
    static Handler<std::string_view> debugFun;

    // Takes an http(s) address too. A cached path is answered inside this call, unless it is to be decoded: into
    // a picture or, after its signature is checked, a running code module. After a failure `callBack` goes on
    // waiting for the next load of the path.
    void load(std::string_view path, const Completion& callBack = {}, int level = Loadlevel::MID, bool decode = false);

    // At once: the channel's own version of the file, else the system's, else the plain one. Throws `FileError`.
    SharedBytes readFile(std::string_view path);

    // A small file among those that outlast an installation. A missing one reads as empty.
    SharedBytes ReadOrSaveSDFile(std::string_view path);
    SharedBytes ReadOrSaveSDFile(std::string_view path, Bytes data);

    bool isExist(std::string_view path) const;           // in the cache, exactly so
    bool hasStorage(std::string_view path) const;        // in the cache, from its "Assets" on
    SharedBytes getStorage(std::string_view path) const; // likewise; else null
    bool clearFileStorage(std::string_view path);        // whether it was cached
    void clearAllFileStorage();                          // drops the waiting completion functions too

private:
    struct Request {
        std::string path;
        bool decode = false;
        int repeats = 0;
    };
    struct Waiter {
        Completion callBack;
        bool wantsDecoded;
    };

    FileLoader();

    void wait(const std::string& url, const Waiter& waiter);
    void answer(const LoadedFile& file, bool decoded);
    void readUrgently(const std::string& path);
    void startNext();
    void startCurrent();
    void onRead(const SharedBytes& bytes);
    void onCommonLoaded(Event& event);
    void onReadFailed();
    void onDecodeFailed();
    void finish(const LoadedFile& file);
    void giveUp();

    std::array<std::vector<Request>, Loadlevel::MAX + 1> queues;
    std::optional<Request> current;
    int urgentReads = 0;
    CommonLoader common;
    std::map<std::string, SharedBytes, std::less<>> cache;
    std::map<std::string, std::vector<Waiter>> waiting;
};

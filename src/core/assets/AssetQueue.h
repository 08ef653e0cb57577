// The one queue of asset files: each is loaded once, one at a time, and reported to every group that waits for it.
// The asset manager owns it. What becomes of a file's content is the business of `AssetReader`.
#pragma once

#include "core/assets/AssetReader.h"
#include "core/assets/EnqueueNorm.h"
#include "engine/base/Event.h"
#include "engine/loop/Timer.h"

#include <deque>
#include <optional>

class AssetQueue : public Owner {
public:
    // `stored` runs after each file, before the groups hear of it.
    AssetQueue(AssetStore& store, Handler<std::string_view> stored);

    const Ref<EnqueueNorm>& currentGroup();
    void add(const EnqueueNorm::Entry& file); // to the current group
    void start();                             // closes that group
    void abandon(std::string_view path);      // only the file being loaded; its groups fail

    bool isNeeded(std::string_view asset) const; // by a group that has not finished
    bool awaitsFileOf(std::string_view asset) const;
    void markLoaded(std::string_view asset); // for one that came from no file
    void forget(std::string_view asset);     // its files are loaded anew when next asked for
    void clear();

private:
    struct File {
        std::string asset;
        bool loaded = false;
    };

    void scheduleNext();
    void loadNext();
    void onLoaded();
    void onUnusable(const std::string& reason);
    void onLoadError(Event& event);

    AssetReader reader;
    Handler<std::string_view> stored;
    std::map<std::string, File, std::less<>> filesByPath;
    std::deque<EnqueueNorm::Entry> waiting;
    std::optional<EnqueueNorm::Entry> loading;
    Timer pause;
    Ref<EnqueueNorm> current;
    std::vector<Ref<EnqueueNorm>> groups;
};

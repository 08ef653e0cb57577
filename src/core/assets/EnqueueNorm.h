// The files that one caller asked the asset manager for. The manager keeps the group until all have loaded or one has
// failed, so the caller need not: `assets.enqueue(path)->setProgress({this, &View::onProgress}); assets.loadQueue();`
#pragma once

#include "engine/base/Handler.h"

#include <string>
#include <vector>

class EnqueueNorm {
public:
    struct Entry {
        std::string asset; // the file's path
        std::string name;  // its asset name
    };

    // Gets the share of files that have loaded, and 1 at the end: inside this call when nothing is missing,
    // and never when a file fails.
    void setProgress(Handler<double> callback);

    // The same for those who care only for the end.
    void whenLoaded(const Handler<>& callback);

    // Runs in place of the end when one of the files cannot be loaded: inside this call if that has happened already.
    void whenFailed(const Handler<>& callback);
    void fail();

    void appendEnqueueObj(const Entry& entry); // one entry for each path
    void copyEnqueueTo(EnqueueNorm& other);    // takes the other group's entries over

    // One file of this asset has loaded. True when the group has finished.
    bool completeSource(std::string_view name);

    bool finished() const { return entries.empty(); }
    bool waitsFor(std::string_view name) const;

    // A group holds on to all that it asked for, loaded already or not, until it has finished.
    void need(const std::string& name) { needed.push_back(name); }
    bool needs(std::string_view name) const;

private:
    std::vector<Entry> entries;
    std::vector<std::string> needed;
    std::size_t size = 0;
    Handler<double> progress;
    Handler<> onFailure;
    bool failed = false;
};

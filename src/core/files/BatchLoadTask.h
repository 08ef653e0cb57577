// Loads lists of files that are asked for by notification, one list at a time, and reports each file and the end.
// One for the run. A batch with a file that fails, or that names a code module, is dropped and never reports its end.
#pragma once

#include "core/files/LoadedFile.h"
#include "engine/base/Event.h"

#include <deque>

// The payload of "Event_RequestLoadTask".
struct BatchRequest {
    std::string id;
    std::vector<std::string> list; // relative paths; pictures are decoded
};

// The payload of "Event_ItemLoadComplete".
struct BatchItemLoaded {
    std::string id;
    LoadedFile file;
};

// The payload of "Event_AllLoadComplete".
struct BatchLoaded {
    std::string id;
};

class BatchLoadTask : public Owner {
public:
    static BatchLoadTask& getInstance();

    void onRegist(); // starts listening, with no batch
    void onRemove();

private:
    BatchLoadTask() = default;

    void onRequest(Event& event);
    void loadNextFile();
    void onLoaded(const LoadedFile& file);
    void onLoadError(Event& event);
    void finishBatch();
    void dropBatch();
    void startNextBatch();
    bool isAwaited(const std::string& url) const;

    std::deque<BatchRequest> batches; // the first is the one that runs
    bool running = false;
};

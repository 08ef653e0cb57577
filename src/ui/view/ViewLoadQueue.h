// The one queue through which module views load layouts, atlases and pictures: one request at a time, oldest first, but
// what is out of sight last. It lives for the whole run. A request starts inside the call while the queue is idle; one
// whose handlers have all ended before its turn loads nothing.
#pragma once

#include "engine/base/Event.h"

#include <deque>
#include <vector>

class DisplayObject;
struct LoadedFile;

class ViewLoadQueue : public Owner {
public:
    struct Request {
        std::vector<std::string> paths;        // one layout, or any number of files for the asset manager
        Handler<const LoadedFile&> readLayout; // makes it a layout's request
        Handler<> loaded;                      // the assets stay only if this takes references on them
        Handler<> ended;                       // last of all, after a failure too
        const DisplayObject* viewer = nullptr; // what shows the asset; it lives for as long as the handlers
        bool busy = false;                     // may show the busy indicator
    };

    static ViewLoadQueue& getInstance();

    void add(Request request);

private:
    ViewLoadQueue();

    void advance();
    void bringNextToFront();
    void start();
    void onAssetsLoaded();
    void onLoadError(Event& event);
    void end(const Handler<const Request&>& deliver = {});

    std::deque<Request> requests; // the running one first
    Ref<Owner> running;           // owns the handlers that wait for its files
    bool advancing = false;
};

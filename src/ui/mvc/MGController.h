// The base of every feature's controller: it listens to the server and to "open" notifications, and owns the views.
// Each feature keeps its own instance; all living ones are listed, so that one sweep reaches them.
#pragma once

#include "engine/base/EventDispatcher.h"

class CustomSocket;

class MGController : public EventDispatcher {
public:
    ~MGController() override;

    // Opens the feature's main view. The request is the notification that asked for it, or null.
    virtual void openView(const Event* /*request*/) {}
    virtual void dispose() {}             // releases what the controller itself holds
    virtual void disposeViewResource() {} // disposes and forgets its views
    virtual void disposeStatic() {}       // drops its listeners and its singleton

    // In the order in which the controllers were made. One that is made meanwhile waits for the next sweep.
    static void disposeMgViewRes();
    static void disposeMgStatics();

    CustomSocket& _Socket;

protected:
    MGController();
};

// The base of every feature's controller: it listens to the server and to "open" notifications, and owns the views.
// All living ones are listed, so that one sweep reaches them. Handlers are given as `{this, ...}` and end with it.
//
//     class MailCtrl : public Controller<MailCtrl> {
//     public:
//         MailCtrl() { _Socket.addCmdListener(1407, {this, &MailCtrl::onLetters}); }
//         void requestLetters() { send(1407); }
//     };
#pragma once

#include "engine/base/EventDispatcher.h"
#include "net/Asked.h"
#include "net/Message.h"
#include "ui/mvc/Singleton.h"

class CustomSocket;

class MGController : public EventDispatcher {
public:
    ~MGController() override;

    // Opens the feature's main view. The request is the notification that asked for it, or null.
    virtual void openView(const Event* /*request*/) {}
    virtual void dispose() {}             // releases what the controller itself holds
    virtual void disposeViewResource() {} // disposes and forgets its views

    // Calls `dispose` and ends its listeners. A singleton is destroyed, and the next `getInstance` makes a new one.
    void disposeStatic();

    // In the order in which the controllers were made. One that is made meanwhile waits for the next sweep.
    static void disposeMgViewRes();
    static void disposeMgStatics();

    CustomSocket& _Socket;

protected:
    MGController();

    Asked send(int cmd, const Message& value = {});       // as `CustomSocket::sendMessage`
    Asked sendAnyway(int cmd, const Message& value = {}); // the next tap doesn't wait for its answer
};

template <class T>
using Controller = Singleton<T, MGController>;

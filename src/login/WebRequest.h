// The login's two web services: the log of how far a device got, and the server list.
// One for the run; it owns the requests that are under way.
#pragma once

#include "engine/http/HttpRequest.h"

#include <list>

class WebRequest : public Owner {
public:
    enum Step { GameLoaded = 1, ChannelLoggedIn, NoRoleYet, RoleArrived };
    static constexpr int serverListType = 1;

    static WebRequest& getInstance();

    // Nothing after the last step has been sent, and nothing without `ConfigManager::logUrl`.
    void sendRecord(int step);

    // The reply goes to ServerList::list, its cache file and LoginProxy. Other types than the list's do nothing.
    void requestNotic(int type);

private:
    WebRequest() = default;

    void onServerList(HttpReply& reply);

    int lastStep = 0;
    std::list<HttpRequest> listRequests;
};

/*
 * Starts the game server and the web services together and points a client at both. The server
 * list given to the web services sends clients to the port of the game server, and clientConfig
 * names the web addresses in turn.
 */
#include "practice/PracticeServer.h"

#include "practice/dataFiles.h"
#include "practice/rules/Dice.h"

#include <random>

namespace {

std::string serverList(int gamePort) {
    Value servers = dataFiles::read("web/servers.json");
    for (Value& server : servers.editArray()) {
        server.set("ip", "127.0.0.1");
        server.set("port", gamePort);
    }
    return servers.toJson();
}

} // namespace

// game is declared before web, so its port is known when the server list is made. Swapping the two
// members would break that.
PracticeServer::PracticeServer(std::string storeFolder, int webPort)
    : web(std::move(storeFolder), serverList(game.port()), webPort) {}

std::string PracticeServer::clientConfig() const {
    const std::pair<std::string, const char*> services[] = {
        {"WebRootPointer", WebServices::pointerPath},
        {"KernalVerPointer", WebServices::versionPath},
        {"ListServer", WebServices::listServerPath},
        {"logUrl", "/"},
        {"PayServer", ""},
    };
    std::string xml = "<xml>\n";
    for (const auto& [key, path] : services)
        xml += "  <" + key + ">" + web.address(path) + "</" + key + ">\n";
    return xml + "</xml>\n";
}

// It moves only the two starting counters, so it has to come before play begins in the world.
void PracticeServer::shuffle() {
    Dice dice(std::random_device{}());
    for (const std::string_view counter : {"nextDice", "runCount"})
        game.world.startWith(counter, dice.below(1'000'000));
}

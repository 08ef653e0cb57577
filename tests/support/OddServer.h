// The practice server in a mood of its own, as real ones have: it answers late, loses links without a word, leaves
// keep-alives out or answers them too early, pushes scripts before they are asked for, and sends them before the state
// of their scene. All else comes in order.
#pragma once

#include "engine/loop/Timer.h"
#include "practice/game/GameServer.h"

#include <map>
#include <random>

class OddServer : public Owner {
public:
    static constexpr Millis longestDelay = 2500;

    OddServer(GameServer& game, std::mt19937& dice);

    std::string mood() const;
    Millis delay() const { return lateness; } // of its answers, once the game has been told to wait so long

    void loseTheLinkAfter(Millis time); // if it ever does
    void keepTheLink() { linksDeath.stop(); }
    Millis lostALinkAt() const { return linkDiedAt; }

    int sceneOfBattle(std::uint32_t battleId) const; // for which it has made that battle

private:
    enum class Echoes { all, few, none, early };

    void serve(Session& session, const Request& request);
    void serveFight(Session& session, const Request& request);
    void echo(Session& session, const Request& keepAlive);
    void pushScript(Session& session, int scene);
    void noteBattles(Session& session);

    GameServer& game;
    const Millis lateness;
    const Echoes echoes;
    const bool losesLinks, pushesScripts, sendsScriptsFirst;

    int keepAlives = 0;
    int pushedScene = 0; // whose script the client has on this link, or will have
    std::vector<Bytes> lateStates;
    std::map<std::uint32_t, int> scenes;
    Timer linksDeath;
    Millis linkDiedAt = 0;
};

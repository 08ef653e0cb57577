/*
 * Intercepts every request to the practice server and answers it by a mood that the dice settle
 * once, in the constructor. `serve` sorts the requests: keep-alives go to `echo`, scenes and
 * scripts to `serveFight`, and others are served as usual, after which a newly granted scene may
 * have its script pushed. `pushedScene` and `lateStates` carry what was sent too early or held
 * back from one request to the next, and a login clears both.
 */
#include "support/OddServer.h"

#include "battle/run/StepEventInfo.h"
#include "battle/run/copyRules.h"
#include "engine/base/findIn.h"
#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"
#include "net/wire/FrameReader.h"
#include "practice/rules/runs.h"
#include "practice/stageTables.h"

namespace {

constexpr int loginCommand = 100, keepAliveCommand = 106, scriptCommand = 2000, sceneCommand = 2002;

int grantedScene(Session& session) {
    return session.state()["lastFight"]["granted"].toInt();
}

bool isBattle(int eventType) {
    return eventType == StepEventInfo::TYPE_BATTLE || eventType == StepEventInfo::TYPE_HAND_BATTLE;
}

int commandOf(const Bytes& frame) {
    FrameReader reader;
    reader.append(frame);
    return reader.next().value().cmd;
}

// True only for a request for a scene whose rule makes the client ask for the script separately.
// The body is read as a number only when the command is that of a scene.
bool isScriptAskedForAfter(const Request& request) {
    const CopyVo* copy = request.cmd == sceneCommand ? stageTables::copy(request.as<Int16>().value) : nullptr;
    return copy && copyRule(copy->type).asksForScript;
}

} // namespace

// The lateness is 0, 833, 1666 or 2500 ms. Members are initialised in the order of their
// declaration, so the dice are rolled in that order, and the same seed gives the same mood.
OddServer::OddServer(GameServer& game, std::mt19937& dice)
    : game(game), lateness(dice() % 4 * longestDelay / 3), echoes(static_cast<Echoes>(dice() % 4)),
      losesLinks(dice() % 2), pushesScripts(dice() % 2), sendsScriptsFirst(dice() % 2) {
    CustomSocket::getInstance().echoes().onLinkClosed(); // to the client it is another one
    game.intercept = [this](Session& session, const Request& request) {
        serve(session, request);
        return true;
    };
}

std::string OddServer::mood() const {
    constexpr const char* echoed[] = {"each keep-alive", "few keep-alives", "no keep-alive", "keep-alives at once"};
    return "answers " + std::to_string(lateness) + " ms late, and " + echoed[static_cast<int>(echoes)] +
           (losesLinks ? ", loses links" : "") + (pushesScripts ? ", pushes scripts early" : "") +
           (sendsScriptsFirst ? ", sends scripts before their scenes" : "");
}

void OddServer::loseTheLinkAfter(Millis time) {
    if (losesLinks)
        linksDeath.start(time, {this, [this] {
                                    game.dropInSilence();
                                    linkDiedAt = EventLoop::getInstance().now();
                                }});
}

int OddServer::sceneOfBattle(std::uint32_t battleId) const {
    return valueIn(scenes, battleId);
}

void OddServer::serve(Session& session, const Request& request) {
    switch (request.cmd) {
    case keepAliveCommand: return echo(session, request);
    case loginCommand:
        // What was pushed or held back before this login belongs to the former link and must not
        // reach the new one.
        pushedScene = 0;
        lateStates.clear();
        return session.serve(request);
    case sceneCommand:
        // The script of this scene is with the client already, so only the state follows. The last
        // run must still be of that scene, otherwise the request is served in full. The mark is
        // cleared, so it counts for one request.
        if (pushedScene == request.as<Int16>().value && pushedScene == runs::last(session)->plan.copy.id) {
            pushedScene = 0;
            return session.send(sceneCommand, fight::sceneOf(runs::last(session)->plan));
        }
        [[fallthrough]];
    case scriptCommand: return serveFight(session, request);
    }
    // The session does not tell what a request granted, so the granted scene is compared before
    // and after it.
    const int grantedBefore = grantedScene(session);
    session.serve(request);
    if (const int scene = grantedScene(session); pushesScripts && scene != grantedBefore)
        pushScript(session, scene);
}

void OddServer::echo(Session& session, const Request& keepAlive) {
    constexpr int keepAlivesForOneEcho = 3;
    // Of the few, the third, sixth and ninth keep-alives are echoed. `Echoes::none` fits neither
    // branch and leaves the client without an answer.
    if (echoes == Echoes::early)
        game.sendAhead(frameOf(keepAliveCommand, {}));
    else if (echoes == Echoes::all || (echoes == Echoes::few && ++keepAlives % keepAlivesForOneEcho == 0))
        session.serve(keepAlive);
}

// As if the client had asked for the scene. When it does, it hears only how the scene stands.
void OddServer::pushScript(Session& session, int scene) {
    const CopyVo* copy = stageTables::copy(scene);
    if (!copy || copyRule(copy->type).asksForScript)
        return;
    // The body is the scene's number in two bytes, the high one first: 1001 becomes 3 and 233.
    serveFight(session, {sceneCommand, {static_cast<std::uint8_t>(scene >> 8), static_cast<std::uint8_t>(scene)}});
    // The scene is marked as pushed only if serving the request has used up its grant.
    if (grantedScene(session) == 0)
        pushedScene = scene;
}

void OddServer::serveFight(Session& session, const Request& request) {
    for (Bytes& frame : game.withhold([&] { session.serve(request); })) {
        // A scene's state followed by its script goes out the other way round: 2002, 2000 becomes
        // 2000, 2002. If the client has yet to ask for the script, the state waits in `lateStates`
        // until that later request.
        const bool isLate = sendsScriptsFirst && commandOf(frame) == sceneCommand;
        isLate ? lateStates.push_back(std::move(frame)) : game.sendBytes(frame);
    }
    if (!isScriptAskedForAfter(request)) // it has been sent, or refused
        for (const Bytes& state : std::exchange(lateStates, {}))
            game.sendBytes(state);
    noteBattles(session);
}

void OddServer::noteBattles(Session& session) {
    // Battles of earlier runs stay in the map, so `sceneOfBattle` can still be asked about them
    // after a new run has begun.
    if (const fight::Run* run = runs::last(session))
        for (const SCMD20000Event& event : run->script.c_events)
            if (isBattle(event.b_type.value))
                scenes[event.c_key] = run->plan.copy.id;
}

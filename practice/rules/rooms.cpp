/*
 * Plays a lobby of two-seat rooms in which the cast stand in for other people. Each kind of room
 * has its own lobby in the session's memory, filled on first use. What the others do comes through
 * one pending step per lobby: `later` sets it, and `callOff` cancels it. Creating and joining go
 * through `leave` first, so the player sits in one room of a kind at most. `sendIn` grants the
 * fight and tells the client, and `list` takes up after a reconnection whatever was waiting.
 */
#include "practice/rules/rooms.h"

#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/runs.h"
#include "practice/rules/worldChat.h"
#include "practice/sampleTables.h"

#include <algorithm>
#include <map>
#include <utility>

namespace {

using rooms::Kind;
using rooms::Room;

// The cast needs at least two more players than there are computer rooms: one guest who is seated
// already and one who answers the player.
constexpr int computerRooms = 4, difficulties = 3, guildChat = 2;
constexpr std::string_view roomGone = "That room is gone.";
constexpr int secondsToJoin = 3, secondsToGetReady = 2, secondsToResume = 2;

struct Lobby {
    std::vector<Room> listed;
    int made = 0; // rooms so far
    // A timer remembers this number and does nothing if it has changed since.
    int turn = 0; // rises whenever what was due is called off
    void (*due)(Session&, const Kind&) = nullptr;
    bool isSentIn = false; // its player has been told of a fight, in the room where he still is
};

using Lobbies = std::map<const Kind*, Lobby>;

// The cast, nearest to the player's level first. The first are captains, and the two after them guests.
std::vector<int> neighbours(Session& session) {
    const int level = session.state()["role"]["c_level"].toInt();
    std::vector<cast::Player> players = cast::players();
    // Equal distances keep the cast's order. For a player of level 30, level 29 comes before level
    // 34.
    std::ranges::stable_sort(players, {}, [level](const cast::Player& one) { return std::abs(one.level - level); });
    std::vector<int> ids;
    std::ranges::transform(players, std::back_inserter(ids), &cast::Player::id);
    return ids;
}

Room& open(Lobby& lobby, const Kind& kind, int captain, int difficulty) {
    // Ids come from a counter that does not go down, so a dissolved room's id is not given out
    // again. The returned reference lasts until the list next changes.
    return lobby.listed.emplace_back(Room{kind.firstId + lobby.made++, difficulty, {captain}});
}

Lobby& lobbyOf(Session& session, const Kind& kind) {
    // The key is the address of the kind, so each kind must be one lasting object and not a copy.
    return session.inMemory<Lobbies>()[&kind];
}

Lobby& filledLobby(Session& session, const Kind& kind) {
    Lobby& lobby = lobbyOf(session, kind);
    // Asks for rooms ever made, not rooms listed, so a lobby is filled once even if its rooms have
    // gone since.
    if (lobby.made > 0)
        return lobby;
    const std::vector<int> near = neighbours(session);
    // The four rooms get difficulties 1, 2, 3 and 1.
    for (int place = 0; place < computerRooms; ++place)
        open(lobby, kind, near[place], place % difficulties + 1);
    // The last room is full from the start. Its guest is neighbour 5, counted from 0; neighbour 4
    // is left free for `guestArrives`. The invitation below is for the first room, which has a
    // seat.
    lobby.listed.back().players.push_back(near[computerRooms + 1]);
    const std::string place = kind.invitationType == worldChat::teamBattleInvitation ? "team battle" : "hero hall";
    worldChat::invite(session, near.front(), "A seat is free in my " + place + " room. Who comes?", kind.invitationType,
                      lobby.listed.front().id);
    return lobby;
}

Room* ownRoom(Session& session, const Kind& kind) {
    for (Room& room : lobbyOf(session, kind).listed)
        if (std::ranges::count(room.players, guilds::playerId(session)) > 0)
            return &room;
    return nullptr;
}

Room* ledRoom(Session& session, const Kind& kind) {
    Room* room = ownRoom(session, kind);
    // The captain is the first in the list of players.
    return room && room->players.front() == guilds::playerId(session) ? room : nullptr;
}

// The id is passed by value, because the room it was read from is destroyed here.
void dissolve(Session& session, const Kind& kind, int roomId) {
    std::erase_if(lobbyOf(session, kind).listed, [roomId](const Room& room) { return room.id == roomId; });
    kind.tellGone(session, roomId);
}

void guestGetsReady(Session& session, const Kind& kind) {
    // The room is there: whatever takes the player out of it calls this step off first.
    kind.tellReady(session, *ownRoom(session, kind));
}

void guestArrives(Session& session, const Kind& kind) {
    Room& room = *ownRoom(session, kind);
    // The neighbour right after the captains, who sits in none of the computer rooms.
    room.players.push_back(neighbours(session)[computerRooms]);
    kind.tellRoom(session, room);
    rooms::later(session, kind, secondsToGetReady, guestGetsReady);
}

void tellFight(Session& session, const Kind& kind) {
    if (!runs::isGranted(session, kind.scene)) // he has entered it meanwhile
        return;
    lobbyOf(session, kind).isSentIn = true;
    kind.tellFight(session);
}

const OnLoggedIn beginAfresh([](Session& session) { session.inMemory<Lobbies>().clear(); });

} // namespace

rooms::Player rooms::player(Session& session, int id) {
    // An id that is not in the cast is taken for the player himself.
    if (const cast::Player* one = cast::find(id))
        return {id, one->name, one->head, one->level, heroes::lineUpOf(*one).fightPoint()};
    const int power = heroes::lineUpOf(session).fightPoint();
    const Value& role = session.state()["role"];
    return {id, role["a_userName"].toText(), role["f_headIcon"].toInt(), role["c_level"].toInt(), power};
}

// The client asks after every reconnection. The timer of what was due has ended with the old link, and a fight may have
// been told to a link that was dead already.
const std::vector<Room>& rooms::list(Session& session, const Kind& kind) {
    const Lobby& lobby = lobbyOf(session, kind);
    // Looked at before the lobby is filled. The step is handed over by value, since `later` clears
    // `due` before setting it again. A fight already told is told again while its grant is still
    // unused.
    if (lobby.due || (lobby.isSentIn && runs::isGranted(session, kind.scene)))
        later(session, kind, secondsToResume, lobby.due ? lobby.due : tellFight);
    return filledLobby(session, kind).listed;
}

const Room* rooms::own(Session& session, const Kind& kind) {
    return ownRoom(session, kind);
}

const Room* rooms::ownOrRefuse(Session& session, const Kind& kind) {
    const Room* room = ownRoom(session, kind);
    if (!room)
        session.refuse(roomGone);
    return room;
}

bool rooms::leadsOne(Session& session, const Kind& kind) {
    return ledRoom(session, kind) != nullptr;
}

int rooms::partner(Session& session, const Kind& kind) {
    if (const Room* room = own(session, kind))
        for (const int id : room->players)
            if (id != guilds::playerId(session))
                return id;
    // Stands for nobody: no room, or no second player in it.
    return 0;
}

void rooms::create(Session& session, const Kind& kind, int difficulty) {
    leave(session, kind);
    kind.tellRoom(session, open(filledLobby(session, kind), kind, guilds::playerId(session), difficulty));
}

void rooms::join(Session& session, const Kind& kind, int roomId) {
    // The old room is given up even if the new one then refuses. It must come before the search,
    // since dissolving a room moves the others in the list.
    leave(session, kind);
    std::vector<Room>& listed = filledLobby(session, kind).listed;
    const auto room = std::ranges::find(listed, roomId, &Room::id);
    if (room == listed.end() || room->players.size() > 1)
        return session.refuse(room == listed.end() ? roomGone : "That room is full.");
    room->players.push_back(guilds::playerId(session));
    // The count towards the captain's limit starts again with each new guest.
    room->fights = 0;
    kind.tellRoom(session, *room);
}

void rooms::invite(Session& session, const Kind& kind, int channel, const std::string& words) {
    const Room* room = ledRoom(session, kind);
    if (!room)
        return session.refuse("You have no free seat to offer.");
    if (room->players.size() > 1) // the news of his mate was lost with a link
        return kind.tellRoom(session, *room);
    const int me = guilds::playerId(session);
    if (channel != guildChat)
        worldChat::invite(session, me, words, kind.invitationType, room->id);
    else if (guilds::ownOrRefuse(session))
        guilds::post(session, {.who = me, .type = kind.invitationType, .text = words, .param = room->id});
    else
        return;
    later(session, kind, secondsToJoin, guestArrives);
}

void rooms::getReady(Session& session, const Kind& kind) {
    const Room* room = ownOrRefuse(session, kind);
    // Meant for a guest in a computer's room. A step already pending means the countdown is
    // running, and a second press does not start it again.
    if (!room || ledRoom(session, kind) || lobbyOf(session, kind).due)
        return;
    kind.tellReady(session, *room);
    // The computer captain starts the fight when the countdown ends.
    later(session, kind, sampleTables::systemValue(kind.countdownValue),
          [](Session& same, const Kind& ofRoom) { ofRoom.start(same); });
}

// A captain takes the whole room with him, guest included. A guest joined last, so dropping the
// last player removes him.
void rooms::leave(Session& session, const Kind& kind) {
    callOff(session, kind);
    if (const Room* led = ledRoom(session, kind))
        dissolve(session, kind, led->id);
    else if (Room* room = ownRoom(session, kind))
        room->players.pop_back();
}

void rooms::countFight(Session& session, const Kind& kind) {
    Room* room = ownRoom(session, kind);
    // Counts the fights in any own room, but goes on just when the player is a guest and the
    // captain's limit is reached exactly. With a limit of 3, the third fight ends the partnership.
    if (!room || ++room->fights != kind.captainsFights || ledRoom(session, kind))
        return;
    // A copy, because `dissolve` destroys the room while its captain and difficulty are still
    // needed.
    const Room gone = *room;
    callOff(session, kind);
    dissolve(session, kind, gone.id);
    // The same captain opens a new room of the same difficulty, with a new id and a free seat.
    open(lobbyOf(session, kind), kind, gone.players.front(), gone.difficulty);
}

int rooms::removePartner(Session& session, const Kind& kind) {
    Room* room = ledRoom(session, kind);
    const int removed = room ? partner(session, kind) : 0;
    if (removed != 0) {
        // The pending step may be this guest getting ready, so it goes before he does.
        callOff(session, kind);
        room->players.pop_back();
    }
    return removed;
}

// One step waits at a time, and a new one replaces the old. The old timer still fires, but finds
// another turn: set at turn 4 and called off by `leave`, it meets 5 and does nothing.
void rooms::later(Session& session, const Kind& kind, int seconds, void (*work)(Session&, const Kind&)) {
    callOff(session, kind);
    // Set after `callOff`, which would clear it. The turn below is likewise read after it was
    // raised.
    lobbyOf(session, kind).due = work;
    session.later(seconds * 1000, {nullptr, [&session, &kind, turn = lobbyOf(session, kind).turn] {
                                       // `due` is emptied before the work runs, so the work can
                                       // set the next step itself, as `guestArrives` does.
                                       if (Lobby& lobby = lobbyOf(session, kind); lobby.turn == turn && lobby.due)
                                           std::exchange(lobby.due, nullptr)(session, kind);
                                   }});
}

void rooms::sendIn(Session& session, const Kind& kind) {
    // The order matters: `callOff` clears the mark that `tellFight` sets, and `tellFight` stays
    // silent without the grant.
    callOff(session, kind);
    runs::grant(session, kind.scene);
    tellFight(session, kind);
}

// Also forgets that a fight was told, so `list` will not repeat it.
void rooms::callOff(Session& session, const Kind& kind) {
    Lobby& lobby = lobbyOf(session, kind);
    ++lobby.turn;
    lobby.due = nullptr;
    lobby.isSentIn = false;
}

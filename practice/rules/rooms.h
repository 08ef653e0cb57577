// The rooms of two players, for the team battles and the hero hall alike: four with computer captains, one of them
// full, and the player's own. They outlast a link, but not a login. Each feature says how it speaks of them.
#pragma once

#include <string>
#include <vector>

class Session;

namespace rooms {

struct Room {
    int id = 0;
    int difficulty = 1;       // where the feature has one
    std::vector<int> players; // the captain first
    int fights = 0;
};

struct Kind {
    int firstId;
    int invitationType; // of its chat lines
    int countdownValue; // the system value with the seconds from "ready" to the start
    int captainsFights; // after so many a computer captain dissolves his room; 0 for never
    void (*tellRoom)(Session&, const Room&);
    void (*tellReady)(Session&, const Room&);
    void (*tellGone)(Session&, int roomId);
    void (*start)(Session&); // for a computer captain
    int scene;               // where the room fights
    void (*tellFight)(Session&);
};

struct Player {
    int id = 0;
    std::string name;
    int head = 0, level = 0, power = 0;
};
Player player(Session& session, int id); // one of the cast, or the account

const std::vector<Room>& list(Session& session, const Kind& kind);
const Room* own(Session& session, const Kind& kind); // or null
const Room* ownOrRefuse(Session& session, const Kind& kind);
bool leadsOne(Session& session, const Kind& kind);
int partner(Session& session, const Kind& kind); // or 0

// Each tells the client what has become of it, or refuses.
void create(Session& session, const Kind& kind, int difficulty = 1);
void join(Session& session, const Kind& kind, int roomId);
void invite(Session& session, const Kind& kind, int channel, const std::string& words); // somebody comes and gets ready
void getReady(Session& session, const Kind& kind);
void leave(Session& session, const Kind& kind);
void countFight(Session& session, const Kind& kind); // once its result is confirmed

// Into the room's fight. A player who comes back without having entered it is told of it again.
void sendIn(Session& session, const Kind& kind);

int removePartner(Session& session, const Kind& kind); // gives his id for the caller to tell, or 0

// One thing at a time is due in the player's room: the next, or any change of its players, calls it off.
void later(Session& session, const Kind& kind, int seconds, void (*work)(Session&, const Kind&));
void callOff(Session& session, const Kind& kind);

} // namespace rooms

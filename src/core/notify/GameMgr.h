// What the game is busy with, as a set of statuses that lasts for the whole run.
// Every change of the set sends "evt_game_stat_chg".
#pragma once

class GameMgr {
public:
    enum Status { IDLE, INTO_COPY, INTO_STORY, MINOR_FIGHT };

    static void AddStatus(Status status);
    static void DelStatus(Status status);
    static bool InStatus(Status status);
    static bool InScene() { return InStatus(INTO_COPY) || InStatus(INTO_STORY); }
};

// The copy types, as the `type` column of a copy row holds them.
#pragma once

struct SceneType {
    static constexpr int COPY = 1; // an ordinary stage
    static constexpr int BOSS_TEST = 2;
    static constexpr int STORY = 3;
    static constexpr int PVP = 4;
    static constexpr int BOSS_ATTACK = 5; // a discovered boss
    static constexpr int WORLD_BOSS = 6;
    static constexpr int YAOSHI = 7; // a key-maze
    static constexpr int GEMCOPY = 8;
    static constexpr int HZCOPY = 9; // the emblem tower
    static constexpr int GUILD_BATTLE = 10;
    static constexpr int FALSE_BATTLE = 11;   // the introduction
    static constexpr int YING_LING_DIAN = 12; // the hero hall
    static constexpr int GUILD_BOSS = 13;
    static constexpr int ARENA = 14;
    static constexpr int CAVE = 15;
    static constexpr int ROOM_BATTLE = 16;
    static constexpr int RUNE = 17;
    static constexpr int MYS = 18; // the mysterious treasure
    static constexpr int TEAM_BATTLE = 19;
};

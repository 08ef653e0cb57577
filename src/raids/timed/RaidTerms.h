// What tells the world boss and the guild boss apart: their commands, system values and texts, by number.
#pragma once

struct RaidTerms {
    int copyType;
    const char* awardTable;
    bool asksWithAByte; // a request that has nothing to say carries a 0, or else no body

    struct {
        int boss, attack, result, score, ranks, coolDown, clear;
    } commands;

    struct {
        int clearPrice, autoClearVip, autoFightVip;
        int autoFightLevel; // 0: any level will do
    } values;

    struct {
        int endsIn, startsIn, closed, slain; // without `slain`, the player may attack a boss that is down
        int askToClear, noCoolDown;
        int vipNeeded, askAutoClear, askToEndModes, modesEnded;
        int afterRank;
    } texts;
};

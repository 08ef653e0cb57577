// How the copy types differ at their entry and at their end.
#pragma once

enum class RunEnd {
    // At once.
    leaveScreen,
    hideScreen,
    featureResultAtOnce, // see runResults.h
    caveFinish,
    // A second later, and only while the player is watching.
    result,
    featureResult,
    introduction,
};

struct CopyRule {
    bool asksForScript = false; // else the server pushes it
    bool needsEnergy = false;
    RunEnd end = RunEnd::result;
    bool endsUnseen = false; // at once, since its feature soon leads into the next; others end on the home page

    bool endsAtOnce() const { return end < RunEnd::result; }
};

CopyRule copyRule(int copyType);

// The type in whose style the copy screen shows a copy to a player of this level.
int shownCopyType(int copyType, int playerLevel);

// The gate before a tab's page: the two towers open with their features, the guild chat with a guild.
// The content area asks it; it keeps nothing.
#pragma once

class PanelJumpJudage {
public:
    static bool canOpen(int key); // when it refuses, it has told the player why
};

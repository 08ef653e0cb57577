// What the main buttons ask about boss raids. Their room derives from it and provides itself at start;
// until then the player is in no such battle.
#pragma once

class BossSceneSource {
public:
    static bool isInScene(); // the current battle scene is the world boss's or the guild boss's, with the player in it
    static void provide(const BossSceneSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~BossSceneSource();
    virtual bool isFightingBoss() const = 0;
};

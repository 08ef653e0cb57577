// What the main screen asks about the arena. The arena's model derives from it and provides itself at start;
// until then the arena has not started.
#pragma once

class ArenaSource {
public:
    static bool isStartArena();
    static bool hasCompetency();                    // the player has a rank in it
    static void provide(const ArenaSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~ArenaSource();
    virtual bool hasStarted() const = 0;
    virtual bool isRanked() const = 0;
};

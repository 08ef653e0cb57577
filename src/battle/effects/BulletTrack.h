// Bullets that fly from one point to another. The first to arrive ends the flight of all, and so does the track's end.
#pragma once

#include "battle/effects/Bullet.h"

struct BulletFlight {
    int effectId = 0;
    Point from, to; // in the parent
    double seconds = 0;
    int bulletNum = 1;
    double interval = 0; // between two bullets
};

class BulletTrack : public Owner {
public:
    ~BulletTrack() override { stop(); }

    void start(Sprite& parent, const BulletFlight& flight, const Handler<>& arrived);
    void stop(); // without the callback

private:
    std::vector<Ref<Bullet>> bullets;
};

// A walk to one screen, named after it: `TEST_F(Screen, home) { login(); }`. Where it ends, the screen may have
// no blemish (see support/blemishes.h), the news may hide no button and no picture may be free for eviction.
// `tools/peek --screen home out.png` takes its picture, `tools/peek --room items out.png` those of a file or folder.
// With CORVALLIN_LARGEST set, the server answers with the longest names and the largest figures:
// `CORVALLIN_LARGEST=1 ./check -L screens` looks at all of them, the windows too. Only copyBoss, heroLevelUpTip
// and forgeWithoutGold can't get there then.
// Each records its longest frame since the login, and the login's processor time, for the benchmarks.
#pragma once

#include "Walk.h"

class Screen : public Walk {
protected:
    // The veteran's heroes.
    static constexpr int vesper = 2, isolde = 3, zephyr = 4, marina = 5, bramble = 6, flurry = 9, coach = 42;

    Screen();
    void TearDown() override;

    void login(Realm realm, bool closeBulletins = true);
    void login(bool closeBulletins = true) { login(Realm::level18, closeBulletins); }
    void loginAndOpen(int panelKey); // a content page, with time for its cells to come

    Millis timeToSettle = 1000; // for fades and cells; a screen that doesn't last sets less

private:
    void tapTwice(); // in place of the look at the screen, for `tools/doubletap`
};

// A walk to one screen, named after it: `TEST_F(Screen, home) { login(); }`. Where it ends, no text may be a gap in
// the language table, no file may have failed to load and no picture may be free for eviction.
// `tools/peek --screen home out.png` takes its picture.
#pragma once

#include "Walk.h"

class Screen : public Walk {
protected:
    Screen();

    void TearDown() override;

    void loginAndOpen(int panelKey); // a content page, with time for its cells to come

    Millis timeToSettle = 1000; // for fades and cells; a screen that doesn't last sets less

private:
    std::vector<std::string> failedFiles;
};

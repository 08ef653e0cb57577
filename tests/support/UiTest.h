// The base of tests of screens and widgets: the layers stand, and the pack's UI atlas, style sheet and font are loaded.
#pragma once

#include "support/ControlTest.h"

class UiTest : public ControlTest {
protected:
    UiTest();

    // Has the asset manager load these paths, and waits for them.
    void loadAssets(const std::vector<std::string>& paths);

    // A layout of the test's own, by its path below "Assets/Ui/". Nothing is written in for it: no `visible`, no scale.
    static void putLayout(const std::string& path, std::string_view xmlText);
};

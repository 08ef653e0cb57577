// The base of tests of screens and widgets: the layers stand, and the pack's UI atlas, style sheet and font are loaded.
// Controls are found by name among those that the player can see, the one drawn last first.
#pragma once

#include "support/EngineTest.h"

class UiTest : public EngineTest {
protected:
    UiTest();

    Ref<DisplayObject> findShown(std::string_view name) const; // null when no such control shows
    Ref<DisplayObject> shown(std::string_view name) const;     // throws instead, which fails the test
    bool isShown(std::string_view name) const { return findShown(name) != nullptr; }
    std::string textOf(std::string_view name) const; // of a label, a button or an input

    // These wait for the control, and `expectText` for its text.
    using EngineTest::tap;
    void tap(std::string_view name);
    void expectText(std::string_view name, std::string_view text);
    Ref<DisplayObject> waitFor(std::string_view name);

    // Lets time pass, frames included, until `done`: for loads and fades. False after `limit`.
    [[nodiscard]] bool passUntil(const std::function<bool()>& done, Millis limit = 5000);

    // Has the asset manager load these paths, and waits for them.
    void loadAssets(const std::vector<std::string>& paths);

    // A layout of the test's own, by its path below "Assets/Ui/". Nothing is written in for it: no `visible`, no scale.
    static void putLayout(const std::string& path, std::string_view xmlText);
};

// The base of tests that use a screen as a player does.
// Controls are found by name among those that the player can see, the one drawn last first.
#pragma once

#include "support/EngineTest.h"

class ControlTest : public EngineTest {
protected:
    Ref<DisplayObject> findShown(std::string_view name) const; // null when no such control shows
    Ref<DisplayObject> shown(std::string_view name) const;     // throws instead, which fails the test
    bool isShown(std::string_view name) const { return findShown(name) != nullptr; }
    std::string textOf(std::string_view name) const; // of a label, a button or an input
    bool isGreyedOut(std::string_view button) const;

    // These wait for the control, and `expectText` for its text.
    using EngineTest::tap;
    void tap(std::string_view name);
    void expectText(std::string_view name, std::string_view text);
    Ref<DisplayObject> waitFor(std::string_view name);

    // Lets time pass, frames included, until `done`: for loads and fades. False after `limit`.
    [[nodiscard]] bool passUntil(const std::function<bool()>& done, Millis limit = 5000);
};

// The base of tests of content pages: the content area stands where the HUD puts it, and hears content notifications
// and tab counts. A test makes its feature's controller, then calls `openPage`.
#pragma once

#include "support/UiTest.h"

class ContentView;

class ContentTest : public UiTest {
protected:
    ContentTest();
    ~ContentTest() override;

    // Sends the content notification, and waits for the page and for the tabs. Throws when the page does not come.
    Ref<ContentView> openPage(int type, int key);
    Ref<ContentView> waitForPage(int key);
    int pageOnShow() const; // its key; 0 before the first

    void tapTab(int key);
    std::vector<int> selectedTabs() const; // the keys of those that look selected

private:
    class Host;
    Ref<Host> host;
};

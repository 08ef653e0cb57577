// The two pages of the test content type: a plain one, and one that tries a background, the confirm button and its
// tab's badge. TestContentCtrl holds them.
#pragma once

#include "pages/ContentView.h"

class TestContentView : public ContentView {
protected:
    void init() override;
};

class TestContentView2 : public ContentView {
protected:
    void init() override;
    void onInitView() override;
};

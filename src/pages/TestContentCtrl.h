// Answers the two tabs of the test content type, which try out the content area without any feature.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class TestContentView;
class TestContentView2;

class TestContentCtrl : public Controller<TestContentCtrl> {
public:
    TestContentCtrl();

private:
    PageSlot<TestContentView> plainPage;
    PageSlot<TestContentView2> badgePage;
};

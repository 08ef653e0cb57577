#include "pages/TestContentCtrl.h"

#include "engine/base/singleton.h"
#include "pages/TestContentView.h"

TestContentCtrl& TestContentCtrl::getInstance() {
    static auto& instance = forever(new TestContentCtrl);
    return instance;
}

TestContentCtrl::TestContentCtrl() : plainPage(PopKey::UI_TEST), badgePage(PopKey::UI_TEST_2) {}

/*
 * Gives each test page a slot bound to its own key.
 */
#include "pages/TestContentCtrl.h"

#include "core/display/PopKey.h"
#include "pages/TestContentView.h"

TestContentCtrl::TestContentCtrl() : plainPage(PopKey::UI_TEST), badgePage(PopKey::UI_TEST_2) {}

/*
 * Builds two trial pages from the same layout file. The second adds its own settings and uses two
 * of the layout's buttons to send counts for its tab, so the badge is changed by the same
 * notification that features use.
 */
#include "pages/TestContentView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"

namespace {

constexpr std::string_view layoutFile = "testContent.ui";
constexpr int welcomeText = 294;

void sendCount(int count) {
    // The count is addressed by type and key, so it always goes to the second page's tab.
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{.type = ContentType::TYPE_TEST, .key = PopKey::UI_TEST_2, .msgNum = count});
}

} // namespace

void TestContentView::init() {
    ContentView::init();
    setUiRPath(layoutFile);
}

void TestContentView2::init() {
    ContentView::init();
    setBackgroundKey(1);
    setBtnStyle(ContentBtnType::BTN_SURE);
    setUiRPath(layoutFile);
}

void TestContentView2::onInitView() {
    setText("_M_txt_welcome", LanguageConfig::Get(welcomeText));
    hide("_M_cvs_bg");
    bindTouchEvent("_T_btn_t", {this, [] { sendCount(99); }});
    // Sending 0 takes off the badge that the other button's 99 put on.
    bindTouchEvent("_L_btn_l", {this, [] { sendCount(0); }});
}

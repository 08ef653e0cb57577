/*
 * Lays text inputs over the labels of the layout and sends what they hold to the server in one
 * message. The inputs are built once, in `onInitView`, and `onOpen` relies on them being there.
 */
#include "home/settings/BugReportView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "net/records/settings.h"
#include "tips/warn.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int promptText = 352, thanksText = 353, titleText = 1318, phoneText = 1319, sendText = 1320, closeText = 634;
constexpr std::size_t longestReport = 100, longestNumber = 15;

} // namespace

void BugReportView::init() {
    PopWindow::init();
    setUp({.key = PopKey::BUG_REPORT,
           .layout = "setting/setting_bugreport.ui",
           .style = PopManager::WIN_TYPE_PART_SCREEN1,
           .veil = Veil::dark,
           .closeButton = "_N_btn_gb",
           .closeText = closeText});
}

void BugReportView::onInitView() {
    setText("_N_label_bt", LanguageConfig::Get(titleText));
    setText("_N_label_tele", LanguageConfig::Get(phoneText));

    content = HintedInput::over(*t("_N_label_content"), LanguageConfig::Get(promptText));
    content->name = "reportInput";
    content->maxChars = longestReport;
    content->setMultiline(true);
    // The label gave the input its place and is hidden, or its own text would show through
    // beneath.
    hide("_N_label_content");
    phone = numberInputOver("_N_label_telenum", "phoneInput");
    messenger = numberInputOver("_N_label_qqnum", "messengerInput");

    bindButton("_N_btn_fs", sendText, {this, &BugReportView::_N_btn_fsTouchHandler});
}

Ref<TextInput> BugReportView::numberInputOver(std::string_view label, std::string_view inputName) {
    Ref<TextInput> input = TextInput::over(*t(label));
    input->name = inputName;
    input->maxChars = longestNumber;
    return input;
}

// Puts the hint back in the report at each opening; the two number fields aren't touched.
void BugReportView::onOpen() {
    content->showHint();
}

// The record is filled by position, so report, phone and messenger must keep this order. The
// thanks appear at once, without waiting for an answer from the server.
void BugReportView::_N_btn_fsTouchHandler() {
    CustomSocket::getInstance().sendMessage(9010, CCMD9010{0, content->text(), phone->text(), messenger->text()});
    warn(thanksText);
    close();
}

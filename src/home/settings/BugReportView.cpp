#include "home/settings/BugReportView.h"

#include "core/assets/ColorImageMgr.h"
#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "net/records/settings.h"
#include "ui/modal/TipsManager.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int promptText = 352, thanksText = 353, titleText = 1318, phoneText = 1319, sendText = 1320, closeText = 634;
constexpr std::size_t longestReport = 100, longestNumber = 15;
constexpr double veilAlpha = 0.8;

} // namespace

void BugReportView::init() {
    PopContainer::init();
    setKey(PopKey::BUG_REPORT);
    PopManager::getInstance().registerChildPopcon(PopKey::MAINVIEW, key());
    const auto veil =
        ColorImageMgr::getColorImage(StageProxy::UI_WIDTH, StageProxy::UI_HEIGHT, ColorImageMgr::ALPHA_BLACK_FF);
    veil->setAlpha(veilAlpha);
    addChild(veil);
    setUiRPath("setting/setting_bugreport.ui");
}

void BugReportView::onInitView() {
    setText("_N_label_bt", LanguageConfig::Get(titleText));
    setText("_N_label_tele", LanguageConfig::Get(phoneText));
    setText("_N_btn_fs", LanguageConfig::Get(sendText));
    setText("_N_btn_gb", LanguageConfig::Get(closeText));

    content = HintedInput::over(*t("_N_label_content"), LanguageConfig::Get(promptText));
    content->name = "reportInput";
    content->maxChars = longestReport;
    content->setMultiline(true);
    hide("_N_label_content");
    phone = numberInputOver("_N_label_telenum", "phoneInput");
    messenger = numberInputOver("_N_label_qqnum", "messengerInput");

    bindTouchEvent("_N_btn_fs", {this, &BugReportView::_N_btn_fsTouchHandler});
    bindTouchEvent("_N_btn_gb", {this, &BugReportView::_N_btn_gbTouchHandler});
}

Ref<TextInput> BugReportView::numberInputOver(std::string_view label, std::string_view inputName) {
    Ref<TextInput> input = TextInput::over(*t(label));
    input->name = inputName;
    input->maxChars = longestNumber;
    return input;
}

void BugReportView::setIsPop(bool open) {
    PopContainer::setIsPop(open);
    const bool isAnotherAccount = std::exchange(writerId, AccountInfo::id) != AccountInfo::id;
    if (!content)
        return;
    if (open)
        content->showHint();
    else
        content->setText("");
    if (isAnotherAccount) {
        phone->setText("");
        messenger->setText("");
    }
}

void BugReportView::_N_btn_fsTouchHandler() {
    if (!isPop())
        return; // a second tap, while the window fades out
    CustomSocket::getInstance().sendMessage(9010, CCMD9010{0, content->text(), phone->text(), messenger->text()});
    TipsManager::show("WarnTip", LanguageConfig::Get(thanksText));
    setIsPop(false);
}

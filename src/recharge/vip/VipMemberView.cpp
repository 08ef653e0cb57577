/*
 * Lets the player type two numbers and sends them together. The inputs are laid over labels of the
 * layout once, get their starting texts at each opening, and are read when the player confirms,
 * after which the window closes.
 */
#include "recharge/vip/VipMemberView.h"

#include "core/tables/LanguageConfig.h"
#include "engine/text/TextInput.h"
#include "vip/VipManager.h"

namespace {

constexpr int messengerText = 1847, telephoneText = 1848;
constexpr std::size_t longestNumber = 15;

} // namespace

void VipMemberView::init() {
    PopWindow::init();
    setUp({.layout = "vip/vip_member.ui", .layer = PopLayer::tips, .veil = Veil::dark, .closeButton = "_N_btn_no"});
}

void VipMemberView::onInitView() {
    messenger = numberInputOver("_N_label_QQ_info");
    telephone = numberInputOver("_N_label_tel_info");
    messenger->name = "messenger";
    telephone->name = "telephone";
    bindTouchEvent("_N_btn_yes", {this, &VipMemberView::send});
}

Ref<TextInput> VipMemberView::numberInputOver(std::string_view labelName) {
    const Ref<TextInput> input = TextInput::over(*t(labelName));
    // Numbers are kept as text limited to digits, so leading zeros survive and a plus sign or a
    // space can't be typed.
    input->allowedCharacters = "0123456789";
    input->maxChars = longestNumber;
    return input;
}

void VipMemberView::onOpen() {
    messenger->setText(LanguageConfig::Get(messengerText));
    telephone->setText(LanguageConfig::Get(telephoneText));
}

void VipMemberView::send() {
    VipManager::getInstance().reqSaveHighVIPInfo(messenger->text(), telephone->text());
    close();
}

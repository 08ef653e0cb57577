#include "recharge/overseas/IngameChargeView.h"

#include "core/tables/LanguageConfig.h"
#include "recharge/overseas/PDovrelRechargeMgr.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int numberPrompt = 1932, passwordPrompt = 1933;
constexpr double letterSize = 25;
constexpr std::size_t longestCardNumber = 25, longestPassword = 18;
constexpr std::string_view passwordCharacters =
    "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789$#@%&*(){}[]=|~.,_!";

} // namespace

void IngameChargeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchase_card.ui");
}

void IngameChargeView::onInitView() {
    number = inputOver("_N_label_card2", numberPrompt, longestCardNumber);
    number->name = "cardNumber";
    password = inputOver("_N_label_pw2", passwordPrompt, longestPassword);
    password->name = "cardPassword";
    password->allowedCharacters = passwordCharacters;
    password->focusIn.add({this, [this] { password->setDisplayAsPassword(true); }});
    password->focusOut.add({this, [this] { password->setDisplayAsPassword(!password->typed().empty()); }});

    bindTouchEvent("_N_btn_charge",
                   {this, [this] {
                        PDovrelRechargeMgr::getInstance().reqOrderId(1, {number->text(), password->text()});
                    }});
}

Ref<HintedInput> IngameChargeView::inputOver(std::string_view labelName, int promptText, std::size_t longest) {
    const Ref<HintedInput> input = HintedInput::over(*t(labelName), LanguageConfig::Get(promptText));
    input->setFontSize(letterSize);
    input->setHAlign(HAlign::center);
    input->hintReturns = true;
    input->maxChars = longest;
    return input;
}

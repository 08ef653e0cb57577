/*
 * Shows a message whose colour follows the words in it. Text, colour and hint are kept in members,
 * since they may be set before the layout is there; `onInitView` then applies them.
 */
#include "tips/WarnTip.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "ui/view/centring.h"

namespace {

constexpr int successWord = 308, failureWord = 309;

std::uint32_t keywordColor(std::string_view message) {
    const auto holds = [&](int word) { return message.find(LanguageConfig::Get(word)) != message.npos; };
    // Success is looked for first, so a message that holds both words is green.
    if (holds(successWord))
        return Color::COLOR_GREEN;
    return holds(failureWord) ? Color::COLOR_RED : Color::COLOR_WHITE;
}

} // namespace

void WarnTip::init() {
    ModuleBaseView::init();
    splittable = false;
    touchable = false; // A tap falls through to the mask, which closes the tip.
    setUiRPath("tips/tishikuang.ui");
}

void WarnTip::onInitView() {
    showText();
    // Must follow `showText`, which sets the colour by keyword and would overwrite this one.
    if (color_)
        setColor(*color_);
    setClick(click_);
}

void WarnTip::setData(const Payload& text) {
    message = text.toText();
    if (skin())
        showText();
}

void WarnTip::setColor(std::uint32_t value) {
    color_ = value;
    if (skin())
        t("_T_label_info")->setColor(value);
}

void WarnTip::setClick(bool hintShown) {
    click_ = hintShown;
    setShown("_T_label_click", hintShown);
}

void WarnTip::showText() {
    const auto label = t("_T_label_info");
    label->setText(message);
    label->setColor(keywordColor(message));
    centreOnStage(*this);
}

/*
 * Builds two code forms from one description each: a hinted input laid over a placeholder, a
 * button, and a text taken from the system values. A tap on a button reads its field and either
 * warns or sends the code with the form's type. The newbie button follows the card state in
 * `WelfareManager`, read on coming on show and again at the change event. The inputs also listen
 * to the tips, which hide them while one is up.
 */
#include "welfare/gifts/DHView.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "tips/warn.h"
#include "ui/modal/TipsManager.h"
#include "ui/widgets/HintedInput.h"
#include "ui/widgets/usable.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/gifts/giftRules.h"

struct DHView::CodeForm {
    int type;
    std::string_view field, button, description;
    // The first two are numbers of language texts, but `descriptionValue` is a key of the system
    // values in `EntryMgr`.
    int hintText, emptyText, descriptionValue;
};

namespace {

constexpr std::pair<std::string_view, int> codeLabels[] = {
    {"_R_label_xskdh", 1565}, {"_R_label_srkh", 1566}, {"_R_label_hdjl", 1567}, {"_R_label_jjkasr", 1568}};
constexpr int redeemText = 1057;
constexpr int longestCode = 10, codeSize = 30;
constexpr std::uint32_t codeColor = 0x999999, captionColor = 0xFFF5DD;

void redeem(int type, const std::string& code, int emptyText) {
    if (code.empty())
        warn(emptyText);
    else
        WelfareRequest::getInstance().requestCardAward(type, code);
}

} // namespace

void DHView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("welfare/welfare_dh.ui");
}

void DHView::onInitView() {
    for (const auto& [label, text] : codeLabels)
        setText(label, LanguageConfig::Get(text));
    setUpForm({GiftCodeType::newbie, "_R_canvas_txt1", "_R_btn_dh1", "_R_label_jljs", 194, 199, 38});
    setUpForm({GiftCodeType::media, "_R_canvas_txt2", "_R_btn_dh2", "_R_label_hdjs", 195, 201, 40});
    b("_R_btn_dh2")->setFontColor(captionColor);
}

void DHView::setUpForm(const CodeForm& form) {
    setText(form.description,
            giftRules::descriptionOf(EntryMgr::getInstance().getSysValue(form.descriptionValue).value_or("")));

    // Measured in this view's coordinates, because the input is placed in the view and not beside
    // the placeholder.
    const Rect field = q(form.field)->getBounds(this);
    const auto input = add<HintedInput>(field.width, field.height, LanguageConfig::Get(form.hintText));
    input->name = "code" + std::to_string(form.type);
    input->setX(field.x);
    input->setY(field.y);
    input->setFontSize(codeSize);
    input->setColor(codeColor);
    input->setHAlign(HAlign::center);
    input->maxChars = longestCode;
    inputs.push_back(input);

    setText(form.button, LanguageConfig::Get(redeemText));
    // The form is captured by value, since `setUpForm` gets a temporary that is gone before the
    // first tap. Its string views stay valid because they point at literals.
    bindTouchEvent(form.button, {this, [form, input] { redeem(form.type, input->typed(), form.emptyText); }});
}

void DHView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_XSCard_CHANGE, {this, &DHView::showNewbieButton});
    // The event carries true when a tip appears, hence the negation.
    on.notification(TipsManager::TIP_SHOWN, {this, [this](const Event& tip) { setInput(!tip.data.get<bool>()); }});
}

void DHView::onActive() {
    showNewbieButton();
    setInput(true);
}

void DHView::showNewbieButton() {
    setUsable(*b("_R_btn_dh1"), WelfareManager::getInstance()._xscard > 0, captionColor);
}

void DHView::setInput(bool shown) {
    for (const Ref<HintedInput>& input : inputs)
        input->setVisible(shown);
}

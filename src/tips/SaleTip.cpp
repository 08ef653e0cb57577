/*
 * Asks whether to pay a price, in one row of question, currency icon and amount above two buttons.
 * init builds the controls with their usual texts, setData puts in those of the sale and then lays
 * out the row, as the widths are known only by then. Either button ends in close, which hides the
 * tip and gives the caller the button's name as the answer.
 */
#include "tips/SaleTip.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "ui/layout/CreatePanel.h"
#include "ui/modal/TipsManager.h"
#include "ui/style/TextureManager.h"
#include "ui/view/centring.h"

namespace {

constexpr double panelWidth = 450, panelHeight = 210;
constexpr double rowTop = 53, rowGap = 3, rowFontSize = 30, smallestRowFontSize = 18, rowMargin = 20;
constexpr double okLeft = 83, cancelLeft = 246, buttonTop = 114, buttonWidth = 120, buttonHeight = 57;
constexpr double buttonFontSize = 28;
constexpr int okWord = 305, cancelWord = 306, usualQuestion = 307;

Ref<Texture> currencyIcon(int type) {
    constexpr std::string_view skins[] = {"CanvasSkin29", "CanvasSkin34", "CanvasSkin35"};
    // The types index the skins counted from GOLD, so they must be consecutive and in this order.
    // Other values get no icon.
    if (type < SaleTip::GOLD || type > SaleTip::DIAMOND)
        return nullptr;
    return TextureManager::getInstance().getUiTexture(skins[type - SaleTip::GOLD]);
}

// Needed after every change of text or font size, because layOutRow measures the fields and not
// their text.
void fitToText(TextField& field) {
    field.setSize(field.textWidth(), field.textHeight());
}

void setFittedText(TextField& field, std::string_view text) {
    field.setText(text);
    fitToText(field);
}

} // namespace

void SaleTip::init() {
    ModuleBaseView::init();
    splittable = false;

    const auto panel = add<Canvas>();
    panel->setStyle("Canvas79");
    panel->setSize(panelWidth, panelHeight);

    okBtn = addButton(OK, okWord, okLeft);
    cancelBtn = addButton(CANCEL, cancelWord, cancelLeft);
    lead = addText("lead", LanguageConfig::Get(usualQuestion), HAlign::right);
    price = addText("price", "0", HAlign::left);

    icon = add<BitmapEx>();
    icon->name = "currency";
    icon->touchable = false;
    icon->setAutoSize(true);
}

Ref<TextField> SaleTip::addText(std::string_view controlName, std::string_view text, HAlign align) {
    const auto field = add<TextField>(0, 0, "", gameFontName, rowFontSize, Color::COLOR_WHITE);
    field->name = controlName;
    field->touchable = false;
    field->setHAlign(align);
    field->setWordWrap(false);
    setFittedText(*field, text);
    return field;
}

// The answer serves as control name, touch target and reply. The handler keeps only a view of it,
// so the characters must outlive the button.
Ref<Scale9Button> SaleTip::addButton(std::string_view answer, int textId, double left) {
    const Ref<Scale9Button> button = CreatePanel::getBtn("Button1");
    button->name = answer;
    button->setSize(buttonWidth, buttonHeight);
    button->setPosition(left, buttonTop);
    button->setFontSize(buttonFontSize);
    button->setFontBold(true);
    button->setText(LanguageConfig::Get(textId));
    addChild(button);
    bindTouchEvent(answer, {this, [this, answer] { close(answer); }});
    return button;
}

void SaleTip::setData(const Payload& data) {
    const Data& sale = data.get<Data>();
    callBack = sale.callBack;
    icon->setTexture(currencyIcon(sale.type));
    setFittedText(*price, LanguageConfig::phrase("{0} ?", sale.money));
    // An empty text or label leaves what the control already says, at first the wording from init.
    if (!sale.content.empty())
        setFittedText(*lead, sale.content);
    if (!sale.okLabel.empty())
        okBtn->setText(sale.okLabel);
    if (!sale.cacelLabel.empty())
        cancelBtn->setText(sale.cacelLabel);
    layOutRow();
}

void SaleTip::layOutRow() {
    const auto rowWidth = [this] { return lead->width() + icon->width() + price->width() + 2 * rowGap; };
    // The row may take 450 - 2 * 20 = 410. Widths of 300, 40 and 100 with two gaps of 3 make 446,
    // so both texts shrink by one size at a time until the row fits. At size 18 it stops, even if
    // the row is still too wide.
    while (rowWidth() > panelWidth - 2 * rowMargin && lead->fontSize() > smallestRowFontSize) {
        // Both fields shrink together, so the lead's size can stand for both in the condition.
        for (TextField* field : {lead.get(), price.get()}) {
            field->setFontSize(field->fontSize() - 1);
            fitToText(*field);
        }
    }
    lead->setPosition(centredIn(panelWidth, rowWidth()), rowTop);
    // Puts the icon's lower edge level with the lead's: with heights of 34 and 40 its top is at 53
    // + 34 - 40 = 47.
    icon->setPosition(lead->x() + lead->width() + rowGap, rowTop + lead->height() - icon->height());
    price->setPosition(icon->x() + icon->width() + rowGap, rowTop);
}

void SaleTip::close(std::string_view answer) {
    // Taken out first, so the answer is given once and the handler is still at hand after hiding.
    // Called last, it finds the tip already gone and can put up another.
    const Handler<std::string_view> tell = std::exchange(callBack, {});
    TipsManager::hide();
    tell(answer);
}

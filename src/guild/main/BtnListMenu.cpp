/*
 * Stacks buttons on a plate that is sized to fit them. setBtnLabels replaces the old buttons with
 * one for each label, and releasing a button sends its place in the list to whoever listens for
 * SELECTED.
 */
#include "guild/main/BtnListMenu.h"

#include "engine/text/TextFormat.h"
#include "ui/layout/CreatePanel.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/widgets/Canvas.h"
#include "ui/widgets/Scale9Button.h"

void BtnListMenu::init() {
    Sprite::init();
    background = add<Canvas>();
    background->setStyle("Plate");
}

void BtnListMenu::setBtnLabels(const std::vector<std::string>& labels) {
    // The exchange empties the list at once, so that the indexes below start from 0 again.
    for (const Ref<Scale9Button>& old : std::exchange(buttons, {}))
        old->removeFromParent(true);
    for (const std::string& label : labels) {
        const int index = static_cast<int>(buttons.size());
        const Ref<Scale9Button> button = buttons.emplace_back(CreatePanel::getBtn(btnStyle));
        button->name = "option" + std::to_string(index);
        button->setWidth(btnWidth);
        button->setHeight(btnHeight);
        button->setFontName(gameFontName);
        button->setFontBold(true);
        button->setFontSize(btnFontSize);
        button->setFontColor(btnFontColor);
        button->setText(label);
        // With the default measures the buttons stand at y 10, 65 and 120.
        button->setPosition(h_margin, v_margin + index * (btnHeight + v_grap));
        button->addTouchListener({this, [this, index](TouchEvent& event) {
                                      if (TouchEventCheck::isRelease(event))
                                          dispatchEventWith(SELECTED, index);
                                  }});
        addChild(button);
    }
    // back() needs at least one button; without any, the plate keeps its former size.
    if (buttons.empty())
        return;
    background->setWidth(btnWidth + 2 * h_margin);
    // Three default buttons give a plate 150 wide and 120 + 50 + 10 = 180 high.
    background->setHeight(buttons.back()->y() + btnHeight + v_margin);
}

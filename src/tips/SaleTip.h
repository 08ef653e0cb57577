// Asks whether to pay a price. The tips manager owns it; checking the balance is the caller's business.
//
//     TipsManager::show("SaleTip", SaleTip::Data{.type = SaleTip::DIAMOND, .money = "50", .callBack = {this,
//     &Shop::onAnswer}});
#pragma once

#include "ui/view/ModuleBaseView.h"

class SaleTip : public ModuleBaseView {
public:
    static constexpr int GOLD = 1, CRYSTAL = 2, DIAMOND = 3;
    static constexpr std::string_view OK = "okBtn", CANCEL = "cancelBtn";

    struct Data {
        int type = 0; // any other than the three currencies shows no icon
        std::string money;
        std::string content, okLabel, cacelLabel; // an empty one keeps the usual words
        Handler<std::string_view> callBack;       // OK or CANCEL, once the tip has closed; not for a tap beside it
    };

    void setData(const Payload& data);

protected:
    void init() override;

private:
    Ref<TextField> addText(std::string_view controlName, std::string_view text, HAlign align);
    Ref<Scale9Button> addButton(std::string_view answer, int textId, double left);
    void layOutRow();
    void close(std::string_view answer);

    Ref<TextField> lead, price;
    Ref<BitmapEx> icon;
    Ref<Scale9Button> okBtn, cancelBtn;
    Handler<std::string_view> callBack;
};

// The large hero card, 240 x 432: the small one's look with name, level, experience bar and three attributes.
//
//     card = make<YLMercView>();
//     replaceElement(card, q("_N_card"));
//     card->setTips(true);
//     card->setInfo(choices.getSelectMerc(mode));
#pragma once

#include "heroes/cards/HeroCard.h"

struct SCMD1501Info;

class YLMercView : public HeroCard {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_mer.ui";

    YLMercView() : HeroCard(LAYOUT) {}

    void setExInfo(const SCMD1501Info* values); // in place of the roster's; nothing for null, or without the layout
    void hideLv();                              // level and bar, for good

    // For the growth screens to write into. They come with the layout: a screen that has loaded `LAYOUT` as a class
    // finds them in every card at once. The card itself never fills the three gains.
    Control<TextField> _atk, _def, _hp, _atkAdd, _defAdd, _hpAdd, _txtLv;
    Control<Canvas> _bar; // its horizontal scale is the share that is filled

private:
    void onInitView() override;
    void showLook(const MercInitCfgVo* kind) override;
    void showValues(const MercBaseInfo* hero) override;

    bool hidesLevel = false;
};

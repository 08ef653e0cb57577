// One cell of the wishing pool, 98 x 98: its prize, the light, and how often the last wish has hit it.
// The page holds it, and has loaded its layout.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"
#include "welfare/cards/HighlightRing.h"
#include "welfare/wishing/QFCfg.h"

class NewQFItem : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_qfgood.ui";

    void setInfo(const QFCfg* cell); // null: the board has none here
    void setIsSelect(bool lit) { setShown("_N_Select", lit); }
    void setGotNum(int times);

protected:
    void init() override;
    void onInitView() override;

private:
    void showPrize();
    void openDetails() const;

    std::optional<QFCfg> prize;
    CardFrame card, hitBadge;
    HighlightRing ring;
};

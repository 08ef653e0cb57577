// One advance slot: a reel that rests on a token, lit when that is the needed one. `YLAdvanceView` holds eight.
#pragma once

#include "core/display/EffectSlot.h"
#include "ui/view/ModuleBaseView.h"

class YLAdvanceItem : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_jinjie_item.ui";

    void setInfo(int pic); // at rest; a reel that spins stops without a report
    void run(int final);   // sends "MERC_SHOW_ADVANCE_RUN_COUNTER" when it has come to rest
    void PlayEffect();

    int _cur = 0; // the face on show

private:
    void init() override;
    void onInitView() override;

    bool isRight() const;
    void showAtRest();
    void roll();
    void onRolled();
    void blink(int fadesLeft);

    int _next = 0, _final = 0;
    double speed = 0; // the seconds that a face takes to pass
    EffectSlot effect;
};

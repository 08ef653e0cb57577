// One card of the card draw. It always stands for the same reward, wherever it lies. Its window holds it, and has
// loaded its layout.
#pragma once

#include "core/display/EffectSlot.h"
#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"

struct LoginRewardVo;

class DrawCard : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "ContinueLoginReward/card.ui";
    static constexpr int flipMillis = 500;

    enum class Face { preview, back, drawable, open, taken };

    void showFace(Face face, const LoginRewardVo* row); // without a row it is blank, or shows its back
    void flip();                                        // until the next `showFace`
    void setChosen(bool chosen) { setShown("_N_canvas_choose", chosen); }
    void setPictureAlpha(double alpha) { q("_N_bitmap_icon")->setAlpha(alpha); }

    bool isDrawable() const { return drawable; }

    Handler<> tapped;

protected:
    void init() override;
    void onInitView() override;

private:
    void viewItem() const;

    CardFrame frame;
    EffectSlot turning;
    int itemId = 0;
    bool drawable = false;
};

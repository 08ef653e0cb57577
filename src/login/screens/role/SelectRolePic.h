// A starting hero's card: its picture, its attack, defence and hit points, and the effect that marks it as chosen.
// The hero pick makes it, after loading its layout, so that it has its size at once.
#pragma once

#include "login/LoginProxy.h"
#include "ui/view/ModuleBaseView.h"

class EffectMovie;

class SelectRolePic : public ModuleBaseView {
public:
    static constexpr std::string_view layoutFile = "login/login_select_pic.ui";

    explicit SelectRolePic(SelectRoleCfg row) : row(std::move(row)) {}

    void setInfo(const SelectRoleCfg& shown);
    void playEffect();
    void OnCircleEffEnd();

    void dispose() override;

protected:
    void init() override;
    void onInitView() override { setInfo(row); }
    std::optional<Rect> hitArea() const override; // without the effect, which reaches beyond the card

private:
    SelectRoleCfg row;
    Ref<EffectMovie> effect;
};

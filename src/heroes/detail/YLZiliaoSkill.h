// The first page of the hero details: card, attributes, origin, and the skills. `YLZiliaoMain` holds it.
#pragma once

#include "ui/view/ModuleBaseView.h"

#include <array>

class ColorTxt;
class YLSMercView;
struct SCMD1501Info;
struct ShownHero;

class YLZiliaoSkill : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_ziliao_skill.ui";

    void updateInfo(); // from `YLZiLiaoManager`

private:
    void init() override;
    void onInitView() override;

    void showAttributes(const std::optional<SCMD1501Info>& values);
    void showTraits(const SCMD1501Info& values);
    void showSpecialSkills(const SCMD1501Info& values);
    void showSkills(const ShownHero& hero);

    Ref<YLSMercView> card;
    Ref<ColorTxt> description;
    std::array<Ref<ColorTxt>, 4> skillHeadings;
};

// What the large and the small hero card share: a template's look, the glow of an empty card and a passing effect.
// A card may be filled before its layout is there; a template given by then wins over a hero.
#pragma once

#include "core/display/EffectSlot.h"
#include "heroes/roster/MercBaseInfo.h"
#include "ui/view/ModuleBaseView.h"

struct MercInitCfgVo;

class HeroCard : public ModuleBaseView {
public:
    void setInfo(const MercBaseInfo* hero);     // copied; null empties the card
    void setCfgInfo(const MercInitCfgVo* kind); // the look alone; null clears it
    void setTips(bool on);                      // while on, a card that is emptied glows for a minute

    // Twice the clip's size. A clip with the anchor "0 0" and half the card's size covers the card.
    void playEffect(std::string_view path, double x = 1, double y = 3, double seconds = 0.8);

protected:
    explicit HeroCard(std::string_view layoutPath) : layoutPath(layoutPath) {}

    void init() override;
    void onInitView() override;
    virtual void showLook(const MercInitCfgVo* kind);
    virtual void showValues(const MercBaseInfo* /*hero*/) {}

private:
    void showHero();

    std::string layoutPath;
    std::optional<MercBaseInfo> shownHero;
    const MercInitCfgVo* givenKind = nullptr;
    bool glowsWhenEmpty = false;
    EffectSlot glow, effect;
};

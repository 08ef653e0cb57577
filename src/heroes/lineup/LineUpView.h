// What the own and another player's line-up page share: ten cells, the battle team before the mates, and the list of
// the active combos, whose heroes light up in turn.
#pragma once

#include "heroes/lineup/ComboCycle.h"
#include "heroes/lineup/YLMateItem.h"
#include "pages/ContentView.h"

class ColorTxt;
class HeroSet;
class YLMateBtnList;
struct MercComboVo;

class LineUpView : public ContentView {
public:
    void onActive() override { refresh(); }
    void refresh();

protected:
    static constexpr int cellsInGroup = 5;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    virtual const HeroSet& heroes() const = 0;
    virtual void showFigures() = 0; // all that is neither a hero nor a combo
    virtual void onCellTouch(YLMateItem& cell, const Touch& touch) = 0;

    void showCost(int cost, int cap);
    void showPoint(int point);

    std::vector<Ref<YLMateItem>> cells;

private:
    void onTouch(TouchEvent& event);
    void showGroup(int state, int firstCell);

    void startCycle(int first, int hold);
    void onComboTapped(const MercComboVo* combo);
    void onFrame();
    void showCombo(const MercComboVo* combo);
    void showHighlight();

    Ref<YLMateBtnList> comboList;
    Ref<ColorTxt> effect;
    std::vector<const MercComboVo*> combos;
    std::optional<ComboCycle> cycle; // none without a combo
};

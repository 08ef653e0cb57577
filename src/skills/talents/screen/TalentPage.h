// What the two pages of the talent screen share: numbered slots, and the effect of a level gained.
// A page is empty while nobody is selected.
#pragma once

#include "core/display/EffectSlot.h"
#include "ui/view/ModuleBaseView.h"

struct MercBaseInfo;
struct Talents;

class TalentPage : public ModuleBaseView {
public:
    void update();           // for the selected hero; at the latest when the layout has come
    void upgrade(int index); // a slot that the page lacks is skipped

protected:
    TalentPage(std::string_view layoutPath, int slotCount) : layoutPath(layoutPath), slotCount(slotCount) {}

    void init() override;
    void onInitView() override;
    virtual void showHero(const MercBaseInfo& hero, const Talents& talents) = 0;
    virtual void onSlotTapped(int index) = 0;

    static std::string slotName(int index) { return "_skill_" + std::to_string(index); }
    static void openPreview(bool ofAttribute);
    void playOnSlot(EffectSlot& effect, int index, std::string_view path, double seconds, double frameRate);

private:
    std::string layoutPath;
    int slotCount;
    std::map<int, EffectSlot> upgrades; // by slot
};

// The talent screen's second page: a hero's three talent skills, one of which is picked for the upgrade.
// Another hero, or another level of a skill, takes the pick back.
#pragma once

#include "skills/talents/Talentmanager.h"
#include "skills/talents/screen/TalentPage.h"

class SkillShowView : public TalentPage {
public:
    SkillShowView() : TalentPage("skill/talent_list_2.ui", slotCount) {}

private:
    static constexpr int slotCount = 3;

    void onInitView() override;
    void showHero(const MercBaseInfo& hero, const Talents& talents) override;
    void onSlotTapped(int index) override;
    void clearPick();
    void describeNextLevel(const TalentSkillSlot& slot);

    int heroId = 0;
    std::array<TalentSkillSlot, slotCount> slots;
};

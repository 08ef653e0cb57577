// The talent screen: the elite heroes, the page of the selected one's next step, and that step's panel.
// `TalentController` holds it and tells it what the server says.
#pragma once

#include "engine/loop/Timer.h"
#include "items/cards/CardFrame.h"
#include "pages/ContentView.h"
#include "skills/talents/screen/AttributePanel.h"
#include "skills/talents/talentActions.h"

class AttrShowView;
class EquipMerList;
class SimpleListBase;
class SkillShowView;
struct MercBaseInfo;

class SkillTalentNewView : public ContentView {
public:
    void updateMerList();            // draws everything anew
    void attrPlayEffect(int index);  // 1 to 6
    void skillPlayEffect(int index); // 1 to 3

    void onActive() override;
    void OnPutIntoPool() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void addPager();
    void bindHeroButton(std::string_view buttonName, const Handler<int>& press);
    void bindOption(int number, bool& option);
    void select(const MercBaseInfo& hero);
    void showNextStep(const MercBaseInfo* hero);
    void showUpgradeTerms(const Talents& talents);
    void setProNum();
    void turnPage(int page, int mercId);

    Ref<EquipMerList> strip;
    Ref<SimpleListBase> pager;
    Ref<AttrShowView> attributePage;
    Ref<SkillShowView> skillPage;
    AttributePanel attributePanel{*this};
    CardFrame scrollCard;

    UpgradeOptions options; // they outlast a change of hero
    int _oldSelectId = 0;   // the hero for whom the pager last moved
    Timer wayBack;
};

// The page that lists every level of the attribute or the skill which `Talentmanager` names.
// `TalentController` holds it. It is empty when there is nothing to show.
#pragma once

#include "pages/ContentView.h"
#include "skills/talents/talentTextRules.h"
#include "ui/virtual/QVList.h"

class SPVContentNewCell;

class SkillPreNewView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    void setAttrInfo();
    void setSkillInfo();
    void showLevels(std::string_view title, int level, std::vector<ShowVo> rows);

    Ref<QVList<ShowVo, SPVContentNewCell>> list;
};

// Draws the talent screen's lower panel while an attribute is next: its bonus, and the training's time and price.
// A member of the view that has the controls.
#pragma once

#include "skills/talents/talentRules.h"
#include "ui/view/BaseView.h"

class AttributePanel {
public:
    explicit AttributePanel(BaseView& view) : view(view) {}

    void show(const TalentAttr* attribute, const Talents& shown); // the tables may lack the hero's, and he can train
    void hide();
    void tick(); // for every frame; it draws only while a training runs

private:
    void showLevels(const TalentAttr* attribute, int level);
    void setText(std::string_view labelName, std::string_view text);

    BaseView& view;
    Talents talents;
    bool isCounting = false;
};

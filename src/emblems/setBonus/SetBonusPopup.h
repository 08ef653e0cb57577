// What a set bonus takes and gives, and how near the team is. Any touch closes it. Its controller holds it.
#pragma once

#include "emblems/setBonus/SetBonusKind.h"
#include "ui/windows/PopWindow.h"

class SetBonusPopup : public PopWindow {
public:
    void showTip(int num, int showLevel); // nothing for a level that the table lacks

protected:
    explicit SetBonusPopup(const SetBonusKind& kind) : kind(kind) {}

    void init() override;
    void fill() override;

private:
    const SetBonusKind& kind;
    SetBonusProgress progress;
};

class EmblemPopupView : public SetBonusPopup {
public:
    EmblemPopupView() : SetBonusPopup(SetBonusKind::emblems) {}
};

class GemPopupView : public SetBonusPopup {
public:
    GemPopupView() : SetBonusPopup(SetBonusKind::gems) {}
};

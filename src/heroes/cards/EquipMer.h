// One hero in a row of heroes, ticked while a mode of `YLSelectManager` has chosen it. Its name is "hero" and the id.
// Its list holds it.
#pragma once

#include "core/display/EffectSlot.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/MercBaseInfo.h"
#include "ui/view/GradeFrame.h"
#include "ui/view/ModuleBaseView.h"

class EquipMer : public ModuleBaseView {
public:
    static constexpr int SUCCESS_RING = 1, FAILURE_RING = 2;

    explicit EquipMer(std::optional<MercBaseInfo> hero = {}, int mode = YLSelectInstance::MERC_SELECT_EQUIP)
        : EquipMer(plainLook, hero, mode) {}

    // Drawn at once, or as soon as the layout stands. `isNew` marks a forecast: its level is green.
    void setInfo(std::optional<MercBaseInfo> hero, bool isNew = false);
    void PlayEffect(int type); // a ring for half a second

    std::optional<MercBaseInfo> _vo;
    int selection; // the mode, or 0 for no tick; it counts from the next drawing

protected:
    // A layout and the names of its controls.
    struct Look {
        std::string_view layout;
        GradeFrame::Names card;
        std::string_view elite, tick{}, career{}, careerGround{};
    };

    EquipMer(const Look& look, std::optional<MercBaseInfo> hero, int mode) : _vo(hero), selection(mode), look(look) {}

    void init() override;
    void onInitView() override;

private:
    static const Look plainLook;

    void draw();
    bool isChosen() const;

    Look look;
    GradeFrame card;
    EffectSlot ring;
    bool isForecast = false;
};

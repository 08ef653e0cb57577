// What the two strips of the line-up share: five slots that show a hero each, or an add sign, and lead to the hero
// picker. A cell of the strips' pager.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "ui/view/ModuleBaseView.h"

#include <array>

class TeamStrip : public ModuleBaseView {
public:
    static constexpr int slotCount = 5;

    enum class Marks { plain, classAndCombo };

    explicit TeamStrip(Marks marks = Marks::plain) : marks(marks) {}

    Handler<> showOther; // turns the pager

    void updateInfo(); // from the roster

    // A hero at its level cap pulses, and shows "max" in place of its level while `phase` is set.
    virtual void blick(double a, bool phase);

protected:
    using Seats = std::array<std::optional<MercBaseInfo>, slotCount>;

    void onInitView() override;

    virtual Seats seats() const = 0;
    virtual int pickerMode(int slot) const = 0; // slots count from 1
    virtual void onSlotDrawn(int /*slot*/, bool /*isEmpty*/) {}

    static std::string slotName(int slot);

private:
    struct Slot {
        Control<Sprite> group;
        Control<TextField> level;
        std::optional<int> cappedAt;
    };

    bool drawSlot(Slot& slot, const std::optional<MercBaseInfo>& hero); // false when it stays empty
    void openPicker(int slot) const;

    Marks marks;
    std::vector<Slot> slots; // none until the layout is built
};

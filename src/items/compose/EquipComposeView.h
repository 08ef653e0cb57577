// The compose page: the pieces that can be made from materials, filtered by slot and by level.
// EquipComposeCtrl holds it; its filters last while it lies in the pool.
#pragma once

#include "items/compose/EquipComposeItem.h"
#include "pages/ContentView.h"
#include "ui/widgets/FloatingMenu.h"

class EquipComposeView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    // The words on the button are the choice.
    struct Filter {
        Control<CaptionButton> button;
        Control<DisplayObject> entries;
        FloatingMenu menu;
    };

    void setUp(Filter& filter, std::string_view buttonName, std::string_view menuName, int firstFace);
    void openMenu(Filter& filter);
    void choose(Filter& filter, std::string_view face);
    void updateList();

    Filter slots, bands;
    Ref<EquipComposeList> list;
};

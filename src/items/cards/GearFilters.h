// The two drop menus over a list of equipment, for the slot and for the levels. The words on a button are its choice.
// A member of the page that has their layout.
#pragma once

#include "ui/view/BaseView.h"
#include "ui/widgets/FloatingMenu.h"

class GearFilters : public Owner {
public:
    static constexpr std::string_view LAYOUT = "item/item_cp_main.ui";

    void attach(BaseView& page, Handler<> onChoice);
    void setLevelsEntry(int number, std::string_view face);
    void close();

    std::string slot() const { return slots.button->text(); }
    std::string levels() const { return bands.button->text(); }

private:
    struct Filter {
        Control<CaptionButton> button;
        Control<DisplayObject> plate;
        std::vector<Ref<CaptionButton>> entries;
        FloatingMenu menu;
    };

    void setUp(Filter& filter, BaseView& page, const std::string& number, int firstFace);
    void open(Filter& filter);
    void choose(Filter& filter, std::string_view face);

    Filter slots, bands;
    Handler<> chosen;
};

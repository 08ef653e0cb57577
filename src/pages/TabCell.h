// One tab of the content area's bar: a button with its entry's name, mark and badge. Made by `make` and held by the
// bar; it shares its entry with the tab table.
#pragma once

#include "ui/widgets/Scale9Button.h"

class Canvas;
class TextField;
struct TabEntry;

class TabCell : public Scale9Button {
public:
    TabCell();

    static std::string nameOf(int key); // the control's name, by which it can be found

    const Ref<TabEntry>& data() const { return entry; }
    void setData(const Ref<TabEntry>& value);

    void dispose() override; // takes the mark off its entry

protected:
    void init() override;

private:
    void showCount(int count);

    Ref<TabEntry> entry;
    Ref<Canvas> badge; // made for the first count
    Ref<TextField> badgeText;
};

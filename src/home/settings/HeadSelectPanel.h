// The settings page's head chooser: the heads of the player's heroes, one of which a tap picks at once.
// The page holds it, and shows the chosen head whenever it says "change".
#pragma once

#include "home/settings/HeadIcon.h"
#include "ui/virtual/QVList.h"

using HeadList = QVList<int, HeadIcon>;

class HeadSelectPanel : public ModuleBaseView {
public:
    static constexpr std::string_view CHANGE = "change"; // with the path of the head's picture

    void updateHeadIcons();
    void setDefaultHeadIcon();    // says "change" for the head that is chosen now
    void revertBtnTouchHandler(); // to the head that the account had when it first opened this panel

    HeadList& headList() const { return *list; }

protected:
    void init() override;
    void onInitView() override;

private:
    struct Visit {
        int initialHead;
        int lastPick;
    };

    Visit& visit();
    void pick(const int& headId);

    Ref<HeadList> list;
    std::optional<Visit> visit_;
};

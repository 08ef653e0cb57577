// The maze: the cells of the present floor, the team's status, and the panel that shows a piece of gear or a tool.
// `CaveCtrl` keeps it from its first opening on.
#pragma once

#include "raids/cave/CaveMgr.h"
#include "raids/cave/CaveStatus.h"
#include "ui/windows/PopWindow.h"

class CaveItem;

class CaveView : public PopWindow {
public:
    static constexpr std::uint32_t floatingColor = 0xFFFF00;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;
    void askServer() override;

private:
    void offerReviveIfAllHaveFallen();
    void placeCells();
    void bindHeldSlots();
    void selectHeld(int selection, int slot);

    void setUpItemPanel();
    void showItemPanel();
    void answerItemPanel();
    void hideItemPanel();

    void floatTip();

    std::map<int, Ref<CaveItem>> cells; // by id
    std::optional<CaveStatus> status;
    bool hasFought = false; // and nobody has asked yet about a revival: the team's state may come after the fight's end
};

// The page of the collection combos, with a filter by bonus that lasts as long as the page. `TuJianControl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/collections/TuJianCellRender.h"
#include "ui/virtual/QVList.h"
#include "ui/widgets/FloatingMenu.h"

using TuJianList = QVList<const TuJianZuHeVo*, TuJianCellRender>;

class TuJian : public ContentView {
private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void onActive() override { refresh(); }
    void onDeactive() override;

    void refresh();
    void onFilterButton();
    void onGroupChosen(Event& event);

    int _selectType = TuJianCmd::everyBonus;
    Ref<TuJianList> list;
    Ref<DisplayObject> menu;
    FloatingMenu filterMenu;
};

// The line-up page, and the account levels that open the slots of the support mates.
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

#include <map>

class YLMateView;

struct YLMateCfg {
    int id = 0; // the slot, from 1
    int lv = 0;
};
BOOST_DESCRIBE_STRUCT(YLMateCfg, (), (id, lv))

class YLMateCtrl : public Controller<YLMateCtrl> {
public:
    static constexpr int SLOTS = 5;

    YLMateCtrl();

    const YLMateCfg* getCfg(int slot) const;
    std::string lockText(int slot) const; // the level that the slot waits for; empty once it is open
    void onLevelReached(int level);       // starts the home page's hint when that level opens a slot

private:
    Table<std::map<int, YLMateCfg>> slots;
    PageSlot<YLMateView> page;
};

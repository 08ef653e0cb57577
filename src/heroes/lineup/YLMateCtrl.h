// The line-up page, and the account levels that open the slots of the support mates.
// It lives for the whole run and reads its table at the first question.
#pragma once

#include "core/fields/record.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

#include <map>
#include <optional>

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

    const YLMateCfg* getCfg(int slot);
    std::string lockText(int slot); // the level that the slot waits for; empty once it is open
    void onLevelReached(int level); // starts the home page's hint when that level opens a slot

private:
    std::optional<std::map<int, YLMateCfg>> slots;
    PageSlot<YLMateView> page;
};

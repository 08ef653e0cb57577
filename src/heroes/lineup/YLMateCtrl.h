// The slots of the support mates, and the account levels that open them.
// It lives for the whole run and reads its table at the first question.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGController.h"

#include <map>
#include <optional>

struct YLMateCfg {
    int id = 0; // the slot, from 1
    int lv = 0;
};
BOOST_DESCRIBE_STRUCT(YLMateCfg, (), (id, lv))

class YLMateCtrl : public Controller<YLMateCtrl> {
public:
    static constexpr int SLOTS = 5;

    const YLMateCfg* getCfg(int slot);
    void onLevelReached(int level); // starts the home page's hint when that level opens a slot

private:
    std::optional<std::map<int, YLMateCfg>> slots;
};

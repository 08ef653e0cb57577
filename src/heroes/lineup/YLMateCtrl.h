// The slots of the support mates, and the account levels that open them.
// It lives for the whole run and reads its table at the first question.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGController.h"

#include <map>
#include <optional>

struct YLMateCfg {
    int id = 0; // the slot, 1 to 5
    int lv = 0;
};
BOOST_DESCRIBE_STRUCT(YLMateCfg, (), (id, lv))

class YLMateCtrl : public MGController {
public:
    static YLMateCtrl& getInstance();

    const YLMateCfg* getCfg(int slot);
    void onLevelReached(int level); // starts the home page's hint when that level opens a slot

private:
    YLMateCtrl() = default;

    std::optional<std::map<int, YLMateCfg>> slots;
};

// The heroes chosen for each purpose, a mode each. It lives for the whole run, so a choice outlasts its screen;
// screens that show one hero at a time keep that hero here too.
#pragma once

#include "ui/mvc/MGManager.h"

#include <map>

namespace YLSelectInstance {

constexpr int MERC_SELECT_EQUIP = 1;
constexpr int MERC_SELECT_MAIN = 2; // the captain
constexpr int MERC_SELECT_SUB = 3;  // the other members of the battle team
constexpr int MERC_SELECT_MATE = 16;

} // namespace YLSelectInstance

struct YLSelectVo {
    std::vector<int> selectIds; // hero ids; 0 alone means that there was nobody to choose
    std::vector<int> conflicts; // the modes whose chosen heroes this one doesn't offer
};

class YLSelectManager : public MGManager {
public:
    static YLSelectManager& getInstance();

    int TYPE() const { return TYPE_; }
    void setTYPE(int mode); // a mode of the line-up reloads all three of them from the roster

    YLSelectVo& getSelectInfo(int mode) { return modes[mode]; }
    std::vector<int> getSelections(int mode); // forgets the heroes that are gone
    void setSelectArr(int mode, std::vector<int> mercIds) { modes[mode].selectIds = std::move(mercIds); }

private:
    YLSelectManager();

    int TYPE_ = YLSelectInstance::MERC_SELECT_EQUIP;
    std::map<int, YLSelectVo> modes;
};

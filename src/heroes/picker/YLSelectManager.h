// The heroes chosen for each purpose, a mode each. Screens that show one hero at a time keep that hero here too.
// A number that is no mode throws.
#pragma once

#include "heroes/picker/YLSelectInstance.h"
#include "heroes/roster/MercBaseInfo.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

struct YLSelectVo {
    static constexpr int ANY_NUMBER = 0;

    int id = 0;
    std::string des;            // the picker's title
    std::vector<int> sortArr;   // the `SortOption`s of its menu
    int selectNum = 1;          // how many may be chosen
    std::vector<int> conflicts; // the modes whose chosen heroes this one doesn't offer

    int curSort = SortOption::usual; // the option chosen last
    int supSort = SortOption::usual; // the last one that was an order
    bool hasEffect = false;          // an option has chosen heroes by itself
    std::vector<int> selectIds;      // in the order of choosing; 0 alone means that there was nobody to choose
};

class YLSelectManager : public Model<YLSelectManager> {
public:
    int TYPE() const { return TYPE_; }
    void setTYPE(int mode); // a mode of the line-up reloads all three of them from the roster

    YLSelectVo& getSelectInfo(int mode) { return modes.at(mode); }
    std::vector<int> getSelections(int mode);    // a copy; it forgets the heroes that are gone
    const MercBaseInfo* getSelectMerc(int mode); // the first one chosen, or null
    void setSelectArr(int mode, std::vector<int> mercIds) { getSelectInfo(mode).selectIds = std::move(mercIds); }

    YLSelectVo& getCurSelectVo() { return getSelectInfo(TYPE_); }
    std::vector<int> getCurSelectArr() { return getSelections(TYPE_); }
    void setCurSelectArr(std::vector<int> mercIds) { setSelectArr(TYPE_, std::move(mercIds)); }

    static const std::string& getSortDes(int option);

private:
    struct Modes : std::map<int, YLSelectVo> {
        Modes(); // all of them, with nobody chosen
    };

    int TYPE_ = YLSelectInstance::MERC_SELECT_EQUIP;
    ForRole<Modes> modes;
};

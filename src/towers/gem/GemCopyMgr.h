// The gem tower as the server last told it, the heroes chosen for its next fight, and the emblem tower's exploration.
#pragma once

#include "core/tables/Table.h"
#include "heroes/roster/MercBaseInfo.h"
#include "towers/explore/exploreRules.h"
#include "towers/gem/GemCopyVo.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>
#include <set>

class GemCopyMgr : public Model<GemCopyMgr> {
public:
    GemCopyMgr();

    // Null for a floor that the table lacks.
    const GemCopyVo* curGemCopyVo() const { return floorAt(state.a_bigbout.value, getCurSmallBout()); }
    const GemCopyVo* getRetuen(int bigFloor) const { return floorAt(bigFloor, 1); }

    int getCurSmallBout() const { return state.b_smallbout.value; }
    int freeResetCount() const { return state.d_freeResetCount.value; }
    int costResetCount() const { return state.e_costResetCount.value; }
    int needVipLevel() const { return state.f_needVipLevel.value; }
    bool isPaichu(int mercId) const; // used up

    std::vector<MercBaseInfo> mercArr() const; // the battle team, those that are used up first
    std::vector<int> CurSelects() const;       // in the order of choice, without those that can't go any more
    bool isSelected(int mercId) const;
    bool selectMerc(int mercId); // false when it is used up, chosen already or one too many
    void unSelectedMerc(int mercId) { std::erase(chosen, mercId); }
    void clearCurSelectes();
    void chooseAllIfTheyFit(); // once for a floor and those who can go: whom the player holds back then stays so

    bool AutoMode() const { return !exploration.a_list.empty(); } // an exploration goes, or waits with its award
    bool isAutoOver() const;
    AutoInfo CurrentAutoInfo() const;

    ForRole<SCMD2300> state;
    ForRole<bool> awaitsReset; // the state is older than the last reset
    ForRole<SCMD2015> exploration;

private:
    struct Offer {
        const GemCopyVo* floor;
        std::set<int> fresh;

        bool operator==(const Offer&) const = default;
    };

    const GemCopyVo* floorAt(int bigFloor, int smallFloor) const;

    ForRole<std::vector<int>> chosen;
    ForRole<std::optional<Offer>> lastOffer; // for which `chooseAllIfTheyFit` has chosen
    Table<std::vector<GemCopyVo>> floors;
};

inline GemCopyMgr& gemTower() {
    return GemCopyMgr::getInstance();
}

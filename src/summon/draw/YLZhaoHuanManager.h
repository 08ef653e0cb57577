// The state of the summons: the last result, the luck, and when each free summon is due. From the first timers on it
// keeps the badge of the free summons up to date. One for the run.
#pragma once

#include "boot/game/reminders/FreeSummonSource.h"
#include "heroes/roster/SummonSource.h"
#include "net/records/heroes.h"
#include "net/records/summon.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class YLZhaoHuanManager : public Model<YLZhaoHuanManager>, public FreeSummonSource, public SummonSource {
public:
    // Sent on the model.
    static constexpr std::string_view RESULT_CHANGE = "zh_rst_chg";
    static constexpr std::string_view FREE_REMAIN_CHANGE = "zh_free_remain_chg";
    static constexpr std::string_view FREE_LIST_CHANGE = "evt_free_list_chg";
    static constexpr std::string_view LUCK_CHANGE = "luck_chg";

    const std::optional<SCMD1514>& ZHResultCmd() const { return result; }
    void setZHResultCmd(const SCMD1514& record);

    bool IsLastCallFree() const; // false also if there was none

    int GetLuckCurr() const { return luck; }
    int GetLuckMax() const { return fullLuck; }
    void SetLucky(int current, int max);

    int GetRemainTime(int type) const; // the server time at which it is due; 0 for a kind never received
    bool isDue(int type) const;
    int freeLeft(int type) const;
    // The kinds that a record leaves out keep what they had.
    void SetRemainTime(const SCMD1526& record);
    void setZhaoHuanFreeList(const SCMD1528& record);

    bool IsNotifyRemainChg = false; // every second announces the free times

private:
    std::vector<double> nextFreeSummons() const override;
    bool hasFullLuck() const override { return fullLuck > 0 && luck >= fullLuck; }
    int countReady() const;
    void OnMinusRemain();

    ForRole<std::optional<SCMD1514>> result;
    ForRole<std::map<int, int>> dueTimes, freeSummons; // by type
    ForRole<int> luck, fullLuck;
    ForRole<int> badgeCount{-1}; // the home page forgets its badges too
};

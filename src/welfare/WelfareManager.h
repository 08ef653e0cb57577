// The model of the welfare centre. `WelfareController` fills it, and most setters announce the change by a
// `WelfareEvent`.
#pragma once

#include "core/tables/Table.h"
#include "net/records/welfare.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"
#include "welfare/WelfareEvent.h"
#include "welfare/activities/ActivityRegistry.h"
#include "welfare/awards/WelfareAwards.h"
#include "welfare/centre/WelfareChargeVo.h"
#include "welfare/gifts/TLCfg.h"
#include "welfare/wishing/QFCfg.h"
#include "welfare/wishing/wishingRules.h"

class WelfareManager : public Model<WelfareManager>, public ActivityRegistry, public WelfareAwards {
public:
    WelfareManager();

    // The boards and their red counts, in centre/welfareBadges.cpp. Nothing is cached.
    Notices getFLNotices() const; // the rows of the welfare board, announced or not
    int getHDNum(int id) const;   // what the player can take at that activity now
    void refreshHDTips() const;   // tells the centre's tabs and its button

    // The magic circle and the magic crystal.
    void setFZInfo(int times, int turn, const List<SCMD4002Info>& ids);
    void addFZInfo(int id);
    void setMJAward(int award);
    ForLogin<std::vector<int>> _zf_ids;
    ForRole<int> _zf_times, _zf_trun;
    Told<int> _mj_diamond{WelfareEvent::WELFARE_MJ_CHANGE, 4006, Int8(0)}; // the next draw's price
    ForRole<int> _mj_award;

    // The wishing pool; its cells and results by pool type.
    void setQfItems(int type, const std::vector<QFCfg>& cells); // of two with one number the later stays
    std::vector<QFCfg> getQfItems(int type) const;              // by number, none of which is below 1
    const QFCfg* getQfCell(int type, int number) const;
    void setQfResult(const SCMD4016& record); // unannounced
    void setQFTimes(int times);
    void setQFAward(int type, int id, int value); // unannounced
    Told<SCMD4015> wishPrices{WelfareEvent::WELFARE_QF_INFO_CHANGE, 4015, Int8(wishingRules::poolType)};
    ForRole<std::map<int, SCMD4016>> _welfareQfResultDic;
    ForRole<int> _qf_times, _qf_type, _qf_id, _qf_value;
    bool _isQFing = false; // a draw is being shown

    // The stamina gift and the newbie card.
    void setTiliInfo(bool is_time, bool is_take);
    bool hasStaminaGift() const { return _is_time && !_is_take; }
    const std::vector<TLCfg>& getTLCfg() const { return *staminaGifts; }
    void setXinShouCard(int state);
    ForRole<bool> _is_time, _is_take;
    ForRole<int> _xscard;

    // Recharging.
    std::vector<WelfareChargeVo> getCZCfgs() const; // by id
    void setCZAwardInfo(const List<SCMD4105Info>& list);
    const SCMD4105Info* getCZAwardInfo(int id) const;
    ForRole<bool> _is_first_charge; // the role has not recharged yet

private:
    ForRole<std::map<int, std::map<int, QFCfg>>> wishingCells;
    ForRole<std::map<int, SCMD4105Info>> tierBonuses;
    Table<std::vector<TLCfg>> staminaGifts;
};

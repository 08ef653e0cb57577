// The model of the welfare centre. `WelfareController` fills it, and most setters announce the change by a
// `WelfareEvent`.
#pragma once

#include "core/tables/Table.h"
#include "net/records/welfare.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/WelfareEvent.h"
#include "welfare/activities/ActivityRegistry.h"
#include "welfare/awards/WelfareAwards.h"
#include "welfare/centre/WelfareChargeVo.h"
#include "welfare/gifts/TLCfg.h"
#include "welfare/wishing/QFCfg.h"

class WelfareManager : public Model<WelfareManager>, public ActivityRegistry, public WelfareAwards {
public:
    WelfareManager();
    void dispose() override; // at every login: the activities, the targets and the circle's prizes

    // The boards and their red counts, in centre/welfareBadges.cpp. Nothing is cached.
    Notices getFLNotices() const; // the rows of the welfare board, announced or not
    int getHDNum(int id) const;   // what the player can take at that activity now
    void refreshHDTips() const;   // tells the centre's tabs and its button

    // The magic circle and the magic crystal.
    void setFZInfo(int times, int turn, const List<SCMD4002Info>& ids);
    void addFZInfo(int id);
    void setMjInfo(int times, int diamond);
    void setMJAward(int award);
    ForRole<std::vector<int>> _zf_ids;
    ForRole<int> _zf_times, _zf_trun;
    ForRole<std::optional<int>> _mj_diamond; // the next draw's price; none until the server has told it
    ForRole<int> _mj_times, _mj_award;

    // The wishing pool, by pool type.
    void setQfItems(int type, const std::vector<QFCfg>& cells); // of two with one number the later stays
    std::vector<QFCfg> getQfItems(int type) const;              // by number, none of which is below 1
    const QFCfg* getQfCell(int type, int number) const;
    void setQfTimes(int type, const SCMD4015& record);
    const SCMD4015* getQFInfo(int type) const;
    void setQfResult(const SCMD4016& record); // unannounced
    void setQFTimes(int times);
    void setQFAward(int type, int id, int value); // unannounced
    ForRole<std::map<int, SCMD4015>> _welfareQfTimesDIc;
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

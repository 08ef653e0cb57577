// The model of the welfare centre; one for the run. `WelfareController` fills it, and most setters announce the change
// by a `WelfareEvent`. A new login empties the activities and the targets; the rest stays until another role logs in.
#pragma once

#include "net/records/welfare.h"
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
    void dispose() override;

    // The boards and their red counts, in centre/welfareBadges.cpp. Nothing is cached.
    Notices getFLNotices() const; // the rows of the welfare board, announced or not
    int getHDNum(int id) const;   // what the player can take at that activity now
    void refreshHDTips() const;   // tells the centre's tabs and its button

    // The magic circle and the magic crystal.
    void setFZInfo(int times, int turn, const List<SCMD4002Info>& ids);
    void addFZInfo(int id);
    void setMjInfo(int times, int diamond);
    void setMJAward(int award);
    std::vector<int> _zf_ids;
    int _zf_times = 0, _zf_trun = 0;
    int _mj_times = 0, _mj_diamond = 0, _mj_award = 0;

    // The wishing pool, by pool type.
    void setQfItems(int type, const std::vector<QFCfg>& cells); // of two with one number the later stays
    std::vector<QFCfg> getQfItems(int type) const;              // by number, none of which is below 1
    const QFCfg* getQfCell(int type, int number) const;
    void setQfTimes(int type, const SCMD4015& record);
    const SCMD4015* getQFInfo(int type) const;
    void setQfResult(const SCMD4016& record); // unannounced
    void setQFTimes(int times);
    void setQFAward(int type, int id, int value); // unannounced
    std::map<int, SCMD4015> _welfareQfTimesDIc;
    std::map<int, SCMD4016> _welfareQfResultDic;
    int _qf_times = 0, _qf_type = 0, _qf_id = 0, _qf_value = 0;
    bool _isQFing = false; // a draw is being shown

    // The stamina gift and the newbie card.
    void setTiliInfo(bool is_time, bool is_take);
    bool hasStaminaGift() const { return _is_time && !_is_take; }
    const std::vector<TLCfg>& getTLCfg() const { return staminaGifts; }
    void setXinShouCard(int state);
    bool _is_time = false, _is_take = false;
    int _xscard = 0;

    // Recharging.
    std::vector<WelfareChargeVo> getCZCfgs() const; // by id
    void setCZAwardInfo(const List<SCMD4105Info>& list);
    const SCMD4105Info* getCZAwardInfo(int id) const;
    bool _is_first_charge = false; // the role has not recharged yet

private:
    void forgetRole();

    std::map<int, std::map<int, QFCfg>> wishingCells;
    std::vector<TLCfg> staminaGifts;
    std::map<int, SCMD4105Info> tierBonuses;
};

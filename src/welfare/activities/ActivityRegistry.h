// The part of `WelfareManager` that knows the activities which the server has announced since the login, in their
// order of arrival. Its entries are rows of WelfareXmlMgr, and its answers go by the server's clock: when that begins
// or ends one, it sends WELFARE_GG_CHANGE as a push does, so a screen that shows what an activity changes hears that.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/mvc/ForRole.h"
#include "welfare/WelfareNoticeVo.h"

#include <map>

struct SCMD4210;

class ActivityRegistry {
public:
    using Notices = std::vector<const WelfareNoticeVo*>;

    // An activity without a row is dropped; one that is there already keeps its place.
    void addHDNotice(int id, std::uint32_t endTime, std::uint32_t prepareTime, bool isShow = true,
                     bool isShowTips = true);
    void removeHDNotice(int id);
    void removeAllHDNotic() { registry.clear(); }

    const WelfareNoticeVo* getHDByType(int id) const; // whatever its times; else null

    static bool isBegin(const WelfareNoticeVo* entry); // strictly between its start and its end; never without an end
    bool activityIsBegin(int id) const { return isBegin(getHDByType(id)); }

    std::vector<int> activeIdList() const;   // the ids of those that have begun and not ended
    std::vector<int> getHDOpenType() const;  // the ids of those that have not ended, begun or not
    Notices getMainpageHD() const;           // those of them that have a picture
    Notices getHDNotices() const;            // those of the activity board, whatever their times
    Notices getCurWelfareActiveList() const; // the recharge activities that are running

    void updateHdValue(const SCMD4210& record);
    double getHDValue(int type) const; // a factor, 1 unless the server has named another; type 1 is for prices

private:
    Notices matching(bool (*matches)(const WelfareNoticeVo&)) const;
    void awaitNextTurn();

    ForLogin<Notices> registry;
    ForRole<std::map<int, int>> hundredthsByType;
    Timer nextTurn; // the next beginning or end
};

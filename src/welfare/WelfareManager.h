// The activity registry: the activities that the server has announced since the login, in their order of arrival.
// One for the run. Its entries are rows of WelfareXmlMgr, and its answers go by the server's clock.
#pragma once

#include "ui/mvc/MGManager.h"
#include "welfare/WelfareNoticeVo.h"

class WelfareManager : public Model<WelfareManager> {
public:
    static constexpr std::string_view WELFARE_GG_CHANGE = "welfare_gg_change"; // a notification: ask again

    // An activity without a row is dropped; one that is there already keeps its place.
    void addHDNotice(int id, std::uint32_t endTime, std::uint32_t prepareTime, bool isShow = true,
                     bool isShowTips = true);
    void removeHDNotice(int id);
    void removeAllHDNotic() { registry.clear(); }
    void dispose() override { removeAllHDNotic(); }

    const WelfareNoticeVo* getHDByType(int id) const; // whatever its times; else null

    static bool isBegin(const WelfareNoticeVo* entry); // strictly between its start and its end; never without an end
    bool activityIsBegin(int id) const { return isBegin(getHDByType(id)); }

    std::vector<int> activeIdList() const;                     // the ids of those that have begun and not ended
    std::vector<int> getHDOpenType() const;                    // the ids of those that have not ended, begun or not
    std::vector<const WelfareNoticeVo*> getMainpageHD() const; // those of them that have a picture

private:
    std::vector<const WelfareNoticeVo*> registry;
};

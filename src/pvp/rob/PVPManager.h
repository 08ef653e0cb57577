// The rob battles as the server last told them: attempts and targets, the reports and the week's standing.
// They outlast a logout, until another role logs in. Each setter sends its `PVPEvent`.
#pragma once

#include "net/records/rob.h"
#include "pvp/rob/PVPEvent.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class PVPManager : public Model<PVPManager> {
public:
    PVPManager();

    const std::optional<SCMD1900>& robInfo() const { return overview; }
    void setRobInfo(const SCMD1900& value);

    const std::optional<SCMD1906>& weekAward() const { return week; }
    void setWeekAward(const SCMD1906& value);

    std::vector<SCMD1904Node> getReportListByType(int type) const; // 0: all of them
    int newDefendReportNum() const;
    void setReportList(const SCMD1904& list);
    void addReport(const SCMD1904Node& report); // in front; one that is not new is dropped
    void deleteReport(int id);
    void setAllReportRead();

    void checkNewLabel() const; // the main button's mark, which the arena's new records share

    int reportId = 0; // of the battle whose result is still to be asked for, or 0

private:
    void announceReports() const;
    void forgetRole();

    std::optional<SCMD1900> overview;
    std::optional<SCMD1906> week;
    std::vector<SCMD1904Node> reports;
};

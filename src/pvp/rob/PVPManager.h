// The rob battles as the server last told them: attempts and targets, the reports and the week's standing.
// Each setter sends its `PVPEvent`.
#pragma once

#include "net/records/rob.h"
#include "pvp/rob/PVPEvent.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class PVPManager : public Model<PVPManager> {
public:
    PVPManager();

    const std::optional<SCMD1900>& robInfo() const { return overview; }
    void setRobInfo(const SCMD1900& value);

    const std::optional<SCMD1906>& weekAward() const { return week; }
    void setWeekAward(const SCMD1906& value);

    ForRole<bool> knowsReports;                                    // or else there are none yet
    std::vector<SCMD1904Node> getReportListByType(int type) const; // 0: all of them
    int newDefendReportNum() const;
    void setReportList(const SCMD1904& list);
    void addReport(const SCMD1904Node& report); // in front; one that is not new is dropped
    void deleteReport(int id);
    void setAllReportRead();

    void checkNewLabel() const; // the main button's mark, which the arena's new records share

    ForRole<int> reportId; // of the battle whose result is still to be asked for, or 0

private:
    void announceReports() const;

    ForRole<std::optional<SCMD1900>> overview;
    ForRole<std::optional<SCMD1906>> week;
    ForRole<std::vector<SCMD1904Node>> reports;
};

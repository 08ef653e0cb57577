// The rob page. Its `key` says what it shows below the attempts: the targets, the reports of attacks or of defences,
// or the weekly reward. `PVPContentCtrl` keeps it.
#pragma once

#include "pages/ContentView.h"
#include "pvp/rob/PVPItems.h"
#include "ui/virtual/QVList.h"

class PVPAwardView;

using PVPRobList = QVList<SCMD1900Node, PVPRobItem>;
using PVPReportList = QVList<SCMD1904Node, PVPReportItem>;

class PVPMainView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showOverview();
    void showReports();
    void showWeek();

    Ref<PVPRobList> targets;
    Ref<PVPReportList> reports;
    Ref<PVPAwardView> weeklyReward;
    int askedFor = 0; // the last key since it came on show; another only asks for what it adds
};

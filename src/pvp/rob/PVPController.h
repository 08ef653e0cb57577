// The rob battles' link to the server, with the checks and the purchase question that come before a fight.
// It is made at its first use and lasts for the run.
#pragma once

#include "net/Asked.h"
#include "net/ShownFirst.h"
#include "ui/mvc/MGController.h"

struct SCMD1902;
struct SCMD1903;

class PVPController : public Controller<PVPController> {
public:
    static constexpr int OVERVIEW = 1, NEW_TARGETS = 2;

    PVPController();
    void init() override; // asks for the overview and the reports

    void request(int opType) { send(1900, Int8(opType)); }
    void buyAttempts();
    void rob(int accountId); // or says why not
    Asked requestResult();   // of the last battle, once
    void requestReports() { send(1904); }
    void takeRevenge(int reportId);         // or says why not
    void requestWeekAward() { send(1906); } // with the week's standing
    void markReportsRead();

    void offerAttempts(); // when none is left

    bool isResultDue() const; // a battle is still to end, or its result hasn't come

private:
    bool hasAttemptOrOffers(int noneAtAllText);
    void onFightGranted(const SCMD1902& fight);
    void askForResult(int reportId, bool wasRefused = false);
    void onResult(const SCMD1903& record);
    void onSceneLeft();

    ShownFirst revengeShownFirst{{this, &PVPController::requestReports}};
    Asked purchase; // until the overview tells what it has brought
    Asked result;   // of the newest battle that has ended
    int untold = 0; // of all those battles
};

#include "pages/startup/MainEssentialProxy.h"

#include "core/time/TimerManage.h"
#include "engine/base/singleton.h"
#include "net/CustomSocket.h"
#include "pages/startup/StartUp.h"

MainEssentialProxy& MainEssentialProxy::getInstance() {
    static auto& instance = forever(new MainEssentialProxy);
    return instance;
}

void MainEssentialProxy::requestEssentialData() {
    TimerManage::getInstance().Add(0, {this, &MainEssentialProxy::sendNextBatch});
}

void MainEssentialProxy::restart() {
    sentBatches = 0;
    requestEssentialData();
}

void MainEssentialProxy::sendNextBatch() {
    if (sentBatches == startUp().batches.size()) {
        sentBatches = 0;
        TimerManage::getInstance().Remove({this, &MainEssentialProxy::sendNextBatch});
        return;
    }
    if (sentBatches == 0)
        runSteps(startUp().resets);
    runSteps(startUp().batches[sentBatches++]);
    CustomSocket::getInstance().echoes().markHere(); // a link that dies amid the answers is noticed
}

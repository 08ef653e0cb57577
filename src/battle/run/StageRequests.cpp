/*
 * Sends the server what the stage pages ask for and opens two content pages for the stage model's
 * current selection. A sweep passes the energy check first; then its copy id and its pending
 * answer go into one shared record, which isSweepComing and refusedCopy read later.
 */
#include "battle/run/StageRequests.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "battle/run/askedSweeps.h"
#include "engine/base/singleton.h"
#include "items/economy/EconomyManager.h"
#include "items/economy/EnergyBuyMgr.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"

namespace {

constexpr int oldKeyMazeText = 994;
constexpr int copyFlagsPage = 2001, copyInfoPage = 2002; // each is a content type and its tab

struct Sweep {
    int copyId = 0;
    Asked result;
};

Sweep& lastSweep() {
    static auto& sweep = forever(new Sweep);
    return sweep;
}

} // namespace

// Only an ordinary stage is checked for energy here; an unknown id or another type is sent
// unchecked. With power 6 and 10 times the cost is 60, so at 59 energy nothing is sent or noted.
// The product is taken in 64 bits, since a large count could overflow an int.
void StageRequests::requestSaoDang(int copyId, int times) {
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(copyId);
    if (copy && copy->type == SceneType::COPY && !hasEnergyOrAsks(std::int64_t(copy->power) * times))
        return;
    const CCMD2009 sweep{.a_sceneId = copyId, .b_groupId = 0, .c_times = times};
    lastSweep() = {copyId, CustomSocket::getInstance().sendMessage(2009, sweep)};
    askedSweeps::note(copyId, times);
}

bool StageRequests::isSweepComing() {
    return lastSweep().result.isOpen();
}

// While the last sweep's answer is open, the refusal is put down to the swept copy, otherwise to
// the stage model's current scene.
int StageRequests::refusedCopy() {
    return isSweepComing() ? lastSweep().copyId : MSSceneManger::getInstance().sceneId;
}

void StageRequests::requestAllCopyInfo() {
    for (const int command : {2013, 2001, 2011})
        CustomSocket::getInstance().sendAnyway(command);
}

void StageRequests::requestHideInfo(int type) {
    CustomSocket::getInstance().sendMessage(2008, CCMD2008{.a_status = type, .b_page = 0});
}

void StageRequests::openCopyFlagUI() {
    if (MSSceneManger::getInstance().areaVo())
        ShowContentEvent::send(copyFlagsPage, copyFlagsPage);
}

void StageRequests::openCopyInfoUI() {
    const CopyVo* copy = MSSceneManger::getInstance().copyVo;
    if (!copy)
        return;
    if (copy->type == SceneType::YAOSHI && !MSSceneManger::getInstance().isFreshAreaCopy(*copy))
        return warn(oldKeyMazeText);
    MSSceneManger::getInstance().selectAreaOf(*copy); // its map opens after the run
    ShowContentEvent::send(copyInfoPage, copyInfoPage);
}

// Energy equal to the cost is enough. On false the shortage has been flagged and 2502 sent, so the
// caller has to drop its own request.
bool StageRequests::hasEnergyOrAsks(std::int64_t cost) {
    if (std::int64_t(EconomyManager::getInstance().economy().power) >= cost)
        return true;
    EnergyBuyMgr::getInstance().setClientKnowNotEnoughEnergy(true);
    CustomSocket::getInstance().sendMessage(2502);
    return false;
}

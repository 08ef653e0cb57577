/*
 * Sends the welfare requests that take more than a bare number, and the full round that `init`
 * asks for. No request waits for the one before it. Only `takeBox` also touches a model.
 */
#include "welfare/centre/WelfareRequest.h"

#include "net/records/welfare.h"
#include "welfare/WelfareManager.h"
#include "welfare/box/WelfareBoxManager.h"

void WelfareRequest::init() {
    requestWelfareInfo();
    WelfareManager::getInstance()._mj_diamond.ask();
    requestZFInfo();
    WelfareManager::getInstance().wishPrices.ask();
    requestSWInfo();
    requestJLInfo();
    requestHDGGInfo();
    requestCardInfo();
    requestTiLIInfo();
    requesetFirstCharge();
    getBoxInfo();
    requesetHDValue();
}

void WelfareRequest::runNewQF(int type, int times) {
    send(4016, CCMD4016{type, times});
}

void WelfareRequest::requestCardAward(int type, const std::string& code) {
    send(4011, CCMD4011{type, code});
}

void WelfareRequest::getPayCode(int money) {
    send(4204, CCMD4204{money});
}

void WelfareRequest::takeBox(int id) {
    if (id == 0) {
        // Noted before the request goes out, so that `onParcels` can ask `leavesOutBox` whether to
        // drop a list.
        boxShownFirst.note();
        WelfareBoxManager::getInstance().clearAllBox();
    }
    send(4101, Int32(id));
}

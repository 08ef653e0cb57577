#include "welfare/centre/WelfareRequest.h"

#include "net/CustomSocket.h"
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

void WelfareRequest::requestWelfareInfo() {
    _Socket.sendMessage(4000, Int8(0));
}

void WelfareRequest::requestJLInfo() {
    _Socket.sendMessage(4000);
}

void WelfareRequest::requestSWInfo() {
    _Socket.sendMessage(4004, Int8(0));
}

void WelfareRequest::runSW(int id) {
    _Socket.sendMessage(4005, Int16(id));
}

void WelfareRequest::requestHDGGInfo() {
    _Socket.sendMessage(4200);
}

void WelfareRequest::requesetHDValue() {
    _Socket.sendMessage(4210);
}

void WelfareRequest::requestZFInfo() {
    _Socket.sendMessage(4002, Int8(0));
}

void WelfareRequest::runZF(int id) {
    _Socket.sendMessage(4003, Int8(id));
}

Asked WelfareRequest::runMj() {
    return _Socket.sendMessage(4007, Int8(0));
}

void WelfareRequest::getQFItems(int type) {
    _Socket.sendMessage(4014, Int8(type));
}

void WelfareRequest::runNewQF(int type, int times) {
    _Socket.sendMessage(4016, CCMD4016{type, times});
}

void WelfareRequest::takeQFAward(int type) {
    _Socket.sendMessage(4017, Int8(type));
}

void WelfareRequest::runQF(int type) {
    _Socket.sendMessage(4009, Int8(type));
}

void WelfareRequest::requestCardInfo() {
    _Socket.sendMessage(4010);
}

void WelfareRequest::requestCardAward(int type, const std::string& code) {
    _Socket.sendMessage(4011, CCMD4011{type, code});
}

void WelfareRequest::requestTiLIInfo() {
    _Socket.sendMessage(4012);
}

void WelfareRequest::requestTiLiAward() {
    _Socket.sendMessage(4013);
}

void WelfareRequest::reqCZAwardInfo() {
    _Socket.sendMessage(4105);
}

void WelfareRequest::requesetFirstCharge() {
    _Socket.sendMessage(4203);
}

void WelfareRequest::getPayCode(int money) {
    _Socket.sendMessage(4204, CCMD4204{money});
}

void WelfareRequest::getBoxInfo() {
    _Socket.sendMessage(4100, Int8(0));
}

void WelfareRequest::takeBox(int id) {
    if (id == 0) {
        boxShownFirst.note();
        WelfareBoxManager::getInstance().clearAllBox();
    }
    _Socket.sendMessage(4101, Int32(id));
}

// The base of tests of the bag and the currencies: the screen's layers, a link to the practice server, and an account
// whose items, currencies and heroes have arrived. It notes the notifications of all three.
#pragma once

#include "battle/run/MinorController.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyControal.h"
#include "items/economy/EconomyManager.h"
#include "items/joinItems.h"
#include "net/CustomSocket.h"
#include "practice/game/GameServer.h"
#include "support/UiTest.h"
#include "tips/WarnTip.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

class ItemsTest : public UiTest {
protected:
    ItemsTest() {
        TipsManager::regist<WarnTip>("WarnTip");
        joinItems();
        MinorController::getInstance(); // it hears the energy offers
        for (const char* name : {"item_change", "merc_exinfo_change", "mconomy_change", "market_change"})
            GameDispatcher::addNotify(name, {this, [this, name] { heard.push_back(name); }});
        socket.start("127.0.0.1", game.port());
        fetchEverything();
    }
    ~ItemsTest() override { socket.close(); }

    // As after each login.
    void fetchEverything() {
        beginLogin();
        items.initItem();
        YLStartController::getInstance().initMercInfo();
        EconomyControal::getInstance().initEconomy();
        game.settle();
        firstRequests = game.commands();
        game.requests.clear();
        heard.clear();
    }

    void push(int cmd, const Message& record) {
        game.session().send(cmd, record);
        game.settle();
    }

    std::vector<int> sent() {
        game.settle();
        return game.commands();
    }

    GameServer game;
    CustomSocket& socket = CustomSocket::getInstance();
    ItemManager& bag = ItemManager::getInstance();
    ItemController& items = ItemController::getInstance();
    YLStartManager& roster = YLStartManager::getInstance();
    EconomyManager& currencies = EconomyManager::getInstance();
    std::vector<int> firstRequests;
    std::vector<std::string> heard;
};

// The base of tests of the roster and its rules: the screen's layers for tips, and a link to the practice server, whose
// level-18 account has sent its heroes. It notes the heroes' notifications.
#pragma once

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "growth/stars/YLCPManager.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CustomSocket.h"
#include "practice/game/GameServer.h"
#include "support/UiTest.h"
#include "support/lendHero.h"
#include "support/scratch.h"
#include "treasures/awakening/VocationAwakeMgr.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using namespace YLSelectInstance;

// Templates of the sample, with their grades and costs.
namespace kinds {
constexpr int guard = 1651, ranger = 1671;                   // main heroes: 4 stars, cost 8
constexpr int pip = 102, pip2 = 202, pip3 = 302;             // 1, 2 and 3 stars
constexpr int tansy = 103, tansy4 = 303;                     // 2 stars, cost 3; 4 stars
constexpr int bramble = 101, marina = 105;                   // 3 stars, cost 5
constexpr int zephyr = 106, flurry = 117, quill = 121;       // 4 stars: elite at cost 8, twice, and plain at cost 7
constexpr int isolde = 107, vesper = 108;                    // 5 stars, cost 11; 6 stars, cost 14
constexpr int storyBook = 1000, promptNote = 1001;           // 0 and 21 stars
constexpr int understudy = 1004, tutor = 1013, coach = 1014; // for the main hero, for 3 stars, for 4 stars
constexpr int unknown = 999;
} // namespace kinds

class HeroesTest : public UiTest {
protected:
    struct Warning : Sprite {
        void setData(const Payload& data) { text = data.toText(); }
        std::string text;
    };

    HeroesTest() {
        TipsManager::regist<Warning>("WarnTip");
        StarUpSource::provide(&YLCPManager::getInstance());
        AwakeningSource::provide(&VocationAwakeMgr::getInstance());
        AccountInfo::level = 18;
        AccountInfo::creat_cfg = kinds::guard;
        listenTo({"merc_info_change", "merc_exinfo_change", "merc_lv_change"});
        socket.start("127.0.0.1", game.port());
        fetchRoster();
    }
    ~HeroesTest() override { socket.close(); }

    void listenTo(std::initializer_list<const char*> names) {
        for (const char* name : names)
            GameDispatcher::addNotify(name, {this, [this, name] { heard.push_back(name); }});
    }

    void fetchRoster() {
        beginLogin();
        controller.initMercInfo();
        takeSent();
        heard.clear();
    }

    // In place of the account's, in the client alone.
    void own(const std::vector<MercBaseInfo>& heroes) {
        roster.clearDic();
        controller.setMercBase(heroes);
        heard.clear();
    }

    // Gives what the client announced.
    std::vector<std::string> push(int cmd, const Message& record) {
        heard.clear();
        game.session().send(cmd, record);
        game.settle();
        return heard;
    }

    std::vector<int> takeSent() {
        game.settle();
        const std::vector<int> commands = game.commands();
        game.requests.clear();
        return commands;
    }

    // Empty when none shows.
    static std::string takeWarning() {
        const auto tip = std::dynamic_pointer_cast<Warning>(TipsManager::current());
        const std::string words = tip ? tip->text : "";
        TipsManager::hide();
        return words;
    }

    static std::string text(int id) { return LanguageConfig::Get(id); }

    GameServer game;
    CustomSocket& socket = CustomSocket::getInstance();
    YLStartManager& roster = YLStartManager::getInstance();
    YLStartController& controller = YLStartController::getInstance();
    YLSelectManager& choices = YLSelectManager::getInstance();
    std::vector<std::string> heard;
};

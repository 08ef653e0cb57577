#include "boot/game/settings/SettingManager.h"

#include "core/config/AccountInfo.h"
#include "core/files/GetPath.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/files/files.h"
#include "net/records/settings.h"
#include "support/PracticeTest.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

const std::string deviceFile = "settingData/set.d";

void put(const std::string& path, const Bytes& bytes) {
    files::write(GetPath::SDCardPath(path), bytes);
}

Bytes stored(const std::string& path) {
    return files::tryRead(GetPath::SDCardPath(path)).value_or(Bytes{});
}

Bytes fileWithHead(Value head) {
    return Value(Value::Object{{"headId", std::move(head)}}).encode();
}

class SettingStore : public PracticeTest {
protected:
    SettingStore() {
        GameDispatcher::addNotify(MGEvents::EVENT_SYSTEM_SET_CHANGE,
                                  {this, [this](Event& event) {
                                       const auto& change = event.data.get<SettingChange>();
                                       changes.push_back(change.key + "=" + std::to_string(change.value));
                                   }});
    }

    int headOf(int account, int loginHead) {
        AccountInfo::id = account;
        AccountInfo::headIcon = loginHead;
        beginAnotherRole();
        return settings.headId();
    }

    std::vector<int> values() {
        std::vector<int> all;
        for (const char* key : {"v", "ve", "t", "jn", "ay", "yld"})
            all.push_back(SettingSource::value(key));
        return all;
    }

    std::vector<int> sentHeads() {
        game.settle();
        std::vector<int> heads;
        for (const Request& request : std::exchange(game.requests, {}))
            if (request.cmd == 104)
                heads.push_back(request.as<CCMD104>().a_headId.value);
        return heads;
    }

    SettingManager& settings = SettingManager::getInstance();
    std::vector<std::string> changes;
};

} // namespace

TEST_F(SettingStore, ANewDeviceHasAllOnAndAChangeIsWrittenAtOnce) {
    EXPECT_THAT(values(), ElementsAre(1, 1, 1, 1, 1, 1));
    settings.changeSettingData("t", -1);
    EXPECT_THAT(stored(deviceFile), ElementsAre(1, 1, 0xFF, 1, 1, 1));
    EXPECT_THAT(values(), ElementsAre(1, 1, -1, 1, 1, 1));
    EXPECT_EQ(settings.getHardSettingValue("t"), -1);

    EXPECT_THROW(settings.changeSettingData("volume", 1), std::invalid_argument);
    EXPECT_THAT(changes, ElementsAre("t=-1"));
}

TEST_F(SettingStore, AShortFileIsFilledUp) {
    put(deviceFile, {1, 0xFF, 1});
    EXPECT_THAT(values(), ElementsAre(1, -1, 1, 1, 1, 1));
    settings.changeSettingData("yld", 3);
    EXPECT_THAT(stored(deviceFile), ElementsAre(1, 0xFF, 1, 1, 1, 3));
}

TEST_F(SettingStore, ALongFileIsCutEvenByAWriteBeforeAnyRead) {
    put(deviceFile, {1, 1, 0, 0xFF, 1, 2, 7, 8, 9});
    settings.changeSettingData("v", -1);
    EXPECT_THAT(stored(deviceFile), ElementsAre(0xFF, 1, 0, 0xFF, 1, 2));
    EXPECT_THAT(values(), ElementsAre(-1, 1, 0, -1, 1, 2));
}

TEST_F(SettingStore, WhatCannotBeWrittenHoldsForTheRun) {
    put("settingData", {0}); // a file where the folder belongs
    settings.changeSettingData("v", -1);
    settings.changeSettingData("t", -1);
    EXPECT_THAT(values(), ElementsAre(-1, 1, -1, 1, 1, 1));
    EXPECT_THAT(changes, ElementsAre("v=-1", "t=-1"));
    EXPECT_EQ(headOf(1, 101), 101);
}

TEST_F(SettingStore, EachAccountHasItsOwnHeadWhichTheServerLearnsOnce) {
    const struct {
        int account;
        Bytes file;
        int head;
    } cases[] = {
        {1234, {}, 101}, // the login's head
        {1235, fileWithHead(1203), 1203},
        {1236, {9, 9, 9}, 101},
        {1237, fileWithHead("a text"), 101},
    };
    connect();
    for (const auto& c : cases) {
        const std::string path = "settingData/" + std::to_string(c.account) + "set.o";
        if (!c.file.empty())
            put(path, c.file);
        EXPECT_EQ(headOf(c.account, 101), c.head) << c.account;
        EXPECT_EQ(settings.headId(), c.head);
        EXPECT_THAT(sentHeads(), ElementsAre(c.head));
        EXPECT_EQ(stored(path), fileWithHead(c.head));
    }
    EXPECT_EQ(headOf(1235, 106), 1203);

    SettingManager::getInstance().clearPrivateInfo();
    settings.headId();
    EXPECT_THAT(sentHeads(), ElementsAre(1203, 1203));
}

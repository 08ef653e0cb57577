#include "boot/game/GlobalEventCenter.h"
#include "boot/game/LoginSource.h"
#include "boot/game/reminders/EnergySource.h"
#include "boot/game/reminders/FreeSummonSource.h"
#include "boot/game/reminders/NotifyCtrl.h"
#include "boot/game/reminders/NotifyDataMgr.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SettingSource.h"
#include "core/sound/SoundMgr.h"
#include "core/time/GlobalEnterFrame.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimerManage.h"
#include "engine/app/Application.h"
#include "engine/system/Device.h"
#include "engine/system/NotificationScheduler.h"
#include "engine/system/NotificationTray.h"
#include "net/CustomSocket.h"
#include "practice/game/GameServer.h"
#include "support/RecordingAudio.h"
#include "support/RecordingChannel.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "ui/modal/Alert.h"

#include <gmock/gmock.h>

#include <ctime>

namespace {

using testing::Contains, testing::ElementsAre, testing::HasSubstr, testing::IsEmpty, testing::SizeIs;

// Notes its switches among the channel's calls, so that their order shows.
struct Phone : NotificationScheduler, NotificationTray {
    explicit Phone(std::vector<std::string>& calls) : calls(calls) {}

    void notify(const Notification& notification) override {
        if (refuses)
            throw std::runtime_error("refused");
        scheduled.push_back(notification);
    }
    void notifyByDialog(std::string_view, Seconds) override { ++dialogs; }
    void setService(bool running) override { calls.push_back(running ? "service on" : "service off"); }
    void initialise(std::string_view) override {}
    void clear() override { calls.push_back("clear"); }
    void stopService() override { calls.push_back("tray off"); }

    std::vector<std::string>& calls;
    std::vector<Notification> scheduled;
    int dialogs = 0;
    bool refuses = false;
};

struct Player : LoginSource, SettingSource, EnergySource, FreeSummonSource {
    int loginProgress() const override { return progressMade; }
    void openLogin() override { ++loginsOpened; }
    int getSettingValue(std::string_view key) override { return key == "t" ? reminders : 1; }
    Energy playerEnergy() const override { return energy; }
    std::vector<double> nextFreeSummons() const override { return summons; }

    int progressMade = 0, loginsOpened = 0, reminders = 1;
    Energy energy;
    std::vector<double> summons;
};

std::string localText(Seconds time) {
    const std::time_t seconds = time;
    char text[32];
    return {text, std::strftime(text, sizeof text, "%m-%d %H:%M:%S", std::localtime(&seconds))};
}

class Lifecycle : public UiTest {
protected:
    Lifecycle() {
        setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
        tzset();
        setLocalTime(1, 15, 9, 0);
        ConfigManager::OSType = OS_ANDROID;
        Device::getInstance().scheduler = phone;
        Device::getInstance().tray = phone;
        LoginSource::provide(&player);
        SettingSource::provide(&player);
        GlobalEventCenter::startGlobalListeners();
    }
    ~Lifecycle() override { socket.close(); }

    void setLocalTime(int month, int day, int hour, int minute) {
        std::tm date{.tm_sec = 30,
                     .tm_min = minute,
                     .tm_hour = hour,
                     .tm_mday = day,
                     .tm_mon = month - 1,
                     .tm_year = 140,
                     .tm_isdst = -1};
        clock->setWallTime(Millis(std::mktime(&date)) * 1000);
    }
    void leave() { Application::getInstance().setActive(false); }
    void comeBack() { Application::getInstance().setActive(true); }
    void stayAway(Millis time) {
        leave();
        clock->advance(time);
        comeBack();
    }
    void connect() {
        socket.start("127.0.0.1", game.port());
        game.settle();
    }

    std::vector<std::string> scheduleNow() {
        phone->scheduled.clear();
        NotifyCtrl::getInstance().setBackNotify();
        std::vector<std::string> lines;
        for (const auto& notification : phone->scheduled)
            lines.push_back(std::to_string(notification.id) + " " + localText(notification.time));
        return lines;
    }
    std::string timeOfKind(int type) {
        for (const NotifyData& row : NotifyDataMgr::getInstance().Notifys())
            if (row.type == type)
                return std::to_string(row.hour) + ":" + std::to_string(row.minute);
        return "none";
    }

    RecordingChannel& channel = RecordingChannel::install();
    const std::shared_ptr<Phone> phone = std::make_shared<Phone>(channel.calls);
    Player player;
    GameServer game;
    CustomSocket& socket = CustomSocket::getInstance();
};

TEST_F(Lifecycle, TheChannelAndTheDeviceHearOfBothMovesInOrder) {
    stayAway(10);
    phone->NotificationTray::status.send("hasSend");
    EXPECT_THAT(channel.calls, ElementsAre("onStop", "onAppDeActive", "service on", "onAppActive", "clear",
                                           "service off", "pause", "tray off"));
}

TEST_F(Lifecycle, WhatStopsInTheBackgroundDependsOnTheSystem) {
    const struct {
        int system, setting;
        bool linkStays, engineRuns, reminds;
    } cases[] = {
        {OS_ANDROID, 1, false, false, true}, {OS_ANDROID, -1, false, false, false}, {OS_IOS, 1, true, false, true},
        {OS_WINDOWS, 1, false, true, false}, {OS_OTHER, 1, false, false, false},
    };
    int timerCalls = 0;
    TimerManage::getInstance().Add(0, {this, [&] { ++timerCalls; }});
    for (const auto& c : cases) {
        SCOPED_TRACE(&c - cases);
        ConfigManager::OSType = c.system;
        player.reminders = c.setting;
        phone->scheduled.clear();
        connect();
        leave();
        timerCalls = 0;
        const int frame = GlobalEnterFrame::currentFrame();
        frames(3);
        EXPECT_EQ(socket.mainSocket().connected(), c.linkStays);
        EXPECT_EQ(timerCalls, c.engineRuns ? 3 : 0);
        EXPECT_EQ(phone->scheduled.empty(), !c.reminds);

        comeBack();
        timerCalls = 0;
        frames(2);
        EXPECT_EQ(timerCalls, 2);
        EXPECT_EQ(GlobalEnterFrame::currentFrame(), frame + 2);
    }
}

TEST_F(Lifecycle, MusicPausesInTheBackground) {
    const auto audio = RecordingAudio::install();
    SoundMgr::getInstance().playRandomBg(1);
    ASSERT_TRUE(passUntil([&] { return !audio->sounding().empty(); }));
    leave();
    EXPECT_THAT(audio->sounding(), IsEmpty());
    comeBack();
    EXPECT_TRUE(passUntil([&] { return !audio->sounding().empty(); }));
}

TEST_F(Lifecycle, ComingBackReconnectsOnlyAfterALoginReply) {
    connect();
    stayAway(10);
    game.settle();
    EXPECT_FALSE(socket.mainSocket().connected());

    player.progressMade = 1;
    stayAway(10);
    EXPECT_TRUE(turnUntil([&] { return socket.mainSocket().connected(); }));
}

TEST_F(Lifecycle, SixHoursAwayResetTheGameAndReopenTheLogin) {
    std::vector<int> loginsAtReset;
    GameDispatcher::addNotify(ModuleCmuEvents::RESET_GAME,
                              {this, [&] { loginsAtReset.push_back(player.loginsOpened); }});
    clock->advance(30'000'000);
    Application::getInstance().activated.send(); // without having been away
    stayAway(21'599'999);
    EXPECT_THAT(loginsAtReset, IsEmpty());

    stayAway(21'600'000);
    Application::getInstance().activated.send();
    EXPECT_THAT(loginsAtReset, ElementsAre(0));
    EXPECT_EQ(player.loginsOpened, 1);
    EXPECT_TRUE(engine.isStarted());
}

TEST_F(Lifecycle, AnErrorInTheRemindersIsLoggedAndSkipsNoLaterStep) {
    std::vector<std::string> lines;
    Log::Init(nullptr);
    Log::EnableLog = true;
    Log::writeLog = {this, [&](std::string_view line) { lines.emplace_back(line); }};
    phone->refuses = true;
    leave();
    EXPECT_FALSE(engine.isStarted());
    EXPECT_THAT(takeUncaughtErrors(), SizeIs(1));
    EXPECT_THAT(lines, Contains(HasSubstr(",text-> as->send->refused")));
    clock->advance(21'600'000);
    comeBack();
    EXPECT_EQ(player.loginsOpened, 1);
}

TEST_F(Lifecycle, AFileThatCannotBeLoadedIsNamedInAnAlert) {
    FileLoader::getInstance().load("Assets/missing.png");
    ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
    EXPECT_EQ(Alert::openAlerts().front()->text(), "The file Assets/missing.png could not be loaded.");
}

TEST_F(Lifecycle, RemindersComeTodayOrTomorrowAndRepeatDaily) {
    ConfigManager::APP_DISP_NAME = "Corvallin";
    setLocalTime(1, 31, 12, 0);
    EXPECT_THAT(scheduleNow(), ElementsAre("1 01-31 12:00:00", "2 01-31 18:00:00", "3 01-31 12:30:00",
                                           "4 01-31 20:00:00", "5 01-31 21:00:00", "7 01-31 12:40:00"));
    EXPECT_EQ(phone->scheduled.at(0).title, "Corvallin");
    EXPECT_EQ(phone->scheduled.at(0).recurrence, NotificationScheduler::Recurrence::day);
    EXPECT_EQ(phone->dialogs, 6);

    setLocalTime(1, 31, 12, 1);
    EXPECT_THAT(scheduleNow(), Contains("1 02-01 12:00:00"));
    EXPECT_THAT(phone->scheduled, SizeIs(6));
    EXPECT_EQ(phone->dialogs, 7) << "only the row that has moved to another day";

    setLocalTime(3, 24, 23, 0); // summer time begins in this night
    EXPECT_THAT(scheduleNow(), Contains("1 03-25 12:00:00"));
}

TEST_F(Lifecycle, TheEnergyReminderComesWhenItIsFull) {
    EnergySource::provide(&player);
    const struct {
        int hour, minute;
        EnergySource::Energy energy;
        const char* due;
    } cases[] = {
        {9, 7, {114}, "9:40"},    {9, 10, {114}, "9:50"}, // a full ten moves on too
        {9, 0, {120}, "10:10"},   {9, 0, {120, 144}, "11:10"},
        {21, 40, {120}, "22:50"}, {21, 50, {120}, "none"}, // after the last hour
        {21, 40, {0}, "none"},    {21, 50, {0}, "8:0"},
    };
    for (const auto& c : cases) {
        setLocalTime(1, 15, c.hour, c.minute);
        player.energy = c.energy;
        EXPECT_EQ(timeOfKind(NotifyData::energyFull), c.due) << &c - cases;
    }
}

TEST_F(Lifecycle, EnergyThatNeverGrowsHasNoReminder) {
    putInStorage("Assets/Config/LoadJIT/sys.xml", "<root><item id='7' value='120'/><item id='132' value='23'/></root>");
    EnergySource::provide(&player);
    EXPECT_EQ(timeOfKind(NotifyData::energyFull), "none");
    EXPECT_EQ(timeOfKind(1), "12:0");
}

TEST_F(Lifecycle, TheSummonReminderComesWithTheEarliestFreeOne) {
    FreeSummonSource::provide(&player);
    setLocalTime(1, 15, 9, 9);
    TimeMgr::getInstance().setServerTime(1'000'000);
    const std::pair<std::vector<double>, const char*> cases[] = {
        {{}, "9:40"}, {{900, 1000}, "9:40"}, {{900, 9000, 4659}, "10:10"}, {{1001}, "9:20"}};
    for (const auto& [summons, due] : cases) {
        player.summons = summons;
        EXPECT_EQ(timeOfKind(NotifyData::freeSummon), due);
    }
}

} // namespace

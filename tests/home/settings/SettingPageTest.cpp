/*
 * Tests the settings page by itself, against a practice server on a local port and a channel that
 * records its calls. The fixture opens the page, taps and types as a player would, and reads back
 * the stored settings, the account and the requests that reached the server. Several tests leave
 * the page and open it again, to tell apart what a page keeps, what a closing clears and what must
 * not pass to another role. open() has to come before any use of the page, and it drops the
 * requests made so far.
 */
#include "boot/game/settings/SettingManager.h"
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/display/LayerMgr.h"
#include "core/display/PopKey.h"
#include "core/files/GetPath.h"
#include "core/log/FrameStats.h"
#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/files/files.h"
#include "engine/text/TextInput.h"
#include "heroes/roster/YLStartManager.h"
#include "home/settings/HeadIcon.h"
#include "home/settings/SettingViewCtrl.h"
#include "net/CustomSocket.h"
#include "net/records/settings.h"
#include "pages/ContentType.h"
#include "pages/TestContentCtrl.h"
#include "practice/game/GameServer.h"
#include "support/ContentTest.h"
#include "support/RecordingChannel.h"
#include "tips/SaleTip.h"
#include "tips/WarnTip.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr Millis fadeTime = 600;

class SettingPage : public ContentTest {
protected:
    // The tips are registered by name and both controllers created before any page opens. The
    // server is a member, so it already has its port when the socket connects here.
    SettingPage() {
        TipsManager::regist<SaleTip>("SaleTip");
        TipsManager::regist<WarnTip>("WarnTip");
        SettingViewCtrl::getInstance();
        TestContentCtrl::getInstance();
        AccountInfo::id = 1234;
        AccountInfo::headIcon = 1651;
        CustomSocket::getInstance().start("127.0.0.1", game.port());
    }
    // Closes the socket while the server still exists, as members are destroyed after this body.
    ~SettingPage() override { CustomSocket::getInstance().close(); }

    // The server settles before each tick, so a frame doesn't depend on how fast the local
    // connection is.
    void tick() override {
        game.settle();
        ContentTest::tick();
    }

    void open() {
        page = openPage(ContentType::TYPE_SETTING, PopKey::SYSSETTING);
        pass(200);
        // Whatever the opening itself sent is dropped, so later counts hold only what the test
        // caused.
        game.requests.clear();
    }
    void leave() { openPage(ContentType::TYPE_TEST, PopKey::UI_TEST_2); }

    void type(std::string_view input, const std::string& text) {
        tap(input);
        Application::getInstance().textTyped.send(text);
    }

    // Closes the one open message box, and gives its text.
    std::string answer(std::string_view button) {
        // The text is read first because the tap closes the box. With no box open, at(0) throws.
        const std::string text = Alert::openAlerts().at(0)->text();
        tap(button);
        return text;
    }

    // Takes the whole list of requests and returns those with the given number as records. The
    // others are dropped too, so one call can't be followed by a second for another number.
    template <class Record>
    std::vector<Record> sent(int cmd) {
        game.settle();
        std::vector<Record> records;
        for (const Request& request : std::exchange(game.requests, {}))
            if (request.cmd == cmd)
                records.push_back(request.as<Record>());
        return records;
    }
    std::vector<int> sentHeads() {
        std::vector<int> heads;
        for (const CCMD104& record : sent<CCMD104>(104))
            heads.push_back(record.a_headId.value);
        return heads;
    }

    // The hero is entered under its id, and the head offered for it comes from cfgId. Level 0
    // stands for a hero that must not be offered.
    static void ownHero(int id, int cfgId, int level = 1) {
        YLStartManager::getInstance().baseMercDic[id] = {.mercId = id, .mercCfgId = cfgId, .mercLv = level};
    }
    // Waits for the pictures to load, then lists the cells in display order. Cells without a
    // picture are skipped.
    std::vector<std::string> offeredHeads() {
        pass(500);
        std::vector<std::string> names;
        for (const Ref<HeadIcon>& cell : page->getClassChildren<HeadIcon>())
            if (cell->bitmap("_N_icon_sztx5")->texture())
                names.push_back(cell->name);
        return names;
    }

    // Each call goes 4 further down than the last, so every event is a real movement: y is 64 at
    // the first call and 68 at the second. The x values match those where the test pressed the
    // fingers.
    void moveFingers(int count) {
        moved += 4;
        for (int finger = 0; finger < count; ++finger)
            engine.injectTouch(finger, TouchPhase::moved, {100.0 + 50 * finger, 60 + moved});
        frames();
    }

    GameServer game;
    SettingManager& settings = SettingManager::getInstance();
    RecordingChannel& channel = RecordingChannel::install();
    // Null until open() has run.
    Ref<ContentView> page;
    double moved = 0;
};

const std::string& text(int id) {
    return LanguageConfig::Get(id);
}

} // namespace

TEST_F(SettingPage, EachSwitchTurnsItsOwnKeyEvenFromAStoredZero) {
    const struct {
        std::string key, tick, box;
    } switches[] = {
        {"v", "si", "so"}, {"ve", "ei", "eo"}, {"t", "ti", "to"}, {"jn", "gou4", "kuang4"}, {"ay", "gou5", "kuang5"}};
    // Zero is neither of the two values that a switch writes, 1 for on and -1 for off. The page
    // must show it as off, and the tap below turns it on, so that all five switches enter the loop
    // switched on.
    settings.changeSettingData("t", 0);
    open();
    EXPECT_FALSE(isShown("_N_checkbox_ti"));
    tap("_N_checkbox_to");

    for (const auto& [key, tick, box] : switches) {
        // The first tap turns the switch off and the second on again, which leaves the others free
        // of side effects from this one.
        for (const int value : {-1, 1}) {
            tap("_N_checkbox_" + box); // the tick takes it while it shows
            EXPECT_EQ(settings.getHardSettingValue(key), value) << key;
            EXPECT_EQ(isShown("_N_checkbox_" + tick), value > 0) << key;
        }
    }
}

TEST_F(SettingPage, TheChannelShowsItsUserCentreAndLogsOutOnlyAfterYes) {
    open();
    // Drops the calls made while opening, since the final check compares the entire list.
    channel.calls.clear();
    tap("_N_btn_grzx");
    tap("_N_btn_zxdl");
    // NO must close the box without a call to the channel; only the second round may add "logout".
    EXPECT_EQ(answer("NO"), text(354));
    tap("_N_btn_zxdl");
    answer("YES");
    EXPECT_THAT(channel.calls, ElementsAre("showCenter", "logout"));
}

TEST_F(SettingPage, StoreChannelsHaveNoUserCentre) {
    // Has to be set before the page opens, which is when the buttons are chosen.
    ChannelFolders::PLATFORM_NAME = 60;
    open();
    EXPECT_TRUE(isShown("_N_btn_zxdl"));
    for (const char* button : {"_N_btn_grzx", "_N_btn_mainpage", "_N_btn_ghmm"})
        EXPECT_FALSE(isShown(button)) << button;
}

TEST_F(SettingPage, ARenameIsRefusedForDiamondsThenForAnEmptyNameThenForUnknownLetters) {
    std::vector<int> openedTabs;
    GameDispatcher::addNotify("evt_show_content_5",
                              {this, [&](Event& event) { openedTabs.push_back(event.data.get<int>()); }});
    open();
    tap("_N_btn_ghnc");
    // One diamond short of the price of 100. The name is empty as well, yet the message is the one
    // about diamonds, which shows that they are checked first.
    AccountInfo::diamond = 99;
    for (const char* button : {"CANCEL", "OK"}) {
        tap("_N_btn_yes");
        EXPECT_EQ(answer(button), text(1138));
    }
    // Both buttons close the box, but only OK leads to a tab, hence one entry after two rounds.
    EXPECT_THAT(openedTabs, ElementsAre(46));

    AccountInfo::diamond = 100;
    // Blanks alone count as no name. The label is empty while the player types and gets its prompt
    // back after the refusal.
    type("nameInput", "  ");
    EXPECT_EQ(textOf("_N_label_input"), "");
    tap("_N_btn_yes");
    EXPECT_EQ(answer("OK"), text(1105));
    EXPECT_EQ(textOf("_N_label_input"), "输入昵称");

    // The Latin letter is fine; the Cyrillic one after it causes the refusal.
    type("nameInput", "a\u0416");
    tap("_N_btn_yes");
    EXPECT_EQ(answer("OK"), text(1682));
    EXPECT_THAT(sent<CCMD114>(114), IsEmpty());
}

TEST_F(SettingPage, AConfirmedNameIsSentWithoutBlanksAndHoldsWhenTheServerAnswers) {
    // A silent server leaves the wish unanswered, so the test can send the answer itself once the
    // page is gone.
    game.setSilent(true);
    AccountInfo::diamond = 100;
    AccountInfo::nickName = "Rowan";
    // This hero's name contains the player's, so it shows whether a rename reaches the hero table
    // too.
    const auto heroName = [] { return std::string(YLStartManager::getInstance().getMercInitCfgVo(1651)->name); };
    EXPECT_EQ(heroName(), "Guard Rowan");
    open();
    tap("_N_btn_ghnc");
    // The field keeps the first 7 characters, blanks included: " a 英雄 c". The blanks go only when
    // the name is sent, which leaves "a英雄c".
    type("nameInput", " a 英雄 cdef");
    tap("_N_canvas_chose");
    EXPECT_TRUE(isShown("_N_canvas_gou"));
    // Cancelling the sale tip sends nothing, so the two rounds give one request.
    for (const std::string_view button : {SaleTip::CANCEL, SaleTip::OK}) {
        tap("_N_btn_yes");
        tap(button);
    }
    const std::vector<CCMD114> wishes = sent<CCMD114>(114);
    ASSERT_EQ(wishes.size(), 1u);
    EXPECT_EQ(wishes[0].a_nickName, "a英雄c");
    EXPECT_EQ(wishes[0].b_isNoticeWorld.value, 1);
    // The name changes with the server's answer, not with the request.
    EXPECT_EQ(AccountInfo::nickName, "Rowan");

    leave();
    game.session().send(114, SCMD114{"Wren"});
    game.settle();
    EXPECT_EQ(AccountInfo::nickName, "Wren");
    EXPECT_EQ(heroName(), "Guard Wren");

    open();
    EXPECT_EQ(textOf("nameInput"), " a 英雄 c"); // the page comes back as it was left
    leave();
    // A new role must not find the name that the last one typed.
    beginAnotherRole();
    open();
    tap("_N_btn_ghnc");
    EXPECT_EQ(textOf("nameInput"), "");
    tap("_N_btn_no");
    EXPECT_TRUE(isShown("_N_btn_zxdl"));
    EXPECT_FALSE(isShown("nameInput"));
}

TEST_F(SettingPage, OffersEachOwnedHeadOnceAndStoresEveryPickAndTheRevert) {
    // Heroes 1 and 3 share a head, which is offered once, at its first place. Hero 4 has level 0
    // and is left out.
    ownHero(1, 106);
    ownHero(2, 101);
    ownHero(3, 106);
    ownHero(4, 102, 0);
    open();
    tap("_N_btn_ghtx");
    EXPECT_THAT(offeredHeads(), ElementsAre("head106", "head101"));
    EXPECT_EQ(textOf("_N_btn_ghtx"), text(357));

    // Once the heads are open, the same button reverts to the head the role came with, 1651. The
    // second tap on it sends nothing more.
    for (const char* control : {"head106", "head101", "_N_btn_ghtx", "_N_btn_ghtx"})
        tap(control);
    EXPECT_THAT(sentHeads(), ElementsAre(106, 101, 1651));
    EXPECT_EQ(AccountInfo::headIcon, 1651);

    leave();
    // The page returns with the heads still open, so the new hero shows up without another tap on
    // the button.
    ownHero(5, 103);
    open();
    EXPECT_THAT(offeredHeads(), ElementsAre("head106", "head101", "head103"));
    tap("head103");
    tap("_M_btn_return");
    EXPECT_TRUE(isShown("_N_btn_zxdl"));
    EXPECT_EQ(textOf("_N_btn_ghtx"), text(356));
    // The pick is stored as well as sent, and the page's own picture follows it.
    EXPECT_EQ(settings.getHardInfoValue("headId"), 103);
    EXPECT_EQ(page->bitmap("_N_icon_sztx")->texture(), page->texture("Assets/ModelPic/Player/Head/103.png"));
}

TEST_F(SettingPage, ALongOfferScrollsAlsoAfterThePoolAndADragPicksNothing) {
    int id = 0;
    for (const int hero :
         {1651, 1652, 1671, 1672, 1691, 1692, 1711, 1712, 1731, 1732, 101, 102, 103, 104, 105, 106, 107, 108})
        ownHero(++id, hero);
    open();
    tap("_N_btn_ghtx");
    // Leaving and reopening puts the list through the pool while it is open; scrolling must still
    // work afterwards.
    leave();
    open();
    pass(500);
    // A drag ends with a finger lifted over the list, which must not count as a tap. The wait lets
    // the scrolling come to rest before the next tap.
    drag({320, 700}, {320, 500});
    pass(1500);
    EXPECT_THAT(sentHeads(), IsEmpty());

    tap("head108");
    EXPECT_THAT(sentHeads(), ElementsAre(108));
    const auto cell = std::dynamic_pointer_cast<HeadIcon>(shown("head108"));
    ASSERT_TRUE(cell->bitmap("_N_icon_sztx5")->texture());
    EXPECT_EQ(cell->bitmap("_N_icon_sztx5")->texture(), cell->texture("Assets/ModelPic/Player/Head/108.png"));
}

TEST_F(SettingPage, TheNextRoleRevertsToItsOwnHead) {
    ownHero(1, 106);
    open();
    tap("_N_btn_ghtx");
    tap("head106");
    leave();

    // Opening the page again must take this head as the one to revert to. A page that kept the
    // first role's would send 1651 at the end.
    AccountInfo::headIcon = 1671; // the same id on another server
    beginAnotherRole();
    ownHero(1, 106);
    open();
    for (const char* control : {"_N_btn_ghtx", "head106", "_N_btn_ghtx"})
        tap(control);
    // The first role's pick isn't in the list, because open() cleared the requests.
    EXPECT_THAT(sentHeads(), ElementsAre(106, 1671));
}

TEST_F(SettingPage, AnUntouchedReportCarriesThePromptAndTwoEmptyTexts) {
    open();
    tap("_N_btn_bugfk");
    pass(fadeTime);
    // A tap elsewhere on the page must not change the report.
    tap(Point{320, 900});
    tap("_N_btn_fs");
    pass(fadeTime);

    // Built by hand to pin the exact bytes: a zero byte, a two-byte length, the prompt, then two
    // zero lengths for the empty texts. The length fits only while the prompt is shorter than 256
    // bytes.
    Bytes body{0, 0, static_cast<std::uint8_t>(text(352).size())};
    body.insert(body.end(), text(352).begin(), text(352).end());
    body.resize(body.size() + 4);
    EXPECT_EQ(game.last(9010).body, body);
    EXPECT_TRUE(std::dynamic_pointer_cast<WarnTip>(TipsManager::current()));
    EXPECT_FALSE(isShown("_N_btn_fs"));
}

TEST_F(SettingPage, AReportKeepsItsLimitsAndOnlyTheNumbersOutlastAClosing) {
    open();
    tap("_N_btn_bugfk");
    pass(fadeTime);
    type("reportInput", "forgotten");
    // One digit more than the 15 that are kept. Both numbers are typed before the closing and sent
    // after it, so the report also proves that they survived.
    type("phoneInput", std::string(16, '1'));
    type("messengerInput", std::string(16, '2'));
    // Tapping the field again clears the prompt only, never a text that the player typed.
    tap("reportInput");
    EXPECT_EQ(textOf("reportInput"), "forgotten");
    tap("_N_btn_gb");
    pass(fadeTime);

    tap("_N_btn_bugfk");
    pass(fadeTime);
    EXPECT_EQ(textOf("reportInput"), text(352));
    type("reportInput", std::string(101, 'x'));
    tap("_N_btn_fs");
    const std::vector<CCMD9010> reports = sent<CCMD9010>(9010);
    ASSERT_EQ(reports.size(), 1u);
    EXPECT_EQ(reports[0].b_content, std::string(100, 'x'));
    EXPECT_EQ(reports[0].c_tel, std::string(15, '1'));
    EXPECT_EQ(reports[0].d_qq, std::string(15, '2'));
}

TEST_F(SettingPage, MovingFingersToggleTheLogWhileThePageIsInUse) {
    // The rows build on each other, as each starts with the log as the last one left it. On
    // Android four fingers bring it up and fewer don't. On Windows four leave it up and two hide
    // it, and on iOS four bring it back.
    const struct {
        int system, fingers;
        Millis pause;
        bool shown;
    } steps[] = {
        {OS_ANDROID, 3, 100, false}, {OS_ANDROID, 2, 100, false}, {OS_ANDROID, 4, 100, true},
        {OS_ANDROID, 4, 0, true}, // too soon
        {OS_WINDOWS, 4, 100, true},  {OS_WINDOWS, 2, 100, false}, {OS_IOS, 4, 100, true},
    };
    open();
    // Four fingers stay down for the whole test; the steps only move some of them.
    for (int finger = 0; finger < 4; ++finger)
        press(Point{100.0 + 50 * finger, 60}, finger);
    for (const auto& step : steps) {
        ConfigManager::OSType = step.system;
        pass(step.pause);
        moveFingers(step.fingers);
        EXPECT_EQ(LayerMgr::LogLayer->visible(), step.shown) << &step - steps;
        // The flag file must follow the log: a single byte 1 while it shows, something else or no
        // file while it doesn't.
        EXPECT_EQ(files::tryRead(GetPath::SDCardPath("Log/LogFlag")) == Bytes{1}, step.shown) << &step - steps;
    }
    EXPECT_TRUE(Log::EnableLog);
    pass(2200);
    EXPECT_THAT(textOf(FrameStats::labelName), testing::StartsWith("30 fps"));

    leave();
    // More than two seconds have passed since the last switch, so it is the closed page and not
    // the pause that keeps the log as it is.
    moveFingers(4);
    EXPECT_TRUE(LayerMgr::LogLayer->visible());
}

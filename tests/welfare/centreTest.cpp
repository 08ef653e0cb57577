/*
 * Plays through the welfare centre as a player would: a test logs in, opens a page by its key,
 * taps named parts and compares the requests sent, the texts shown and the wallet. Records can
 * also be pushed through the session, with the game silenced where its own reply would get in the
 * way. Changes to the world's initial state have to precede the login, and a page's request log
 * starts empty once the page is open. Some tests need no page and call the rules for sorting,
 * timetables, gifts and parcels directly.
 */
#include "Walk.h"

#include "battle/run/MinorController.h"
#include "boot/channel/PlatformSDK.h"
#include "core/color/ColorTxt.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "engine/system/Desktop.h"
#include "engine/text/TextInput.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "items/market/MarketMgr.h"
#include "net/CustomSocket.h"
#include "net/records/alchemy.h"
#include "net/records/login.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "pages/startup/MainEssentialProxy.h"
#include "practice/game/worldClock.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/levels.h"
#include "practice/rules/parcels.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "tips/awards/AwardTip2.h"
#include "ui/modal/Alert.h"
#include "ui/mvc/ForRole.h"
#include "vip/VipManager.h"
#include "welfare/WelfareManager.h"
#include "welfare/WelfareXmlMgr.h"
#include "welfare/activities/boardRules.h"
#include "welfare/activities/timetableRules.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/box/parcelRules.h"
#include "welfare/gifts/giftRules.h"
#include "welfare/invites/InviteModel.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Texts = std::vector<std::string>;

class WelfareCentre : public Walk {
protected:
    static WelfareManager& model() { return WelfareManager::getInstance(); }
    static const EconomyInfo& wallet() { return EconomyManager::getInstance().economy(); }
    static const std::string& text(int id) { return LanguageConfig::Get(id); }
    static int pageKey() { return MainContent::getInstance().currentPanel()->key; }

    // Has to run before login(), since it edits the state that the role starts with. Row 44 then
    // counts 3.
    void startWithThreeFreeAlchemyTries() { game.world.initialState.edit("vip").set("diamondsBought", 300); }

    // Waits for the page and a little longer, then drops the requests made on the way, so that
    // sent() counts from the opened page onwards.
    void open(int key) {
        ShowContentEvent::sendForKey(key);
        await("the page", [&] { return pageKey() == key; });
        pass(300);
        game.requests.clear();
    }
    // Delivers a record as if the server had sent it by itself. The settling gets it to the client
    // and the two frames let the views redraw, so a caller may check the screen right away.
    template <class Record>
    void push(int cmd, const Record& record) {
        game.session().send(cmd, record);
        game.settle();
        frames(2);
    }
    // Counts since game.requests was last cleared, not since the last call, so the numbers in a
    // test add up.
    long sent(int cmd) {
        game.settle();
        return std::ranges::count(game.commands(), cmd);
    }

    void expectWarning(std::string_view words) {
        expectText("_T_label_info", words);
        tap(Point{320, 40});
    }
    // Collects texts depth first, in the order of the children. A ColorTxt or TextField ends the
    // descent with its own text, and any other object without children gives an empty list.
    static Texts textsOf(const DisplayObject& object) {
        if (const auto* block = dynamic_cast<const ColorTxt*>(&object))
            return {block->text()};
        if (const auto* label = dynamic_cast<const TextField*>(&object))
            return {label->text()};
        Texts all;
        if (const auto* parent = dynamic_cast<const Sprite*>(&object))
            for (const Ref<DisplayObject>& child : parent->children())
                std::ranges::copy(textsOf(*child), std::back_inserter(all));
        return all;
    }

    // From now on: the named notifications, and "recount" for the end of each count of the badges.
    void record(std::initializer_list<std::string_view> names) {
        for (const std::string_view name : names)
            GameDispatcher::addNotify(name, {this, [this](const Event& event) { heard.push_back(event.type); }});
        GameDispatcher::addNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                                  {this, [this](const Event& event) {
                                       // Marks for other buttons come by the same notification;
                                       // the one for TYPE_6 closes a count of this page.
                                       if (event.data.get<ButtonMark>().type == ContentType::TYPE_6)
                                           heard.push_back("recount");
                                   }});
    }
    Texts heard;
};

TEST_F(WelfareCentre, AsksForItsWholeStateAtTheLoginAndAfterAReconnection) {
    // Pairs of command and body in the order they must leave. 4000 occurs twice, once with a zero
    // byte and once with an empty body, so the command alone would not tell the two apart.
    const std::vector<std::pair<int, Bytes>> burst{{4000, {0}}, {4006, {0}}, {4002, {0}}, {4015, {1}},
                                                   {4004, {0}}, {4000, {}},  {4200, {}},  {4010, {}},
                                                   {4012, {}},  {4203, {}},  {4100, {0}}, {4210, {}}};
    // Looks for the burst as one unbroken run: a foreign request in the middle makes it fail,
    // while requests before or after it do no harm.
    const auto wasSent = [&] {
        game.settle();
        return !std::ranges::search(game.requests, burst, {}, [](const Request& each) {
                    return std::pair(each.cmd, each.body);
                }).empty();
    };
    game.replaceAnswer(4105, R"([{"4105": {"a_list": [{"a_id": 3, "c_cfg": 2001}]}}])");
    login();
    EXPECT_TRUE(wasSent());
    EXPECT_TRUE(model().getCZAwardInfo(3)) << "the answer comes before the next batch";
    // Without this the second check would be met by the burst of the login.
    game.requests.clear();
    MainEssentialProxy::getInstance().requestAgain();
    EXPECT_TRUE(wasSent());
}

TEST_F(WelfareCentre, EachReplyAnnouncesAndRecountsInItsOwnOrder) {
    using namespace WelfareEvent;
    const std::string activities(WELFARE_GG_CHANGE), awards(WELFARE_JL_CHANGE), targets(WELFARE_SW_CHANGE);
    // The order within heard counts: 4000 recounts before it announces the awards, 4004 announces
    // the targets before it recounts. A result of 0 in 4003 or 4005 drops the announcement, and in
    // 4005 the recount too. The cases share one login, so what an earlier record has set is still
    // there for the later ones and for the checks after the loop.
    const struct {
        int cmd;
        Message record;
        Texts heard;
    } cases[] = {
        {4000, SCMD4000{}, {"recount", awards}},
        {4001, WelfareInfo{999}, {"recount", awards}},
        {4003, SCMD4003{0}, {"recount"}},
        {4003, SCMD4003{2}, {"welfare_zf_got", "recount"}},
        {4004, SCMD4004{}, {targets, "recount"}},
        {4005, SCMD4005{0}, {}},
        {4005, SCMD4005{202}, {targets, "recount"}},
        {4013, SCMD4013{80}, {}},
        {4200, SCMD4200{}, {activities, "recount"}},
        {4201, SCMD42Activity{.a_id = 999}, {activities, "recount"}},
        {4202, SCMD4202{999}, {activities, "recount"}},
        {4203, SCMD4203{1}, {"WELFARE_first_cz_CHANGE"}},
        {4210, SCMD4210{{{2, -50}, {3, 0}}}, {activities}},
        {4210, {}, {}}, // an empty body
        {2700, SCMD2700{}, {"recount"}},
    };
    login();
    record({WELFARE_GG_CHANGE, WELFARE_JL_CHANGE, WELFARE_SW_CHANGE, WELFARE_ZF_GOT, WELFARE_FIRST_CZ_CHANGE});
    for (const auto& c : cases) {
        push(c.cmd, c.record);
        // exchange empties the list as it hands it over, so that each case hears just its own
        // notifications.
        EXPECT_EQ(std::exchange(heard, {}), c.heard) << c.cmd;
    }
    EXPECT_TRUE(model()._is_first_charge);
    // The factors after 4210 are hundredths: -50 for type 2 gives -0.5. A 0 for type 3 gives 1, as
    // does type 4, which no entry names. The empty body at the end has not disturbed them.
    for (const auto& [type, factor] : {std::pair(1, 0.8), {2, -0.5}, {3, 1}, {4, 1}})
        EXPECT_DOUBLE_EQ(model().getHDValue(type), factor) << type;
}

TEST_F(WelfareCentre, CellsGoByTheirNumberAndAnotherRoleSeesNothingOfTheLast) {
    login();
    push(4015, SCMD4015{.a_type = 1});
    push(4105, SCMD4105{{{.a_id = 1}}});
    push(4010, Int8(1));
    push(4012, SCMD4012{1, 0});
    push(4203, SCMD4203{1});
    push(4210, SCMD4210{{{1, 80}}});
    // Cells 0 and -3 are dropped and the second entry for cell 4 replaces the first. That leaves
    // cells 1 and 4, in this order, with 41 in cell 4.
    push(4014, SCMD4014{1, {{4, 1, 40}, {0, 1, 1}, {-3, 1, 2}, {1, 1, 10}, {4, 1, 41}}});
    ASSERT_EQ(model().getQfItems(1).size(), 2u);
    EXPECT_EQ(model().getQfItems(1).front().id, 1);
    EXPECT_EQ(model().getQfCell(1, 4)->value, 41);
    EXPECT_FALSE(model().getQfCell(1, 2));

    // A new login of the same role keeps its cells; the change of role further down is what
    // empties them.
    beginLogin();
    EXPECT_EQ(model().getHDNum(8), 0);
    EXPECT_EQ(model().getDynamicAwards().size(), 5u) << "each once, though the list came twice";
    EXPECT_TRUE(model().getQfCell(1, 4));

    // Everything pushed above belonged to the last role, so each getter has to be back at its
    // start: empty lists, null pointers, false flags and a factor of 1.
    beginAnotherRole();
    EXPECT_THAT(model().getDynamicAwards(), IsEmpty());
    EXPECT_THAT(model().getQfItems(1), IsEmpty());
    EXPECT_FALSE(model().getFixedAwardVo());
    EXPECT_FALSE(model().wishPrices.last() || model().getCZAwardInfo(1) || model()._xscard ||
                 model().hasStaminaGift() || model()._is_first_charge);
    EXPECT_EQ(model().getHDValue(1), 1);
}

TEST_F(WelfareCentre, OneChannelSellsOnlyTheTiersOfItsGroup) {
    reachLoginScreen();
    // The tiers are picked by this channel number, which is why it is set before they are read.
    // The login screen is far enough, as no role is needed.
    PlatformSDK::PLATFORM_NAME = 74;
    EXPECT_EQ(model().getCZCfgs().size(), 3u);
    EXPECT_EQ(model().getCZCfgs().back().desc(), "Gain 300 normally");
}

TEST_F(WelfareCentre, BadgesAddUpOverTheTabs) {
    startWithThreeFreeAlchemyTries();
    login();
    constexpr int pageButton = ContentType::TYPE_6;
    // Holds tab keys and button types in one list, in the order they arrive, so that the test can
    // see the page button being told after its tabs.
    std::vector<int> notices;
    std::map<int, int> counts;
    int total = -1;
    GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, {this, [&](const Event& event) {
                                                                         const auto& count = event.data.get<TabCount>();
                                                                         notices.push_back(count.key);
                                                                         counts[count.key] = count.msgNum;
                                                                     }});
    GameDispatcher::addNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, {this, [&](const Event& event) {
                                                                           const auto& mark =
                                                                               event.data.get<ButtonMark>();
                                                                           notices.push_back(mark.type);
                                                                           total = std::get<int>(mark.show);
                                                                       }});
    EXPECT_EQ(model().getHDNum(12), 1);
    EXPECT_EQ(model().getHDNum(13), 2) << "the level award and one target";
    EXPECT_EQ(model().getHDNum(44), 3);

    model().refreshHDTips();
    // The button comes last because its number is the sum of the tabs before it.
    EXPECT_THAT(notices, ElementsAre(45, 61, 66, 67, 320, 300, pageButton));
    EXPECT_EQ(counts.at(45), 0);
    EXPECT_GE(counts.at(61), 6);
    int sum = 0;
    for (const auto& [tab, count] : counts)
        sum += count;
    EXPECT_EQ(total, sum);

    const int before = total;
    // Two changes are made before one recount: these invite awards, and the notices 44 and 13, of
    // which 13 is added as hidden.
    InviteModel::getInstance().awardData = SCMD107{
        .e_inviteAwardState = 2, .i_chongZhiAwardState = 2, .j_inviteCodeAwardState = 1, .k_awardList = {{}, {}}};
    model().addHDNotice(44, 0, 0);
    model().addHDNotice(13, 0, 0, false);
    model().refreshHDTips();
    EXPECT_EQ(counts[45], 3) << "on both boards it counts twice; a hidden one does not count";
    EXPECT_EQ(counts[66], 3);
    EXPECT_EQ(counts[67], 1);
    // The 7 are the 3 of tab 45, the 3 of tab 66 and the 1 of tab 67. Row 44 brings the 3 of tab
    // 45; the 2 of row 13 would have made it 5 if the notice were not hidden.
    EXPECT_EQ(total, before + 7);
}

TEST_F(WelfareCentre, AnActivitysBeginningIsToldEvenIfTheTimeHasComeAfterIt) {
    login();
    // NAN stands for a clock that has not been told the time, so the activity list below arrives
    // while its times cannot be compared with anything.
    TimeMgr::getInstance().setServerTime(NAN);
    const int now = worldClock::now();
    push(4200, SCMD4200{{{.a_id = 31, .b_endTime = now + 60, .e_prepareTime = now + 30}}});
    // The time arrives now, after the list. The activity is due 30 seconds from here.
    push(105, SCMD105{static_cast<unsigned>(now)});
    int changes = 0;
    // Registered after the pushes, so that their own announcements are not counted. What remains
    // is the beginning: none after 25 seconds, one after 35.
    GameDispatcher::addNotify(WelfareEvent::WELFARE_GG_CHANGE, {this, [&] { ++changes; }});
    pass(25'000);
    EXPECT_EQ(changes, 0);
    pass(10'000);
    EXPECT_EQ(changes, 1);
}

TEST_F(WelfareCentre, AnOpenBoardCountsWhatComesMeanwhile) {
    login();
    open(PopKey::UI_WELFARE_FL);
    // The row is asked for first, because view() needs a notice12 that is on the screen.
    const auto isCounted = [&] { return isShown("notice12") && view("notice12").q("_R_Label_tishi")->visible(); };
    // Starts with false, so that the mark has to appear on a board that is already open.
    for (const bool isWaiting : {false, true}) {
        push(4012, SCMD4012{isWaiting, false});
        frames(2);
        EXPECT_EQ(isCounted(), isWaiting);
    }
}

TEST_F(WelfareCentre, NoticesWithSomethingToTakeComeFirst) {
    // The ids 12 and 44 are real rows with something to take, 1 and 3 after this login. The others
    // differ in tips, sort and isShowTip, to set one rule against another.
    const WelfareNoticeVo plain{.id = 301, .sort = 2}, earlier{.id = 302, .sort = 1},
        marked{.id = 303, .tips = 23, .sort = 9}, markedHigher{.id = 304, .tips = 24, .sort = 9},
        markOff{.id = 305, .tips = 24, .isShowTip = false}, one{.id = 12, .isShowTip = false},
        three{.id = 44, .sort = 99, .isShowTip = false};
    const ActivityRegistry::Notices all{&markOff, &plain, &one, &marked, &earlier, &three, &markedHigher};
    startWithThreeFreeAlchemyTries();
    login();
    // What can be taken goes first, the larger number ahead, so 44 leads in spite of its sort of
    // 99 and its hidden tip. Then come shown tips, 24 before 23 at the same sort, and after them
    // the plain ones by sort, 1 before 2. 305 gains nothing from its 24, as its tip is switched
    // off.
    EXPECT_THAT(boardRules::sorted(all, &WelfareNoticeVo::sort),
                ElementsAre(&three, &one, &markedHigher, &marked, &earlier, &plain, &markOff));
    // The second argument picks the field that decides among equals: by id 301 precedes 302,
    // though by sort it would follow.
    EXPECT_THAT(boardRules::sorted({&earlier, &plain}, &WelfareNoticeVo::id), ElementsAre(&plain, &earlier));
}

TEST_F(WelfareCentre, AHigherVipLevelsFreeTriesAreCountedAtOnce) {
    login();
    constexpr int wishingPool = 9, alchemy = 44;
    const auto tries = [](int row) { return WelfareManager::getInstance().getHDNum(row); };
    const int wishesBefore = tries(wishingPool), brewsBefore = tries(alchemy);
    game.session().state().edit("vip").set("diamondsBought", 5000);
    // The purchase above changed the server's state alone. This request brings the VIP data to the
    // client, and the tries have to follow without a new login.
    VipManager::getInstance().requstVipInfo();
    pass(500);
    EXPECT_GT(tries(wishingPool), wishesBefore);
    EXPECT_GT(tries(alchemy), brewsBefore);
}

TEST_F(WelfareCentre, ANoticeLeadsToItsPanelItsAddressOrItsTip) {
    Texts opened;
    // Takes the place of the browser and keeps the addresses, so nothing is really opened.
    Desktop::getInstance().browser = {this, [&](const std::string& address) { opened.push_back(address); }};
    login();
    open(PopKey::UI_WELFARE_HD);
    // Notice 12 has a panel of its own as well. The panel must win, so this address may not turn
    // up in opened.
    WelfareXmlMgr::getInstance().getNoticeVo(12)->url = "https://never.example/";
    // The third number of an entry switches the activity on; 34 has a 0 there and gets no notice.
    push(4200, SCMD4200{{{210, 0, 1}, {211, 0, 1}, {12, 0, 1}, {34, 0, 0}}});
    EXPECT_FALSE(isShown("notice34"));
    EXPECT_EQ(textIn("notice12", "_R_Label_tishi"), "1");

    const std::string clock = textOf("_N_time");
    pass(1500);
    EXPECT_NE(textOf("_N_time"), clock);
    // The fourth number, 2, stands between the day and the hour and is not part of the line.
    // Month, day and the time are padded to two digits.
    EXPECT_EQ(boardRules::clockLine({2027, 1, 5, 2, 9, 0, 10}), "It is now 2027/01/05 09:00:10");

    tap("notice210");
    tap("notice211");
    expectWarning("The winter tour has not begun yet. Watch this board!");
    tap("notice12");
    await("the stamina gift", [] { return pageKey() == PopKey::UI_WELFARE_TL; });
    EXPECT_THAT(opened, ElementsAre("https://playbill.example/"));
}

TEST_F(WelfareCentre, TheLevelAwardMovesOnWithTheReply) {
    login();
    open(PopKey::UI_WELFARE_SW);
    const auto button = view("award1").b("_R_btn");
    EXPECT_EQ(button->text(), text(253));
    EXPECT_EQ(button->fontColor(), Color::COLOR_GREEN);

    // The request leaves but no reply comes, which shows that the row moves on with the reply and
    // not with the tap.
    game.setSilent(true);
    tap(*button);
    EXPECT_EQ(sent(4001), 1);
    EXPECT_EQ(textIn("award1", "_R_label_des"), "Reach level 15");

    game.setSilent(false);
    pass(6100); // the swallowed request is waited for no more
    const int ore = ItemManager::getInstance().get_num_by_cfg_id(3001);
    tap(*button);
    await("the ore", [&] { return ItemManager::getInstance().get_num_by_cfg_id(3001) == ore + 10; });
    EXPECT_EQ(textIn("award1", "_R_label_des"), "Reach level 20");
    EXPECT_EQ(button->text(), text(254));
    EXPECT_FALSE(button->touchable);

    // The reply has put the row at level 20 with its button locked. Two more levels reach that
    // step and unlock it without another request by the test.
    levels::raise(game.session(), 2);
    await("the next step", [&] { return button->touchable; });
}

TEST_F(WelfareCentre, TargetsAreClaimedOneByOne) {
    login();
    open(PopKey::UI_WELFARE_SW);
    EXPECT_TRUE(view("award201").q("_B_got")->visible());
    // The target 203 is not reached yet, so a tap on its button must not send a claim.
    tapIn("award203", "_R_btn");
    EXPECT_EQ(sent(4005), 0);

    const auto crystals = wallet().crystal;
    tapIn("award202", "_R_btn");
    EXPECT_EQ(expectSent(4005).as<Int16>().value, 202);
    await("the crystals", [&] { return wallet().crystal == crystals + 80; });
    EXPECT_FALSE(view("award202").q("_R_btn")->visible());

    heroes::add(game.session(), 102, 15);
    // The trio became complete on the server. The client learns of it through the answer to this
    // request.
    CustomSocket::getInstance().sendMessage(4010);
    await("the trio", [&] { return view("award203").b("_R_btn")->touchable; });
}

TEST_F(WelfareCentre, ChargeAwardsThatArriveLaterJoinTheList) {
    login();
    // The login has filled the list of awards. Another role starts without them, so the page opens
    // with its notice that there is nothing.
    beginAnotherRole();
    open(PopKey::UI_WELFARE_JL);
    EXPECT_TRUE(isShown("nothing"));
    // The award 999 is unknown and 102 has no row for step 7; both are left out, and 104 alone
    // appears.
    push(4000, SCMD4000{{}, {{104, 1, 1}, {999, 1, 1}, {102, 7, 1}}});
    // A later list adds to the earlier one: 104 stays, and 103, which has nothing to claim, goes
    // below it.
    push(4000, SCMD4000{{}, {{103, 1, 0}}});
    EXPECT_LT(view("award104").y(), view("award103").y());
    EXPECT_FALSE(isShown("award102") || isShown("nothing"));

    push(4000, SCMD4000{{}, {{1, 1, 1}}});
    // The same award with a further step replaces the entry, so it is listed once in the rows
    // below.
    push(4000, SCMD4000{{}, {{1, 2, 0}}}); // the answer to its claim was lost with the link
    EXPECT_THAT(rowsNamed("award"), ElementsAre(104, 103, 1));

    push(4001, WelfareInfo{104, 2, 2}); // a step without a row
    EXPECT_TRUE(view("award104").q("_B_got")->visible());
    tapIn("award104", "_R_item_pic");
    expectText("_N_name", "Marina");
}

TEST(UpgradeTarget, HasTheFirstRewardThatItsRowNames) {
    // The first filled kind wins, in the order item, hero, diamonds, wood, gold, and its place in
    // that order is the type from 1 to 5. An amount without an item id is no item: the second row
    // falls through to its hero 101. The currencies have the value 0, and an empty row gives three
    // zeros.
    const struct {
        WelfareRow row;
        std::array<int, 3> reward;
    } cases[] = {
        {{.item_id = 7, .item_num = 2, .role_id = 101}, {1, 7, 2}},
        {{.item_num = 2, .role_id = 101, .role_num = 1, .diamond = 5}, {2, 101, 1}},
        {{.diamond = 50, .wood = 60}, {3, 0, 50}},
        {{.wood = 60, .gold = 70}, {4, 0, 60}},
        {{.gold = 70}, {5, 0, 70}},
        {{}, {0, 0, 0}},
    };
    for (const auto& c : cases) {
        const WelfareCfg target = c.row.target();
        EXPECT_EQ((std::array{target.type, target.value, target.num}), c.reward);
    }
}

TEST_F(WelfareCentre, TheStaminaGiftAsksBeforeItPassesTheCap) {
    game.world.startWith("vip", Value::Object{{"diamondsBought", 5000}});
    login();
    // Books the difference to the wanted amount, which may be negative, because the purse can add
    // but not set.
    const auto setEnergy = [&](int amount) {
        purse::add(game.session(), Currency::energy, amount - purse::amount(game.session(), Currency::energy));
        game.settle();
    };
    open(PopKey::UI_WELFARE_TL);
    EXPECT_LT(view("gift5").y(), view("gift0").y());
    EXPECT_FALSE(view("gift0").q("_R_Button_lingqu")->visible());
    EXPECT_EQ(textOf("_N_Label_time"), text(231));

    // The gift is 130 energy and the cap 200. From 71 it would end at 201, so the player is asked;
    // from 70 it ends at exactly 200 and is taken without a question.
    setEnergy(71);
    tap("_R_Button_lingqu");
    ASSERT_EQ(Alert::openAlerts().size(), 1u);
    EXPECT_EQ(Alert::openAlerts()[0]->text(), text(1644));
    tap("CANCEL");
    EXPECT_EQ(sent(4013), 0);

    setEnergy(70);
    tap("_R_Button_lingqu");
    expectText("_R_Button_lingqu", text(229));
    EXPECT_EQ(wallet().power, 200);
    EXPECT_THAT(textsOf(AwardTip2::getInstance()), testing::Contains("130 energy"));
    tap("_btn");
    // A second tap on the same day must not send anything, so the count stays at 1.
    tap("_R_Button_lingqu");
    EXPECT_EQ(sent(4013), 1);

    moveToNextDay();
    expectText("_R_Button_lingqu", text(228));
    setEnergy(71);
    tap("_R_Button_lingqu");
    tap("OK");
    EXPECT_EQ(sent(4013), 2);

    // Label 232 holds from 12 to 17 o'clock, both included; the hours on either side give 233.
    for (const auto& [hour, label] : {std::pair(11, 233), {12, 232}, {17, 232}, {18, 233}})
        EXPECT_EQ(giftRules::timeText(false, hour), label) << hour;
}

TEST_F(WelfareCentre, ACodeLeavesAsTypedAndPaysOnce) {
    login();
    open(PopKey::UI_WELFARE_DH);
    const auto type = [&](const char* field, const char* code) {
        dynamic_cast<TextInput&>(*shown(field)).setText(code);
    };
    // Both buttons are tried with nothing typed. Each has its own warning, 199 and 201, and no
    // request leaves.
    tap("_R_btn_dh1");
    EXPECT_FALSE(isShown("code1") || isShown("code2"));
    expectWarning(text(199));
    tap("code2");
    EXPECT_EQ(textOf("code2"), "");
    tap("_R_btn_dh2");
    expectWarning(text(201));
    EXPECT_EQ(sent(4011), 0);

    // The leading space must reach the server as it is, which then knows no such code.
    type("code2", " welcome");
    tap("_R_btn_dh2");
    const auto request = expectSent(4011).as<CCMD4011>();
    EXPECT_EQ(request.a_type.value, 2);
    EXPECT_EQ(std::string(request.b_str), " welcome");
    expectWarning("There is no such code.");

    type("code1", "WELCOME");
    tap("_R_btn_dh1");
    waitFor("_btn");
    EXPECT_THAT(textsOf(AwardTip2::getInstance()),
                testing::IsSupersetOf(Texts{text(250), "Travel Pack×1;Iron Ore×5。"}));
    tap("_btn");
    EXPECT_FALSE(shown("_R_btn_dh1")->touchable);
    EXPECT_EQ(textOf("code1"), "WELCOME");

    // An entry with the id -1 is skipped together with its separator, whether it stands first or
    // last.
    EXPECT_EQ(giftRules::rewardLine({{-1, 2}, {3001, 1}, {-1, 2}}), "Iron Ore×1。");
    // The raw text is a quoted JSON string, in which the backslash and the n are two characters.
    // They come out as one line break.
    EXPECT_EQ(giftRules::descriptionOf(R"("one\ntwo")"), "one\ntwo");
}

TEST_F(WelfareCentre, TheBoxIsBackWhenTheServerRefusesToHandItOut) {
    login(Realm::level18);
    // Answers 4101 with a refusal and returns true for that command alone, so the other requests
    // of the login and the window go their usual way.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 4101)
            session.refuse("Your bag is full.");
        return request.cmd == 4101;
    };
    tapAndWait("_N_bitmapex_box");
    tap("_btn_2");
    expectWarning("Your bag is full.");
    pass(600);
    tapAndWait("_N_bitmapex_box");
    waitFor("parcel1");
}

TEST_F(WelfareCentre, ParcelsGoWithTheServersAnswerAndTheBoxWithTheLast) {
    login(Realm::level18);
    const auto gold = wallet().gold;
    tap("_N_bitmapex_box");
    pass(600);
    // From here the replies are the test's own, so it can look at the window between a request and
    // its answer.
    game.setSilent(true);
    tapIn("parcel1", "_btnGet");
    EXPECT_EQ(expectSent(4101).as<Int32>().value, 1);
    EXPECT_TRUE(isShown("parcel1"));
    push(4101, SCMD4101{1});
    EXPECT_FALSE(isShown("parcel1"));

    // Taking everything is the same command with the parcel number 0. The box goes as soon as it
    // is asked for, while a single parcel waits for its 4101.
    tap("_btn_2");
    EXPECT_EQ(expectSent(4101).as<Int32>().value, 0);
    pass(600);
    EXPECT_FALSE(isShown("_btn_2") || isShown("_N_bitmapex_box")) << "whatever the server answers";
    // Asking for the window by its key must not open it either while there is no parcel.
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::WELFARE_BOX));
    pass(600);
    EXPECT_FALSE(isShown("_btn_2"));

    game.setSilent(false);
    parcels::add(game.session(), {AwardType::gold, 0, 500}, "From the guild");
    pass(6000); // the silence has brought up the busy indicator
    tap("_N_bitmapex_box");
    pass(600);
    tapIn("parcel4", "_btnGet");
    await("the window's end", [&] { return !isShown("_btn_2"); });
    EXPECT_EQ(wallet().gold, gold + 500);
    EXPECT_FALSE(isShown("_N_bitmapex_box"));
}

TEST_F(WelfareCentre, TheParcelsStayWhereTheyAreReadWhenOneIsTaken) {
    login(Realm::level18);
    // Ten more parcels make the list longer than the window, so that there is something to scroll.
    for (int parcel = 0; parcel < 10; ++parcel)
        parcels::add(game.session(), {AwardType::gold, 0, 500}, "From the guild");
    tap("_N_bitmapex_box");
    pass(1500);
    drag({320, 600}, {320, 300});
    pass(1500);
    // The checks after it mean nothing unless the list has really moved away from its beginning.
    ASSERT_FALSE(isShown("parcel1"));
    tapIn("parcel5", "_btnGet");
    // Parcel 5 leaves the list. If the list were built anew from the top, parcel 1 would come back
    // into view and parcel 6 could be out of it.
    await("its end", [&] { return !isShown("parcel5"); });
    pass(1000);
    EXPECT_FALSE(isShown("parcel1"));
    EXPECT_TRUE(isShown("parcel6"));
}

TEST_F(WelfareCentre, AParcelThatWasTakenWhileTheLinkWasLostIsGone) {
    login(Realm::level18);
    tap("_N_bitmapex_box");
    pass(600);
    game.setDelay(20'000); // longer than the client waits for any data
    tapIn("parcel1", "_btnGet");
    // Lets the server handle the claim while its answer is still held back. With the delay gone
    // again, the client gets the box anew and finds the parcel taken.
    game.settle();
    game.setDelay(0);
    await("the box as it is now", [&] { return !isShown("parcel1"); });
    EXPECT_TRUE(isShown("parcel2"));
}

TEST_F(WelfareCentre, AParcelLooksLikeWhatIsInIt) {
    // A parcel has an id, a type, a row number, an amount and perhaps a text. For type 8 the text
    // decides where 2001 is looked up: a gift with a friend's name takes its name and picture from
    // the market's packs, one with 神秘商店 from the items themselves. Whatever has no row gives an
    // empty name and picture.
    const struct {
        SCMD4100Info parcel;
        std::string name, picture;
    } cases[] = {
        {{1, 3, 0, 20}, "Diamonds ×20", "Assets/GoodsIcon/45.png"},
        {{1, 7, 105, 1}, "Marina×1", "Assets/ModelPic/Player/Head/105.png"},
        {{1, 7, 9, 1}, "", ""},
        {{1, 9, 2001, 1}, "", ""},
        {{1, 8, 2001, 2, "好友送礼(Wren)"}, "Picnic×2", "Assets/GoodsIcon/77.png"},
        {{1, 8, 2001, 2, "好友送礼(神秘商店)"}, "Travel Pack×2", "Assets/GoodsIcon/2001.png"},
        {{1, 8, 3001, 2, "好友送礼"}, "", ""}, // the market has no such pack
    };
    login();
    // Gives the market one pack with a name and icon unlike those of the item 2001, so the two
    // sources can be told apart.
    MarketMgr::getInstance().markrtCfgs = SCMD1243{"", {{.c_cfg = 2001, .d_icon = 77, .e_name = "Picnic"}}};
    for (const auto& c : cases) {
        EXPECT_EQ(parcelLook(c.parcel).name, c.name);
        EXPECT_EQ(parcelLook(c.parcel).picture, c.picture);
    }
}

TEST_F(WelfareCentre, TheLevelRewardWaitsForTheEndOfABattle) {
    game.world.initialState.edit("role").set("c_level", 3);
    login();
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    await("the battle", &MinorController::isSceneShown);
    // From level 3 this leads to 15, where the reward is due, but the window has to hold back
    // until the battle has been left.
    levels::raise(game.session(), 12);
    pass(500);
    EXPECT_FALSE(isShown("closeBtn"));
    tap("_btnReturn");
    waitFor("closeBtn");
}

TEST_F(WelfareCentre, TheLevelRewardMayBeToldBeforeTheLevel) {
    game.world.initialState.edit("role").set("c_level", 14);
    login();
    // The code 4900 is the signal for the reward. It arrives here while the client still believes
    // in level 14; the record 103 with level 15 follows.
    game.session().refuse(4900);
    game.session().send(103, SCMD103{15, 0, 100});
    expectText("_N_label_title", "You have reached level 15!");
}

TEST_F(WelfareCentre, TheLevelRewardShowsOnlyAtItsLevelAndSpendsAFullLuckBar) {
    game.world.initialState.edit("role").set("c_level", 3);
    login();
    // Gives the signal without any change of level. The wait leaves time for a window that should
    // not come.
    const auto signal = [&] {
        game.session().refuse(4900);
        pass(300);
    };
    signal();
    EXPECT_FALSE(isShown("closeBtn"));
    pass(5000); // until then it may belong to a level that comes late

    const auto diamonds = wallet().diamond;
    // One short of full, so the window must not offer the luck draw.
    YLZhaoHuanManager::getInstance().SetLucky(99, 100);
    levels::raise(game.session(), 12);
    expectText("_N_label_title", "You have reached level 15!");
    EXPECT_EQ(wallet().diamond, diamonds + 288);
    EXPECT_FALSE(isShown("_N_label_title2"));
    tap("closeBtn");
    EXPECT_FALSE(isShown("closeBtn"));

    // 0 of 0 must not pass for a full bar, although the two numbers are equal. The button keeps
    // its plain text and closing sends nothing.
    YLZhaoHuanManager::getInstance().SetLucky(0, 0); // until the server tells it
    signal();
    EXPECT_EQ(textOf("closeBtn"), text(1668));
    tap("closeBtn");
    EXPECT_EQ(sent(1514), 0);

    // With the bar full the same button has another text, and closing the window sends the draw
    // 1514 with 2 as its first byte.
    YLZhaoHuanManager::getInstance().SetLucky(100, 100);
    signal();
    EXPECT_EQ(textOf("closeBtn"), text(1669));
    game.setSilent(true);
    tap("closeBtn");
    EXPECT_EQ(expectSent(1514).body.at(0), 2);
    push(1514, SCMD1514{{{1, 101, 1, 0}}});
    tap("_N_Button_zzyc_1");
    tap("okBtn");
    EXPECT_EQ(expectSent(1514).body.at(0), 2) << "once more the same";
}

TEST_F(WelfareCentre, TheTimetableCutsTheDayWhereverAnActivityBeginsOrEnds) {
    constexpr int a = 34, b = 43, unlisted = 32;
    const struct {
        // Hours from the day's beginning; below 0 or above 24 they lie in the neighbouring days.
        // Each start or end cuts the day: 10 to 12 and 11 to 13 give three slots, the middle one
        // with both titles in the order of the list. Parts outside the day are cut off, and
        // midnight as an end is written 23:59. A doubled entry counts once, an empty one at 9
        // still cuts, and one that ends before it begins or has no listed row does neither.
        // Touching the day at its edge gives no slot.
        std::vector<std::array<int, 3>> hours;
        Texts slots;
    } cases[] = {
        {{{a, 10, 12}, {b, 11, 13}}, {"10:00~11:00 A", "11:00~12:00 A，B", "12:00~13:00 B"}},
        {{{b, 12, 14}, {a, 8, 20}}, {"08:00~12:00 A", "12:00~14:00 B，A", "14:00~20:00 A"}},
        {{{a, 23, 25}, {b, -2, 2}}, {"00:00~02:00 B", "23:00~23:59 A"}},
        {{{a, 8, 10}, {a, 8, 10}, {b, 9, 9}}, {"08:00~09:00 A", "09:00~10:00 A"}},
        {{{a, 8, 12}, {unlisted, 9, 10}, {999, 9, 10}, {b, 11, 9}}, {"08:00~12:00 A"}},
        {{{a, -2, 0}, {b, 24, 25}}, {}},
    };
    login();
    // The titles are set after the login, on the rows it has loaded, and keep the expected lines
    // short.
    WelfareXmlMgr::getInstance().getNoticeVo(a)->title = "A";
    WelfareXmlMgr::getInstance().getNoticeVo(b)->title = "B";
    const timetableRules::Day day = timetableRules::dayAround(worldClock::now());
    for (const auto& c : cases) {
        List<SCMD4211Node> intervals;
        for (const auto& [id, from, to] : c.hours)
            intervals.push_back({id, day.begin + from * 3600, day.begin + to * 3600});
        Texts slots;
        for (const DailyItemVo& slot : timetableRules::slotsOf(intervals, day))
            slots.push_back(timetableRules::spanText(slot) + " " + timetableRules::titlesText(slot));
        EXPECT_EQ(slots, c.slots);
    }

    using enum timetableRules::Phase;
    // An activity from 100 to 200 runs from 100 on and is over at 199, one second before its end.
    for (const auto& [now, phase] : {std::pair(99.9, toCome), {100, running}, {198.9, running}, {199, over}})
        EXPECT_EQ(timetableRules::phaseOf({100, 200}, now), phase) << now;
}

TEST_F(WelfareCentre, TheOpenTimetableAsksAgainOnlyOnANewDay) {
    login();
    open(PopKey::DAILY_ACTIVITY);
    EXPECT_TRUE(isShown("_N_label_content"));
    // The same record is sent on both days. On the day the page was opened it must not cause a new
    // 4211; after midnight it causes one, and the page has not been reopened in between.
    push(4210, SCMD4210{});
    EXPECT_EQ(sent(4211), 0);
    moveToNextDay();
    pass(1500);
    push(4210, SCMD4210{});
    EXPECT_EQ(sent(4211), 1);
}

} // namespace

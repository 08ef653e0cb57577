/*
 * Walks through the home page: its icons, ticker, feature buttons and two strips of heroes. The
 * fixture logs in and keeps the page in `page`, even while another page is on the stage. The cases
 * set state in the managers or send server records, let frames or time pass, and then read the
 * controls. Where state is written directly, a notification or onActive() has to follow, because
 * the assignment alone tells the page nothing. intercept() turns what a tap would open into a text
 * to compare.
 */
#include "net/records/mainpage.h"
#include "Walk.h"
#include "battle/run/MinorDispatcher.h"
#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "guild/GuildManager.h"
#include "guild/board/ChatMgr.h"
#include "heroes/cards/MainMate1.h"
#include "heroes/cards/MainMate2.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "home/mainpage/MainpageMrg.h"
#include "home/mainpage/MainpageView.h"
#include "home/mainpage/buttons/MainBtnList.h"
#include "net/records/login.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "pages/MainpageEvent.h"
#include "pages/ShowContentEvent.h"
#include "practice/game/hooks.h"
#include "practice/rules/activities.h"
#include "practice/rules/items.h"
#include "races/shops/SmShopMgr.h"
#include "raids/discovered/BossAttackManager.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/hall/YingLingDianMgr.h"
#include "ui/mvc/ForRole.h"
#include "village/VillageMgr.h"
#include "welfare/WelfareManager.h"
#include "welfare/WelfareXmlMgr.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/box/WelfareBoxManager.h"

namespace {

using Texts = std::vector<std::string>;

// Cells count from 0 in the order of the list at login, not by feature id: cell 4 holds row 8,
// cell 5 row 12 and cell 6 row 7.
constexpr int skillsCell = 1, dungeonsCell = 4, villageCell = 5, materialsCell = 6;

class HomePage : public Walk {
protected:
    // Finds the page by climbing from the first hero slot through its parents until one is a
    // MainpageView. It is looked for only once, so a later login in the same test reuses the
    // object.
    void enter() {
        login();
        for (Ref<DisplayObject> within = waitFor("_mer1"); !page; within = share(within->parent()))
            page = std::dynamic_pointer_cast<MainpageView>(within);
        pass(1100);
    }
    // Waits until the page is off the stage. The object lives on through `page`, so tests can
    // still read and change it.
    void leave() {
        ShowContentEvent::send(ContentType::TYPE_TEST, PopKey::UI_TEST);
        await("another page", [&] { return !page->stage(); });
    }
    void comeBack() {
        ShowContentEvent::send(ContentType::TYPE_1);
        await("the home page", [&] { return page->stage() != nullptr; });
    }
    // Makes the page check again what is open and what waits, after a test has set a level or a
    // notice by hand.
    static void reevaluate() { GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE); }

    // Takes these notifications away from their features, and notes them in `sent` with their tabs.
    void intercept(const Texts& notifications) {
        for (const std::string& notification : notifications) {
            // The real listeners go first; otherwise a tap would open another page and take this
            // one off the stage.
            GameDispatcher::getInstance().removeEventListeners(notification);
            GameDispatcher::addNotify(notification,
                                      {&listener, [this, notification](Event& event) {
                                           // A tab of 0 is left out, so the text is
                                           // "evt_show_content_43 98" with a tab and
                                           // "evt_show_content_26" without one.
                                           const int tab = event.data.toInt();
                                           sent.push_back(notification + (tab ? " " + std::to_string(tab) : ""));
                                       }});
        }
    }
    // Empties the list as it hands it over, so the next check sees only new notifications.
    Texts takeSent() { return std::exchange(sent, {}); }

    Ref<MainBtn> button(int cell) const { return page->getClassChildren<MainBtnList>().at(0)->getCellAt(cell); }
    bool isLocked(int cell) const { return button(cell)->q("_L_bitmapex_lock")->visible(); }
    void tapButton(int cell) {
        tap(*button(cell)->q("_L_btn"));
        frames(2);
    }

    template <class Strip>
    Ref<Strip> strip() const {
        return page->getClassChildren<Strip>().at(0);
    }
    // The label has the same name in each slot, so it is looked up inside _mer1, _mer2 and so on.
    // The texts come in slot order.
    template <class Strip>
    Texts slotTexts(std::string_view label) const {
        Texts texts;
        for (int slot = 1; slot <= TeamStrip::slotCount; ++slot)
            texts.push_back(strip<Strip>()->t(label, strip<Strip>()->q("_mer" + std::to_string(slot)))->text());
        return texts;
    }
    // Replaces the base records without the server, hence the notification sent by hand. Of two
    // heroes with the same id the later one stays.
    static void setRoster(const std::vector<MercBaseInfo>& heroes) {
        YLStartManager::getInstance().baseMercDic.clear();
        for (const MercBaseInfo& hero : heroes)
            YLStartManager::getInstance().baseMercDic[hero.mercId] = hero;
        GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
    }

    WelfareManager& activities = WelfareManager::getInstance();
    Ref<MainpageView> page;
    Owner listener;
    Texts sent;
};

TEST_F(HomePage, ShowsAnIconOnlyWhileItsFeatureHasSomething) {
    enter();
    // At the login level of 18 these 20 points give a dot; at level 14 the same points give none.
    ActiveRewardMgr::getInstance().updateProgress({{.a_missionId = 1, .b_activePoints = 20}});
    reevaluate();
    EXPECT_TRUE(isShown("_N_cvs_new_hyd"));
    AccountInfo::level = 14;
    // The second argument is the end of the activity: 1 is long past, and 0 sets no end. The
    // notice stays in the list when the promotions below are removed, and _N_bitmap_invest still
    // goes by it.
    activities.addHDNotice(47, 1, 0);
    EXPECT_TRUE(isShown("_N_bitmapex_lc"));
    for (const int promotion : {33, 34, 86, 87, 96, 101})
        activities.removeHDNotice(promotion);
    reevaluate();
    EXPECT_FALSE(isShown("_N_cvs_new_hyd"));
    EXPECT_FALSE(isShown("_N_bitmapex_lc"));
    EXPECT_TRUE(isShown("_N_bitmap_invest")) << "even though its activity has ended";
}

TEST_F(HomePage, ParcelsComeBeforeTheFirstCharge) {
    enter();
    // A parcel would take the place of the first-charge icon, so there must be none at the start.
    WelfareBoxManager::getInstance().clearAllBox();
    activities._is_first_charge = true;
    activities.addHDNotice(32, 1, 0);
    reevaluate();
    EXPECT_FALSE(isShown("_N_bitmapex_sc")) << "its activity has ended";

    activities.addHDNotice(32, 0, 0);
    GameDispatcher::sendNotify(WelfareEvent::WELFARE_GG_CHANGE);
    intercept({"evt_show_content_43"});
    tap("_N_bitmapex_sc");
    EXPECT_EQ(sent, Texts{"evt_show_content_43 98"});

    // The first charge is still open, but one parcel is enough to hide its icon.
    WelfareBoxManager::getInstance().setAward({{.a_id = 1}});
    EXPECT_TRUE(isShown("_N_bitmapex_box"));
    EXPECT_FALSE(isShown("_N_bitmapex_sc"));
}

TEST_F(HomePage, IconsLeadToTheirFeatures) {
    const std::pair<const char*, std::string> cases[] = {
        {"_N_bitmapex_letter", "evt_show_content_26"},
        {"_N_bitmapex_box", "evt_show_ui_53"},
        {"_N_bitmapex_lc", "evt_show_content_37"},
        {"_N_bitmapex_boss", "evt_show_content_2 2200"},
        {"_N_bitmapex_sjboss", "evt_show_content_2 72"},
        {"_N_bitmapex_ghboss", "evt_show_content_64 1120"},
        {"_N_btn_callhelp", "show_hjyb"},
        {"_N_bitmapex_hyd", "evt_show_content_6 320"},
        {"_N_bitmap_invest", "evt_show_content_52"},
        {"mainpage_icon_achieve", "evt_show_content_21"},
        {"_N_bitmapex_smshop", "evt_show_content_54"},
        {"_N_bitmapex_rank", "evt_show_content_29 90"},
    };
    enter();
    // The lines from here to the level give the icons that depend on state something to show.
    SmShopMgr::getInstance().setGoods({{.a_sid = 1}});
    BossAttackManager::getInstance().setBossNum(1);
    GuildManager::getInstance().setHelpInfo({.a_guildId = 1});
    for (const int activity : {19, 83})
        WelfareManager::getInstance().addHDNotice(activity, INT32_MAX, 0);
    WelfareBoxManager::getInstance().setAward({{.a_id = 1}});
    AccountInfo::level = 20;
    for (const auto& [control, notification] : cases) {
        // Only the part before the blank is the name of the notification. Without a blank, find()
        // gives npos and substr() returns the whole text.
        intercept({notification.substr(0, notification.find(' '))});
        tap(control);
        EXPECT_EQ(takeSent(), Texts{notification});
    }

    // The ranking opens from level 20 on. Its notification is still intercepted, so a tap that got
    // through would be noted.
    AccountInfo::level = 19;
    tap("_N_bitmapex_rank");
    EXPECT_EQ(takeSent(), Texts{});
}

TEST_F(HomePage, KeepsWhatArrivesWhileItIsAway) {
    // Set before the login, so that the title icon is absent until the server announces a title.
    game.world.initialState.set("hasNewTitle", false);
    enter();
    intercept({"evt_show_ui_324"});
    EXPECT_FALSE(isShown("_N_bitmapex_title"));
    // Scrolls the buttons until the first is out of sight; coming back must show the list from its
    // top again.
    drag({320, 560}, {320, 400});
    pass(1000);
    EXPECT_FALSE(button(0)->visible());

    leave();
    game.requests.clear();
    game.session().answer("newTitle");
    game.session().send(1562, SCMD1562{Int8(3)});
    GameDispatcher::sendNotify(MainpageEvent::MAINPAGE_NEW_TIP_STATUS_CHANGE, IconDot{"mail", true});
    // The page has no control for this name. That is reported as a fault, and the dot for mail
    // must survive it.
    GameDispatcher::sendNotify(MainpageEvent::MAINPAGE_NEW_TIP_STATUS_CHANGE, IconDot{"unknown", true});
    expectFault("_N_cvs_new_unknown");
    // The same notification without data must do no harm.
    GameDispatcher::sendNotify(MainpageEvent::MAINPAGE_NEW_TIP_STATUS_CHANGE);
    pass(100);
    comeBack();
    pass(1000);
    EXPECT_TRUE(isShown("_N_cvs_new_mail"));
    EXPECT_EQ(textOf("_N_lbl_zr_value"), "3");
    EXPECT_TRUE(button(0)->visible());
    EXPECT_TRUE(strip<MainMate1>()->bitmap("_head")->texture());
    // The requests were cleared after leaving, so exactly one belongs to what happened since.
    EXPECT_EQ(std::ranges::count(game.commands(), 1231), 1);

    tap("_N_bitmapex_title");
    EXPECT_EQ(sent, Texts{"evt_show_ui_324"});
    EXPECT_FALSE(isShown("_N_bitmapex_title"));
}

TEST_F(HomePage, TheNextRoleSeesNothingOfTheLastOne) {
    // Uses login() and not enter(), because the page object is already known and is meant to be
    // shown again.
    const auto logInAgain = [&] {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        login();
        pass(1100);
    };
    enter();
    logInAgain();
    EXPECT_TRUE(isShown("_N_bitmapex_title")) << "the same role has not tapped it yet";
    EXPECT_TRUE(isLocked(villageCell));

    // The level also serves as the user id, so each round is a new role. Levels 20 and 19 lie on
    // both sides of the village's gate, and two of the rounds log out from another page.
    for (const auto& [level, onAnotherPage] : {std::pair{20, false}, {19, true}, {22, true}}) {
        SCOPED_TRACE(level);
        Value& state = game.session().state();
        state.set("userId", level);
        state.edit("role").set("c_level", level);
        // Leaves the role a single hero, so the strip must show "18" once and clear the slots that
        // the last role had filled.
        state.edit("heroes").editArray().resize(1);
        activities::withdrawAll(game.session());
        if (onAnotherPage)
            leave();
        logInAgain();
        EXPECT_FALSE(isShown("_N_bitmapex_title") || isShown("_N_bitmap_hdicon"));
        EXPECT_EQ(isLocked(villageCell), level < 20);
        EXPECT_EQ(slotTexts<MainMate1>("_lv"), (Texts{"18", "0", "0", "0", "0"}));
        EXPECT_TRUE(strip<MainMate1>()->bitmap("_head")->texture());
        EXPECT_EQ(textOf("_T_txt_level"), std::to_string(level));
    }
}

TEST_F(HomePage, FollowsItsStageList) {
    enter();
    WelfareManager::getInstance().addHDNotice(19, INT32_MAX, 0);
    // This notification comes through MinorDispatcher, unlike the others in these tests, and the
    // page has to listen there too.
    MinorDispatcher::simpleDispatch(SceneEvent::COPY_INFO_CHANGE);
    EXPECT_TRUE(isShown("_N_bitmapex_sjboss"));
}

TEST_F(HomePage, HintsAtTheNextLevelReward) {
    enter();
    for (const auto& [level, hint] : {std::pair{7, "团队7/15级可领取 288"}, {15, ""}, {16, ""}}) {
        AccountInfo::level = level;
        // Lets the page read the level, which was assigned without a notification.
        page->onActive();
        // Reads a hidden hint as an empty text, so that words left in its labels do not count.
        EXPECT_EQ(isShown("_N_canvas_newer") ? textOf("_N_label_newer_lv") + " " + textOf("_N_label_newer_num") : "",
                  hint);
    }
}

TEST_F(HomePage, TheTickerMovesOnEvery100FramesAndDescribesFor9Seconds) {
    enter();
    // Renames the two notices that the ticker shows, so that its turns can be told apart.
    for (const auto& [id, title] : {std::pair{34, "A"}, {43, "B"}}) {
        WelfareNoticeVo& row = *WelfareXmlMgr::getInstance().getNoticeVo(id);
        row.title = title;
        row.describe = "About " + row.title;
    }
    activities.addHDNotice(47, 0, 0); // it has no picture
    page->onActive();                 // as when a window that covered it closes: the beat must not double
    // Steps to the moment when B appears, from which the frames below are counted. The limit of
    // 100 keeps the loop from running on if B does not come.
    for (int frame = 0; frame < 100 && textOf("_N_label_small") != "B"; ++frame)
        frames();
    // B must last 99 more frames and give way on the hundredth. A beat running twice would change
    // it sooner.
    frames(99);
    EXPECT_EQ(textOf("_N_label_small"), "B");
    frames();
    EXPECT_EQ(textOf("_N_label_small"), "A");

    tap("_N_bitmap_hdicon");
    // A check of the icons in the middle must not end the descriptions.
    reevaluate();
    EXPECT_EQ(textOf("_N_label_small"), "About A");
    EXPECT_NEAR(shown("_N_bitmap_frame_small1")->width(), page->t("_N_label_small")->textWidth() + 18, 0.01);
    EXPECT_FALSE(isShown("_N_bitmap_frame_small2"));
    pass(4000);
    EXPECT_EQ(textOf("_N_label_small"), "About B");
    // This makes 8.8 seconds since the tap, still within the 9. The next 300 ms lead to 9.1, and
    // the plain title is back.
    pass(4800);
    EXPECT_EQ(textOf("_N_label_small"), "About A");
    pass(300);
    EXPECT_EQ(textOf("_N_label_small"), "A");

    activities.removeAllHDNotic();
    reevaluate();
    EXPECT_FALSE(isShown("_N_bitmap_hdicon"));
}

TEST_F(HomePage, PulsesOnlyWhatWaits) {
    // Watches a whole blink period, so the lowest alpha is met whatever the phase at the start. A
    // control that does not blink gives 1.
    const auto faintestOf = [&](const DisplayObject& control) {
        double faintest = 1;
        for (int frame = 0; frame < BlinkCycle::period; ++frame) {
            frames();
            faintest = std::min(faintest, control.alpha());
        }
        return faintest;
    };
    constexpr int marinaShard = 3201;
    // An empty bag keeps the materials button from having something waiting at the start.
    game.world.startWith("bag", Value::Array());
    enter();
    // An award at the village is not enough to make the arrow blink; the shards given to the next
    // button further down are.
    VillageMgr::getInstance().setDunInfo({{{.a_id = 1, .f_award_num = 1}}}); // the sixth button
    page->onActive();
    for (const char* control : {"_N_bitmapex_lc", "_N_bitmap_xl_2", "_N_label_friend"})
        EXPECT_EQ(faintestOf(*shown(control)), 1) << control;

    OnDiamondsPaid::run(game.session(), 300);   // reaches a tier of the spending promotion
    bag::give(game.session(), marinaShard, 10); // the seventh
    game.settle();
    YLMateMgr::getInstance()._mainpageBlick = true;
    page->onActive();
    EXPECT_EQ(faintestOf(*shown("_N_bitmapex_lc")), 0.2);
    EXPECT_EQ(faintestOf(*shown("_N_bitmap_xl_2")), 0.2);
    EXPECT_EQ(faintestOf(*shown("_N_label_friend")), 0);
}

TEST_F(HomePage, OrdersItsButtonsByTheGatesAndOpensThem) {
    enter();
    std::vector<int> ids;
    for (const FeatureRow* row : page->getClassChildren<MainBtnList>().at(0)->data().toArray())
        ids.push_back(row->id);
    // The whole order is compared, because the cell constants at the top rest on it.
    EXPECT_EQ(ids, (std::vector{1, 2, 3, 9, 8, 12, 7, 4, 5, 11, 10}));
    EXPECT_EQ(button(5)->x(), 127);
    EXPECT_EQ(button(5)->y(), 150);

    intercept({"evt_show_content_31", "evt_show_content_30", "MERC_SHOW_BAG", "VILLAGE_VIEW_OPEN"});
    for (const int cell : {skillsCell, dungeonsCell, materialsCell})
        tapButton(cell);
    EXPECT_EQ(takeSent(), (Texts{"evt_show_content_31 84", "evt_show_content_30", "MERC_SHOW_BAG"}));

    // Moves 30 pixels, starting on the buttons, which has to count as a drag and not as a tap.
    drag({256, 400}, {256, 370});
    pass(1000);
    tapButton(villageCell);
    EXPECT_EQ(sent, Texts{}) << "neither a drag nor a closed feature opens anything";
    await("the gate's tip", [&] {
        // The tip is found by its text among all text fields on the stage.
        return std::ranges::any_of(BaseView().getClassChildren<TextField>(&stage), [](const Ref<TextField>& label) {
            return label->text() == "Reach level 20" + LanguageConfig::Get(1155);
        });
    });
}

// The effect belongs to the moment a gate opens. It must not come again when the page returns, nor
// when a login finds the feature open.
TEST_F(HomePage, AFeatureLosesItsLockUnderTheEffectOnce) {
    const auto effects = [&] { return button(villageCell)->getClassChildren<EffectMovie>().size(); };
    enter();
    EXPECT_FALSE(isLocked(dungeonsCell));
    EXPECT_TRUE(isLocked(villageCell));

    // Level 20 opens the village. At 600 ms the effect plays over the lock, at 800 ms the lock is
    // gone, and at 1600 ms so is the effect.
    push(103, SCMD103{20, 0, 100});
    pass(600);
    EXPECT_TRUE(isLocked(villageCell));
    EXPECT_EQ(effects(), 1u);
    pass(200);
    EXPECT_FALSE(isLocked(villageCell));
    pass(800);
    EXPECT_EQ(effects(), 0u);

    leave();
    comeBack();
    pass(600);
    EXPECT_EQ(effects(), 0u);

    // Closes the feature again without a new login, and the lock has to come back.
    AccountInfo::level = 19;
    reevaluate();
    pass(100);
    EXPECT_TRUE(isLocked(villageCell));
    // After this the next check counts as the first of a login, so the level of 20 shows no lock
    // and plays nothing.
    beginLogin();
    AccountInfo::level = 20;
    reevaluate();
    pass(600);
    EXPECT_FALSE(isLocked(villageCell));
    EXPECT_EQ(effects(), 0u);
}

TEST_F(HomePage, ButtonsCountTheirDotsAndTheirTabsWhileItIsAway) {
    enter();
    leave();
    // With these values the hall gives the dungeons button no dot, so the exploration alone
    // decides in the loop below.
    YingLingDianMgr::getInstance().leftTime = 0;
    YingLingDianMgr::getInstance().twoHasPassTimes = 3;
    std::map<std::pair<int, int>, int> badges;
    GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, {&listener, [&](Event& event) {
                                                                         // Keeps the last count sent for each pair of content
                                                                         // and tab.
                                                                         const auto& tab = event.data.get<TabCount>();
                                                                         badges[{tab.type, tab.key}] = tab.msgNum;
                                                                     }});
    const int now = static_cast<int>(TimeMgr::getInstance().serverTimeSec());
    // An end of 0 stands for no exploration, because assign() then gets a count of 0. One that
    // ends in 60 seconds is still running, and only the one that ended 60 seconds ago gives a dot.
    for (const auto& [end, explored] : {std::pair{0, false}, {now + 60, false}, {now - 60, true}}) {
        GemCopyMgr::getInstance().exploration.a_list.assign(end != 0, {.a_floor = 1, .d_end_time = unsigned(end)});
        GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
        EXPECT_EQ(button(dungeonsCell)->isNew(), explored);
    }

    for (const int shard : {8201, 8202, 8203})
        bag::give(game.session(), shard, 50);
    game.settle();
    ChatMgr::getInstance().setChatList(std::vector<ChatVo>(4, {.type = ChatVo::TYPE_APPLY}));
    // Drops what the loop above has sent. Its last, finished exploration is still there for the
    // counts below.
    badges.clear();
    YingLingDianMgr::getInstance().leftTime = 3;
    YingLingDianMgr::getInstance().twoHasPassTimes = 1;
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
    // Compares the whole map, so a tab too many fails as well as one too few. A count of 0 is sent
    // too, which lets it replace an older number.
    EXPECT_EQ(badges,
              (decltype(badges){
                  {{9, 32}, 0}, {{31, 111}, 1}, {{8, 121}, 3}, {{1100, 130}, 4}, {{30, 76}, 1}, {{30, 366}, 5}}));
    for (const bool isOpen : {true, false}) {
        // The same things wait in both rounds; level 0 merely closes the features.
        AccountInfo::level = isOpen ? 18 : 0;
        GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
        for (const int cell : {skillsCell, dungeonsCell})
            EXPECT_EQ(button(cell)->isNew(), isOpen) << "no dot on a closed feature";
    }
}

TEST_F(HomePage, SeatsTheHeroesByPosition) {
    // The level equals the id, so the level texts tell which hero sits in which slot.
    const auto hero = [](int id, int team, int pos) {
        return MercBaseInfo{.mercId = id, .mercCfgId = 101, .mercLv = id, .isChuZhan = team, .pos = pos};
    };
    enter();
    EXPECT_EQ(slotTexts<MainMate1>("_lv"), (Texts{"18", "17", "14", "0", "0"}));

    AccountInfo::level = 22;
    // Hero 1 is in the team at place 10, for which there is no slot, and nobody is at place 1. The
    // first slot therefore shows 0, and the others keep their places.
    setRoster({hero(1, 1, 10), hero(2, 1, 2), hero(3, 1, 3), hero(4, 1, 4), hero(5, 1, 5)});
    EXPECT_EQ(slotTexts<MainMate1>("_lv"), (Texts{"0", "2", "3", "4", "5"})) << "no captain, and a member too many";
    const std::string word = LanguageConfig::Get(691);
    // At level 22 the first mate slot is open and has no text, while the rest name the levels that
    // open them.
    EXPECT_EQ(slotTexts<MainMate2>("_N_txt"), (Texts{"", "25" + word, "30" + word, "40" + word, "50" + word}));

    // Places 6 and up belong to the mates: 6 is their first slot and 7 their second, whatever the
    // order in the roster.
    setRoster({hero(1, 1, 1), hero(2, 2, 7), hero(3, 2, 6)});
    EXPECT_EQ(slotTexts<MainMate2>("_lv"), (Texts{"3", "2", "0", "0", "0"}));
    // A seated hero replaces the note about level 25, although the role is only at 22.
    EXPECT_EQ(slotTexts<MainMate2>("_N_txt")[1], "");
}

TEST_F(HomePage, AHeroAtItsCapAlternatesWithMax) {
    enter();
    MercBaseInfo captain{.mercId = 1, .mercCfgId = 101, .isChuZhan = 1, .pos = 1};
    // Puts the hero exactly at the cap for its present breakthroughs.
    captain.mercLv = YLStartManager::getInstance().getLvLimit(captain);
    setRoster({captain});
    const Control<TextField> level = strip<MainMate1>()->t("_lv");
    // The phase at the start is unknown, so the test waits for "max" and counts whole periods from
    // there.
    await("max", [&] { return level->text() == "max"; });
    EXPECT_EQ(level->color(), 0x00FF00u);
    frames(BlinkCycle::period);
    EXPECT_EQ(level->text(), std::to_string(captain.mercLv));
    // Back to the "max" phase, so the breakthrough meets the label green and in the middle of
    // blinking.
    frames(BlinkCycle::period);

    // One breakthrough raises the cap, and the level is no longer at it. Text, colour and alpha
    // must return to normal within a frame.
    captain.tupoNum = 1;
    setRoster({captain});
    frames();
    EXPECT_EQ(level->text(), std::to_string(captain.mercLv));
    EXPECT_EQ(level->color(), 0xFFFFFFu);
    EXPECT_EQ(level->alpha(), 1);
}

TEST_F(HomePage, SlotsOpenThePickerInTheirModeUnlessDragged) {
    enter();
    intercept({"evt_show_content_7", "evt_show_content_44"});
    // The tab of the picker is the same for each slot; only the mode in YLSelectManager tells them
    // apart.
    const auto expectPicker = [&](const DisplayObject& slot, int mode) {
        tap(slot);
        EXPECT_EQ(takeSent(), Texts{"evt_show_content_7 34"});
        EXPECT_EQ(YLSelectManager::getInstance().TYPE(), mode);
    };
    expectPicker(*strip<MainMate1>()->q("_mer1"), 2);
    // The fifth slot is empty after the login, and its mode differs from that of the captain's
    // slot.
    expectPicker(*strip<MainMate1>()->q("_mer5"), 3);

    // Starts on a slot and pulls the mates' strip into view, which must not open the picker.
    drag({500, 740}, {100, 740});
    pass(1500);
    EXPECT_EQ(sent, Texts{});
    expectPicker(*strip<MainMate2>()->q("_mer5"), 16);
    tap("_btn");
    EXPECT_EQ(sent, Texts{"evt_show_content_44 106"});
}

TEST_F(HomePage, ArrowsLeadToTheMatesAndToTheButtonsBelow) {
    enter();
    // The last cell shows whether the list is scrolled: it is hidden at the top and visible
    // further down. The same arrow leads both ways.
    const auto last = page->getClassChildren<MainBtnList>().at(0)->getCells().back();
    EXPECT_FALSE(last->visible());
    tap("_N_bitmap_xl_2");
    pass(1500);
    EXPECT_TRUE(last->visible());
    tap("_N_bitmap_xl_2");
    pass(1500);
    EXPECT_FALSE(last->visible());

    EXPECT_FALSE(strip<MainMate2>()->visible());
    tap("_N_label_friend");
    pass(1500);
    EXPECT_TRUE(strip<MainMate2>()->visible());
    EXPECT_FALSE(strip<MainMate1>()->visible());
    tap("back");
    pass(1500);
    EXPECT_TRUE(strip<MainMate1>()->visible());
}

TEST_F(HomePage, AnotherLineUpShowsOnceTheServerHasNamedIt) {
    // Opens the choice of line-ups, taps one control in it and expects the choice to close,
    // whichever control it was.
    const auto choose = [&](const char* preset) {
        tap("_N_bitmapex_zr");
        pass(600);
        tap(preset);
        pass(600);
        EXPECT_FALSE(isShown(preset));
    };
    enter();
    // The page asks for the current line-up with an empty request.
    EXPECT_EQ(expectSent(1562).body.size(), 0u);
    const std::string cost = textOf("_cost"), point = textOf("_point");

    // Line-up 1 is already in use, so neither choosing it nor closing the window may send a
    // request.
    choose("_N_btn_1");
    choose("_N_btn_close");
    EXPECT_EQ(std::ranges::count(game.commands(), 1563), 0);

    // Without an answer, the request for line-up 3 goes out but the number stays at 1: the page
    // shows what the server confirms, not what was tapped.
    game.setSilent(true);
    choose("_N_btn_3");
    EXPECT_EQ(expectSent(1563).as<CCMD1563>().a_zhengrongId.value, 3);
    EXPECT_EQ(textOf("_N_lbl_zr_value"), "1");

    game.setSilent(false);
    choose("_N_btn_2");
    expectText("_N_lbl_zr_value", "2");
    // The second line-up holds two of the three heroes, so the cost and the points must differ
    // from those noted at the start.
    EXPECT_EQ(slotTexts<MainMate1>("_lv"), (Texts{"18", "14", "0", "0", "0"}));
    EXPECT_NE(textOf("_cost"), cost);
    EXPECT_NE(textOf("_point"), point);
}

} // namespace

// The ways between the features: the veteran taps every button, tab and link, and each leads where it says.
#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepHandOut.h"
#include "core/tables/EntryMgr.h"
#include "engine/text/TextInput.h"
#include "guide/handbook/RaidersMgr.h"
#include "heroes/cards/TeamStrip.h"
#include "home/mainpage/buttons/featureRows.h"
#include "home/task/TaskManager.h"
#include "home/task/TaskView.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "support/Roaming.h"
#include "support/StageWalk.h"
#include "support/storedTables.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"
#include "ui/windows/PopContainer.h"
#include "welfare/WelfareManager.h"
#include "welfare/WelfareXmlMgr.h"
#include "welfare/activeness/ActiveRewardMgr.h"

#include <gmock/gmock.h>

using namespace PopKey;

namespace {

// Walks the program's links as a table of doors: each names a control and the key of the page or
// window it must open. Most tests bring the client to a known page with startFrom, swipe until the
// control can be touched, tap it, and let expectAt wait for the destination. Some lists are
// written out here, others come from the program's own tables. The fixtures differ in what they
// set up before the walk: a veteran, a veteran with a replaced task table, or a new player who is
// refused.
constexpr int aTip = -100; // in place of a key: a tip or a question

struct Door {
    std::string control;
    // May also be aTip, which isAt meets with a tip or an open question alike.
    int leadsTo; // the key of a page or a window
};

struct Swipe {
    Point from, to;
};
// The finger goes from the first point to the second: upTheList moves it 200 upwards, which brings
// lower rows into view.
constexpr Swipe upTheList{{320, 616}, {320, 416}}, upTheGrid{{320, 520}, {320, 400}},
    alongTheTabs{{500, 220}, {200, 220}}, toTheOtherStrip{{540, 740}, {100, 740}};

// The guild's tab chooses among pages, and the veteran is a member.
int pageOfTab(int key) {
    return key == GUILD ? GUILD_MAIN : key;
}

class EveryDoor : public StageWalk<Roaming> {
protected:
    void SetUp() override { login(Realm::veteran); }

    static bool showsATip() { return TipsManager::current() || !Alert::openAlerts().empty(); }

    // A key can belong to the current page, to a pop-up or to a container on the tips layer, so
    // all three are asked. A container found on that layer counts only while isPop holds. A door
    // to GUILD is also met by GUILD_MAIN, through pageOfTab.
    bool isAt(int key) const {
        if (key == aTip)
            return showsATip();
        const PopManager& windows = PopManager::getInstance();
        const Ref<PopContainer> onATipsLayer = windows.getContainer(key);
        return currentPage() == key || currentPage() == pageOfTab(key) || windows.getPopUpContainer(key) ||
               (onATipsLayer && onATipsLayer->isPop());
    }

    // Gives the failure messages something like "page 12, window 30, a tip".
    std::string whereabouts() const {
        std::string text = "page " + std::to_string(currentPage());
        for (const Ref<PopContainer>& window : PopManager::getInstance().openWindows())
            text += ", window " + std::to_string(window->key());
        return text + (showsATip() ? ", a tip" : "");
    }

    // Polls up to 60 times and goes on as soon as the destination is there. The check comes after
    // the fade, so a window that opens and closes again at once still fails. A miss is recorded
    // without ending the test, and the next doors are tried too.
    void expectAt(int key, std::string_view door) {
        for (int waited = 0; waited < 60 && !isAt(key); ++waited)
            frames();
        frames(15); // a window fades in
        EXPECT_TRUE(isAt(key)) << door << " leads to " << whereabouts() << " instead of " << key;
    }

    void make(const Swipe& swipe) {
        press(swipe.from);
        moveTo(swipe.to);
        frames(5); // a finger that rests gives the list no swing
        release();
        frames(20);
    }

    // Looks before each swipe, so a control already within reach costs none. Being present is not
    // enough: it must also be reachable. After 20 swipes it throws, since the caller would have
    // nothing to tap.
    void scrollTo(std::string_view name, const Swipe& swipe) {
        for (int swipes = 0; swipes < 20; ++swipes) {
            if (const Ref<DisplayObject> control = findShown(name); control && reachable(*control))
                return;
            make(swipe);
        }
        throw std::runtime_error(std::string(name) + " is out of reach on " + whereabouts());
    }

    void goThrough(const DisplayObject& control, int leadsTo) {
        EXPECT_TRUE(reachable(control)) << control.name << " is covered";
        // The name is copied before the tap, because the tap may take away the page that holds the
        // control, and the message needs the name afterwards.
        const std::string door = control.name;
        tap(control);
        expectAt(leadsTo, door);
    }

    void goThrough(const Door& door) { goThrough(*waitFor(door.control), door.leadsTo); }

    void goThrough(const Door& door, const Swipe& swipe) {
        scrollTo(door.control, swipe);
        goThrough(door);
    }

    // Out of whatever the last door has opened.
    void startFrom(int page) {
        const Ref<DisplayObject> homeButton = findShown("_B_m_btn_1");
        // One open window is the normal state, so only a second one counts as something left over.
        // A missing or covered home button means that the last door led somewhere without the
        // bottom bar. If none of this holds, the page is opened directly.
        if (showsATip() || PopManager::getInstance().openWindows().size() > 1 || !homeButton || !reachable(*homeButton))
            findTheWayHome();
        openPage(page);
    }

    void goThroughRow(int page, const Door& door) {
        startFrom(page);
        goThrough(door, upTheList);
    }

    void followNotices(int board, const ActivityRegistry::Notices& notices) {
        // Without this an empty list would let the loop pass with nothing tried.
        ASSERT_FALSE(notices.empty());
        for (const WelfareNoticeVo* notice : notices) {
            SCOPED_TRACE(notice->title);
            if (notice->popkey == 0 && !notice->url.empty())
                continue; // it would start the browser
            // Goes by the main page, so that each notice begins with a real change to the board
            // and not with a board that is already open.
            startFrom(UI_MAIN_PAGE);
            // A notice without a positive key must answer with a tip: id 7 with popkey 0 and no
            // url gives the door "notice7" to aTip.
            goThroughRow(board, {"notice" + std::to_string(notice->id), notice->popkey > 0 ? notice->popkey : aTip});
        }
    }

    void followEveryTask() {
        // Looked up with at(), so a task with a target type that is not listed here throws; a new
        // type needs its line in this map.
        const std::map<int, int> placeOfTarget{
            {TaskTarget::chapters, COPY_CHAPTER},
            {TaskTarget::story, STORY_ENTRY},
            {TaskTarget::guild, GUILD},
            {TaskTarget::tradingPost, UI_TRADE_BUY},
            {TaskTarget::heroLevel, YINGLING_SHENGJI},
            {TaskTarget::equipment, BOSSTEST_MAIN_PANEL},
            {TaskTarget::summon, YINGLING_ZHAOHUAN},
            {TaskTarget::stage, COPY_INFO},
        };
        TaskManager& tasks = TaskManager::getInstance();
        ASSERT_TRUE(tasks.getTaskVo(1));
        // Ids must run from 1 without a gap, as the loop stops at the first one that is missing.
        // The check above makes sure that there is at least one.
        for (int id = 1; const TaskVo* task = tasks.getTaskVo(id); ++id) {
            SCOPED_TRACE(task->des);
            startFrom(UI_MAIN_PAGE);
            // One short of the goal, so the task is still open and its line has to lead to the
            // place of the work: a count of 5 is set to 4, a count of 1 to 0.
            tasks.SetNowCount(id, task->count - 1);
            TaskView::getInstance().updateTask(id);
            // The description has to fit the task line without wrapping.
            EXPECT_EQ(TaskView::getInstance().txt()->layout().lines.size(), 1u);
            // A stage task needs a second look: if its stage is of type BOSS_TEST, the door is
            // BOSSTEST_MAIN_PANEL, as for equipment, and not COPY_INFO. The stage is looked up
            // only for stage tasks, since targetId is taken as a stage's id here.
            const bool isTrial = task->targetType == TaskTarget::stage &&
                                 MSSceneManger::getInstance().getCopyVo(task->targetId)->type == SceneType::BOSS_TEST;
            const int leadsTo = placeOfTarget.at(isTrial ? int{TaskTarget::equipment} : task->targetType);
            goThrough({"_N_bitmapex_taskbg", leadsTo});
        }
    }

    void say(std::string_view line) {
        tap("chatInput");
        dynamic_cast<TextInput&>(*shown("chatInput")).setText(line);
        tap("_N_cusbtn_enter");
    }
};

class AnotherTaskTable : public EveryDoor {
protected:
    // The table has to be put in place before the base SetUp logs in. Its ids start at 1 and leave
    // no gap, as followEveryTask requires.
    void SetUp() override {
        putBinaryTable("../LoadOnInit/task.cfg", R"([
            {"id": 1, "targetType": 2, "count": 1, "des": "Open an area"},
            {"id": 2, "targetType": 5, "count": 1, "des": "Hear a story"},
            {"id": 3, "targetType": 14, "count": 1, "des": "Summon a hero"}])");
        EveryDoor::SetUp();
    }
};

class ClosedDoor : public EveryDoor {
protected:
    // Takes the place of the veteran's login; the base SetUp must not run as well.
    void SetUp() override { login(Realm::newPlayer); }
};

} // namespace

TEST_F(EveryDoor, OfTheStatusBarAndTheBottomBar) {
    const Door doors[] = {
        {"_T_btn_add_power", aTip},
        {"_T_txt_power", aTip},
        {"_T_btn_add_diamond", UI_WELFARE_CZ},
        {"_T_txt_diamond", UI_WELFARE_CZ},
        {"_N_btn_setting", UI_RAIDERS_MAIN},
        {"_B_m_btn_2", COPY_CHAPTER},
        {"_B_m_btn_3", PVP_ROBMAIN},
        {"_B_m_btn_4", CHAT_PANEL},
        {"_B_m_btn_5", YINGLING_ZHAOHUAN},
        {"_B_m_btn_6", UI_WELFARE_HD},
    };
    for (const Door& door : doors) {
        startFrom(UI_MAIN_PAGE);
        goThrough(door);
    }
    // Tapped from where the last door has led, without startFrom: on the main page the home button
    // would prove nothing.
    goThrough({"_B_m_btn_1", UI_MAIN_PAGE});
    tap("_T_vip_bg");
    expectAt(VIP, "the VIP plate");
}

TEST_F(EveryDoor, OfTheHomePagesGrid) {
    // A row of the grid whose texture is missing here makes at() throw, so a new feature can't
    // slip by untested.
    const std::map<std::string_view, int> pageOfButton{
        {"mainpage_icon_sj", YINGLING_SHENGJI}, {"mainpage_icon_hc", UI_SKILL_AOYI},
        {"mainpage_icon_zb", UI_EQUIP},         {"mainpage_icon_bs", UI_GEM},
        {"mainpage_icon_hz", UI_EMBLEM},        {"mainpage_icon_mj", UI_CAVE_ENTER},
        {"mainpage_icon_jl", UI_RANK_FP},       {"mainpage_icon_cl", YINGLING_BAG},
        {"mainpage_icon_sjiao", GUILD},         {"mainpage_icon_fairy", UI_FAIRY_GET},
        {"mainpage_icon_zh", YL_EXCHANGE},      {"mainpage_icon_vill", VILLAGE_MAIN},
    };
    ASSERT_FALSE(featureRows::forTheGrid().empty());
    for (const FeatureRow* row : featureRows::forTheGrid()) {
        startFrom(UI_MAIN_PAGE);
        goThrough({std::string(row->texture), pageOfButton.at(row->texture)}, upTheGrid);
    }
}

TEST_F(EveryDoor, OfTheHomePagesHeroStrips) {
    // The null pointer stands for the strip that is in view at first, the other entry for the one
    // a swipe brings in. The cast gives both entries one type, which the braced list needs.
    for (const Swipe* swipe : {static_cast<const Swipe*>(nullptr), &toTheOtherStrip})
        for (int slot = 0; slot < TeamStrip::slotCount; ++slot) {
            startFrom(UI_MAIN_PAGE);
            if (swipe)
                make(*swipe);
            // Fetched anew for each slot, after startFrom, as the page may have been built again.
            // Slot 0 is the child "_mer1".
            const auto strips = MainContent::getInstance().getClassChildren<TeamStrip>();
            ASSERT_EQ(strips.size(), 2u);
            goThrough(*strips[swipe ? 1 : 0]->findByName("_mer" + std::to_string(slot + 1)), YINGLING_SELECT);
        }
    startFrom(UI_MAIN_PAGE);
    make(toTheOtherStrip);
    goThrough(*MainContent::getInstance().getClassChildren<TeamStrip>()[1]->findByName("_btn"), YINGLING_MATE);
}

TEST_F(EveryDoor, TheHomePagesTickerTellsMoreOfAnActivity) {
    const auto activities = WelfareManager::getInstance().getMainpageHD();
    ASSERT_FALSE(activities.empty());
    tap("_N_bitmap_hdicon");
    // Any of the activities may be on the ticker at the moment of the tap, so the text is sought
    // among all of them. It must match exactly one: two with the same description would fail too.
    EXPECT_EQ(std::ranges::count(activities, textOf("_N_label_small"), &WelfareNoticeVo::describe), 1);
}

// Those that come and go are put on show, so that each is also tried at a time when its event is not on.
TEST_F(EveryDoor, OfTheHomePagesIcons) {
    const Door doors[] = {
        {"_N_bitmapex_boss", BOSSATTACK_VIEW},
        {"_N_bitmapex_letter", MAIL},
        {"_N_bitmapex_rank", UI_RANK_FP},
        {"mainpage_icon_achieve", ACHIEVEMENT_MAIN_PANEL},
        {"_N_bitmapex_hyd", ACTIVE_REWARD},
        {"_N_btn_callhelp", GUILD_HJYB},
        {"_N_bitmapex_sc", UI_DOUBLE_CHARGE},
        {"_N_bitmapex_box", WELFARE_BOX},
        {"_N_bitmapex_sjboss", AIR_BOSS},
        {"_N_bitmapex_ghboss", GUILD_BOSS},
        {"_N_bitmapex_ghzc", UI_GUILD_BATTLE_ENTER},
        {"_N_bitmapex_title", TITLE_KEY},
        {"_N_bitmapex_lc", UI_RUNNING_CHARGE},
        {"_N_bitmap_invest", INVEST_PLAN},
        {"_N_bitmapex_smshop", SM_SHOP},
    };
    for (const Door& door : doors) {
        startFrom(UI_MAIN_PAGE);
        MainContent& content = MainContent::getInstance();
        // Hidden first and the door's own control shown after it, in this order: when the door is
        // _N_bitmapex_sc itself, the next line brings it back.
        content.getChildDeeply("_N_bitmapex_sc")->setVisible(false); // it shares its place with the box
        content.getChildDeeply(door.control)->setVisible(true);
        goThrough(door);
    }
    startFrom(UI_MAIN_PAGE);
    tap("_N_bitmapex_zr");
    frames(15);
    EXPECT_EQ(PopManager::getInstance().openWindows().size(), 2u) << "the line-up chooser has no key";
}

TEST_F(EveryDoor, OfEveryTabBar) {
    openCopy(1); // two bars have a tab for the area and the stage that were chosen last
    for (const auto& row : ContentPopDic::KEY_MAP_DIC()) {
        const int type = row.first;
        const std::vector<Ref<TabEntry>> tabs = ContentPopDic::getTypeArr(type)->tabs;
        if (tabs.size() < 2 || tabs.front()->key == UI_TEST) // no button leads to the two bars with a test page
            continue;
        for (const Ref<TabEntry>& tab : tabs) {
            SCOPED_TRACE("content type " + std::to_string(type));
            // A fresh start is needed when another bar is showing, when a tip is in the way, and
            // for the first tab. Otherwise the walk goes on from the tab it has just opened.
            if (MainContent::getInstance().type() != type || tab == tabs.front() || showsATip()) {
                startFrom(UI_MAIN_PAGE);
                // The bar is opened on a tab other than the one to be tapped, so that the tap has
                // to change the page. With tabs A, B and C it opens on B to try A, then B and C
                // are tapped in turn.
                ShowContentEvent::send(type, tabs[tab == tabs.front() ? 1 : 0]->key);
                frames(15);
            }
            goThrough({TabCell::nameOf(tab->key), tab->key}, alongTheTabs);
        }
    }
}

TEST_F(EveryDoor, OfTheTaskLine) {
    followEveryTask();
}

TEST_F(AnotherTaskTable, HasTasksThatTheSampleLacks) {
    followEveryTask();
}

TEST_F(ClosedDoor, TellsANewPlayerWhatOpensIt) {
    const EntryMgr& gates = EntryMgr::getInstance();
    // An assertion in here leaves only the lambda, and the test goes on with the next control. The
    // tip must begin with the gate's own text, so a refusal for another reason fails.
    const auto expectRefusal = [&](std::string_view control, int gate) {
        ASSERT_FALSE(gates.checkOpen(gate)) << control;
        goThrough({control.data(), aTip});
        EXPECT_THAT(textOf("_T_label_info"), testing::StartsWith(gates.getOpenVo(gate)->enopen_des)) << control;
        // A tip left open would make isAt(aTip) true at once, and the next control would pass
        // whatever its tap did.
        TipsManager::hide();
    };
    int closedInTheGrid = 0;
    for (const FeatureRow* row : featureRows::forTheGrid()) {
        if (gates.checkOpen(row->sys))
            continue;
        ++closedInTheGrid;
        scrollTo(row->texture, upTheGrid);
        expectRefusal(row->texture, row->sys);
    }
    // Keeps the loop from passing with hardly anything tried: at least nine features must be
    // closed to this player.
    EXPECT_GT(closedInTheGrid, 8);
    expectRefusal("_N_bitmapex_rank", 8);
    expectRefusal("_B_m_btn_3", 10);

    // The same button takes the veteran to CHAT_PANEL; the new player lands on the world chat.
    goThrough({"_B_m_btn_4", UI_CHAT_WORLD});
    goThrough({TabCell::nameOf(CHAT_PANEL), aTip}); // he is offered a guild
    // aTip is also met by a plain tip, so the open question is checked apart.
    EXPECT_FALSE(Alert::openAlerts().empty());
}

TEST_F(EveryDoor, OfTheWelfareBoard) {
    followNotices(UI_WELFARE_FL, WelfareManager::getInstance().getFLNotices());
}

TEST_F(EveryDoor, OfTheActivityBoard) {
    for (const WelfareNoticeVo* notice : WelfareXmlMgr::getInstance().getNotices()) // also those that are not on today
        if (notice->sort > 0)
            WelfareManager::getInstance().addHDNotice(notice->id, std::numeric_limits<int>::max(), 0, true, false);
    // The list is read only after the loop above, so that it holds the notices just added.
    followNotices(UI_WELFARE_HD, WelfareManager::getInstance().getHDNotices());
}

TEST_F(EveryDoor, OfTheActivenessMissions) {
    const std::vector<ActiveRewardContentCfg> missions = ActiveRewardMgr::getInstance().getActivities();
    ASSERT_FALSE(missions.empty());
    // The mission's link is itself the key of the destination, so no map is needed: id 3 gives the
    // row "mission3".
    for (const ActiveRewardContentCfg& mission : missions)
        goThroughRow(ACTIVE_REWARD, {"mission" + std::to_string(mission.id), mission.link});
}

TEST_F(EveryDoor, OfTheGuidesEntries) {
    // Only these types stand for a page under another number. Any other type is taken as the key
    // itself, so an entry with an unlisted type must lead to the page of that very number.
    const std::map<int, int> pageOfType{
        {RaidersMainCfg::CAREERS, UI_RAIDERS_MER},       {RaidersMainCfg::TIPS, UI_RAIDERS_INFO},
        {RaidersMainCfg::STATUS_ICONS, UI_RAIDERS_BUFF}, {RaidersMainCfg::BATTLE_TIPS, UI_RAIDERS_BATTLE},
        {RaidersMainCfg::HERO_BOOK, YINGLING_ZILIAO}, // the book shares its key with a hero's details
    };
    RaidersMgr& guide = RaidersMgr::getInstance();
    for (const int page : {UI_RAIDERS_MAIN, UI_RAIDERS_MAIN2})
        for (const RaidersMainCfg* entry : page == UI_RAIDERS_MAIN ? guide.getMianCfgs() : guide.getMianCfgs2())
            goThroughRow(page, {"row" + std::to_string(entry->id),
                                pageOfType.contains(entry->type) ? pageOfType.at(entry->type) : entry->type});
}

TEST_F(EveryDoor, OfTheGuidesTips) {
    RaidersMgr& guide = RaidersMgr::getInstance();
    for (const RaidersMainCfg* entry : guide.getMianCfgs()) {
        // getInfoCfgs takes no argument, so the chosen entry is handed over through this field. It
        // has to be set before the list is read.
        guide._type = entry->id;
        for (const RaidersInfo* tip : guide.getInfoCfgs())
            if (tip->sys_id > 0)
                goThroughRow(UI_RAIDERS_INFO, {"row" + std::to_string(tip->id),
                                               tip->sys_id == YINGLING_CHIP ? YINGLING_BAG : tip->sys_id});
    }
}

TEST_F(EveryDoor, FromTheChatToTheConsoleAndTheGmPanel) {
    goThrough({"_B_m_btn_4", CHAT_PANEL});
    say("c:1 3");
    // The line is taken as a command with an argument: the 3 after "c:1" ends up in the multiple.
    EXPECT_EQ(StepHandOut::multiple, 3);
    goThrough({TabCell::nameOf(UI_CHAT_WORLD), UI_CHAT_WORLD});
    say("c:4");
    // No control leads here, only a line of chat, so expectAt is called directly with the line as
    // the door's name.
    expectAt(GM, "c:4");
    pass(1000);
    tap("gm635");
    expectSent(2801);
}

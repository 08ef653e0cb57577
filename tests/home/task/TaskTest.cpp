#include "Walk.h"

#include "battle/run/MSSceneManger.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/data/Value.h"
#include "home/task/TaskEvent.h"
#include "home/task/TaskHelp.h"
#include "home/task/TaskManager.h"
#include "home/task/TaskView.h"
#include "items/cards/GoodsIcon.h"
#include "items/cards/IconBar.h"
#include "items/compose/EquipComposeMrg.h"
#include "items/joinItems.h"
#include "net/records/tasks.h"
#include "practice/game/Session.h"
#include "practice/rules/tasks.h"
#include "support/UiTest.h"
#include "support/scratch.h"
#include "support/storedTables.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"
#include "ui/windows/PopContainer.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

namespace {

constexpr std::string_view line = "_N_label_tasktext", goMark = "_N_bitmapex_taskgo",
                           claimMark = "_N_bitmapex_taskclaim", closeButton = "_N_btn_close_1";

// Notifications as "name payload", in the order in which they were sent.
struct Heard : Owner {
    explicit Heard(std::initializer_list<std::string_view> names) {
        for (const std::string_view name : names)
            GameDispatcher::addNotify(name, {this, &Heard::note});
    }

    void note(Event& event) {
        const auto* change = event.data.find<TaskChange>();
        const std::string sign = change && change->state == TaskChange::State::add ? "+" : "-";
        const std::string payload = change ? sign + std::to_string(change->taskId) : event.data.toText();
        notes.push_back(payload.empty() ? event.type : event.type + ' ' + payload);
    }

    std::vector<std::string> take() { return std::exchange(notes, {}); }

    std::vector<std::string> notes;
};

class TaskLine : public Walk {
protected:
    void holdAtLogin(int taskId, int progress) {
        game.world.initialState.set("task", Value::Object{{"id", taskId}, {"progress", progress}});
        game.world.initialState.set("deeds", Value::Object{});
        login();
    }

    void push(int cmd, const Message& record) {
        game.session().send(cmd, record);
        pass(100);
    }

    void tapLine() {
        tap("_N_bitmapex_taskbg");
        pass(1000);
    }

    void countDeeds(int target, int count) {
        for (; count > 0; --count)
            tasks::countDeed(game.session(), target);
    }

    void closeReward() {
        tap(closeButton);
        pass(1000);
        ASSERT_FALSE(isShown(closeButton));
    }

    // As "item:amount"; one without its picture is marked.
    std::vector<std::string> rewardsShown() {
        std::vector<std::string> rewards;
        const auto holder = std::dynamic_pointer_cast<Sprite>(waitFor("_N_empty_goods"));
        for (const auto& child : std::dynamic_pointer_cast<Sprite>(holder->getChildAt(0))->children()) {
            const auto& icon = dynamic_cast<const GoodsIcon&>(*child);
            rewards.push_back(std::to_string(icon.goodsInfo().id) + ':' + icon.t("_N_label_num")->text() +
                              (icon.bitmap("_N_bitmapex_goods")->texture() ? "" : " without a picture"));
        }
        return rewards;
    }

    std::uint32_t lineColor() { return TaskView::getInstance().txt()->color(); }
};

} // namespace

TEST(TaskModel, MirrorsTheServerAndAnnouncesEachChange) {
    using namespace TaskEvent;
    Heard heard{TASK_CAN_CHANGE, TASK_REC_CHANGE, TASK_PRO_CHANGE, TASK_FINISH, TASK_ALL_FINISH};
    TaskManager& tasks = TaskManager::getInstance();

    tasks.initTask({.b_can = {{7}}});
    EXPECT_THAT(heard.take(), ElementsAre("task_can_change +7"));
    EXPECT_FALSE(tasks.finishAll());

    tasks.initTask({.a_received = {{900, 2}, {3, 0}}, .b_can = {{8}}});
    EXPECT_THAT(heard.take(), ElementsAre("task_rec_chagne +900", "task_rec_chagne +3", "task_can_change +8"));
    EXPECT_THAT(tasks.getAllCan(), ElementsAre(7, 8));

    tasks.recRecturn(7);
    EXPECT_THAT(heard.take(), ElementsAre("task_rec_chagne +7", "task_can_change -7"));
    EXPECT_THAT(tasks.getAllCan(), ElementsAre(8));

    tasks.updateTask(7, 5);
    tasks.updateTask(8, 5);
    EXPECT_THAT(heard.take(), ElementsAre("task_pro_change 7"));
    EXPECT_EQ(tasks.getAllRec().at(7).nowCount, 5);
    EXPECT_EQ(tasks.GetNowCount(8), 0);

    tasks.submitReturn(7);
    EXPECT_THAT(heard.take(), ElementsAre("task_rec_chagne -7", "task_finish 7"));

    tasks.initTask({});
    EXPECT_THAT(heard.take(), ElementsAre("task_all_finish"));
    EXPECT_TRUE(tasks.finishAll());
    EXPECT_EQ(tasks.getAllRec().size(), 2u);

    beginLogin();
    EXPECT_THAT(heard.take(), IsEmpty());
    EXPECT_FALSE(tasks.finishAll());
    EXPECT_THAT(tasks.getAllRec(), IsEmpty());
    EXPECT_THAT(tasks.getAllCan(), IsEmpty());
    EXPECT_EQ(tasks.GetNowCount(900), 0);
}

TEST(TaskJump, LeadsWhereTheTargetCanBeAdvanced) {
    constexpr int openStage = 1, closedTrial = 3;
    putCopies(R"([{"id":1, "type":1}, {"id":3, "type":2}])");
    MSSceneManger::getInstance().initCopy({{{openStage}}});
    Heard heard{"evt_show_content_2",    "evt_show_content_5",    "evt_show_content_9", "evt_show_content_10",
                "evt_show_content_1100", "evt_show_content_2002", "evt_show_ui_11"};
    const struct {
        int type, id;
        std::vector<std::string> sent;
    } cases[] = {
        {2, 0, {"evt_show_content_2 2000"}},
        {5, 0, {"evt_show_ui_11"}},
        {9, 0, {"evt_show_content_1100 1100"}},
        {10, 0, {"evt_show_content_10 48"}},
        {11, 0, {"evt_show_content_9 10"}},
        {12, 0, {}},
        {13, 3, {"evt_show_content_2 255"}},
        {14, 0, {"evt_show_content_5"}},
        {15, closedTrial, {"evt_show_content_2 255"}},
        {15, openStage, {"evt_show_content_2002 2002"}},
        {15, 99, {}},
        {77, 0, {}},
    };
    for (const auto& c : cases) {
        TaskHelp::gotoTarget({.targetType = c.type, .targetId = c.id});
        EXPECT_EQ(heard.take(), c.sent) << c.type << " of " << c.id;
    }
}

TEST_F(TaskLine, APlayerTakesARewardAndFinishesTheNextTask) {
    game.world.initialState.edit("role").set("d_currExp", 18'700); // two tasks short of a level
    holdAtLogin(30, 10);
    expectText(line, "Summon 10 heroes, free or paid (done!)");
    EXPECT_EQ(lineColor(), 0x00FF00u);
    EXPECT_TRUE(isShown(claimMark) && !isShown(goMark));

    tapLine();
    EXPECT_EQ(expectSent(1701).as<CCMD1701>().a_taskId.value, 30);
    EXPECT_THAT(rewardsShown(), ElementsAre("530:X800", "533:X5"));
    expectText("_T_txt_money", "9250");
    closeReward();
    expectText(line, "Train any hero once (0/1)");
    EXPECT_EQ(lineColor(), 0xFFFFFFu);
    EXPECT_TRUE(isShown(goMark) && !isShown(claimMark));

    countDeeds(TaskTarget::heroLevel, 1);
    expectText(line, "Train any hero once (done!)");
    EXPECT_FALSE(isShown("_N_Button_ok_1"));
    tap(claimMark);
    expectText("_N_Label_lv_2", "Lv.19");
    expectText("_cost", "21/48");
    tap("_N_Button_ok_1");
    pass(1000);
    EXPECT_THAT(rewardsShown(), ElementsAre("530:X1000", "531:X60", "532:X10"));
    EXPECT_EQ(AccountInfo::currExp, 140u);
    closeReward();
}

TEST_F(TaskLine, WhatWasDoneBeforeItsTaskCounts) {
    holdAtLogin(4, 100);
    countDeeds(TaskTarget::summon, 4);
    tapLine();
    closeReward();
    expectText(line, "Clear Whispering Wood (done!)");
    tapLine();
    expectText(line, "Summon 10 heroes, free or paid (4/10)");
}

TEST_F(TaskLine, ALastingAccountGoesOnWhereItsTaskIsGone) {
    constexpr int goneTask = 2;
    holdAtLogin(goneTask, 1);
    expectText(line, "Clear Reedy Shore (done!)");
}

TEST_F(TaskLine, ShowsTheTaskThatWasNamedLast) {
    login();
    push(1703, SCMD1703{.a_received = {{3, 0}, {4, 40}}});
    EXPECT_EQ(textOf(line), "Clear Millbrook Road (% done: 40/100)");

    push(1704, SCMD1704{{5, 6}});
    push(1705, SCMD1705{{{3, 0}, {5, 1}}});
    EXPECT_THAT(TaskManager::getInstance().getAllCan(), ElementsAre(5, 6));
    EXPECT_EQ(textOf(line), "Train any hero once (0/1)");

    push(1701, SCMD1701{4});
    EXPECT_EQ(textOf(line), "Train any hero once (0/1)");

    const auto label = make<TextField>(400, 40);
    TaskView::getInstance().init(label, shown("_N_bitmapex_taskbg"));
    EXPECT_EQ(label->text(), "Train any hero once (0/1)") << "a page that is built later";
}

TEST_F(TaskLine, AStageTaskOpensItsStageOrSaysThatItIsClosed) {
    holdAtLogin(14, 99);
    MSSceneManger::getInstance().setAreaVo(MSSceneManger::getInstance().getAreaList().back()); // seen last
    tapLine();
    waitFor("drops");
    EXPECT_EQ(MSSceneManger::getInstance().copyVo->id, 14);
    EXPECT_EQ(MSSceneManger::getInstance().areaVo()->id, 2);
    EXPECT_FALSE(TipsManager::current());

    constexpr int closedStage = 31;
    TaskHelp::gotoCopy(closedStage);
    pass(500);
    EXPECT_EQ(MSSceneManger::getInstance().copyVo->id, 14);
    const auto tip = std::dynamic_pointer_cast<BaseView>(TipsManager::current());
    ASSERT_TRUE(tip);
    EXPECT_THAT(tip->getClassChildren<TextField>(),
                Contains(testing::Pointee(testing::Property(&TextField::text, LanguageConfig::Get(879)))));
}

TEST_F(TaskLine, AClosedGateShowsItsTipAndTakesNoReward) {
    putInStorage("Assets/Config/LoadJIT/sys_open.xml", R"(<root><item id="15" lv="30" open_des="Tasks"/></root>)");
    login();
    tapLine();
    EXPECT_TRUE(TipsManager::current());
    EXPECT_THAT(game.commands(), Not(Contains(1701)));
}

TEST_F(TaskLine, TheLastTaskRenewsItselfAndComesToWhoeverHadDoneThemAll) {
    holdAtLogin(0, 0);
    expectText(line, "Train heroes 10 times (0/10)");
    countDeeds(TaskTarget::heroLevel, 12);
    expectText(line, "Train heroes 10 times (done!)");
    tapLine();
    tap("_N_Button_ok_1");
    pass(1000);
    closeReward();
    expectText(line, "Train heroes 10 times (0/10)");
    countDeeds(TaskTarget::heroLevel, 1);
    expectText(line, "Train heroes 10 times (1/10)");
}

TEST_F(TaskLine, IsHiddenWhenNoTaskIsLeftUntilANewOneComes) {
    login();
    push(1703, SCMD1703{});
    EXPECT_FALSE(isShown(line));
    EXPECT_FALSE(isShown(goMark));
    tapLine();
    EXPECT_THAT(game.commands(), Not(Contains(1701)));

    push(1700, SCMD1700{3});
    EXPECT_EQ(textOf(line), "Train any hero once (0/1)");
    EXPECT_TRUE(isShown(goMark));
}

TEST_F(TaskLine, ALoginForgetsTheTaskOfTheAccountBefore) {
    login();
    ASSERT_TRUE(isShown(line));
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    game.intercept = [](Session&, const Request& request) { return request.cmd == 1703; };
    login();
    EXPECT_FALSE(isShown(line));
    EXPECT_THAT(TaskManager::getInstance().getAllRec(), IsEmpty());
}

TEST_F(TaskLine, ATaskWithoutARowHasNoTextAndNoRewards) {
    login();
    tapLine();
    expectSent(1701);
    closeReward();

    push(1700, SCMD1700{900});
    EXPECT_EQ(textOf(line), "");
    tapLine();
    EXPECT_THAT(game.commands(), Not(Contains(1701)));

    push(1701, SCMD1701{900});
    EXPECT_THAT(rewardsShown(), IsEmpty());
}

TEST_F(TaskLine, TheRewardsComeBackFromUnderAnotherWindow) {
    holdAtLogin(30, 10);
    tapLine();
    const auto cover = make<PopContainer>();
    for (const bool open : {true, false}) {
        cover->setIsPop(open);
        pass(1000);
        EXPECT_EQ(isShown(closeButton), !open);
    }
    EXPECT_THAT(rewardsShown(), ElementsAre("530:X800", "533:X5"));
}

using IconBarTest = UiTest;
using IconBarWalk = Walk; // the cards take their looks from the items' catalogue

TEST_F(IconBarWalk, LaysRowsOfFourAndKeepsSpareIcons) {
    login();
    const auto bar = stage.add<IconBar>();
    const std::vector<IconEntry> six{{530, 1}, {531, 1}, {532, 1}, {533, 1}, {1001, 1}, {1003, 0}};
    bar->showIcons(six);
    pass(200);
    const auto last = std::dynamic_pointer_cast<GoodsIcon>(bar->getChildAt(5));
    EXPECT_EQ(last->x(), 100);
    EXPECT_EQ(last->y(), 100);
    EXPECT_EQ(last->t("_N_label_num")->text(), "");
    EXPECT_FALSE(last->c("_N_canvas_black")->visible());
    EXPECT_EQ(last->c("_N_canvas_goodframe")->styleName(), "Canvas60");

    bar->showIcons({{530, 1}, {99999, 1}});
    EXPECT_EQ(bar->numChildren(), 2);

    bar->showIcons(six);
    pass(200);
    EXPECT_EQ(bar->getChildAt(5), last);
    EXPECT_TRUE(last->bitmap("_N_bitmapex_goods")->texture());
}

TEST_F(IconBarTest, ATapOnAnIconOpensItsItem) {
    Heard heard{"only_show_ui_equip_compare"};
    stage.add<IconBar>()->showIcons({{1001, 1}, {1003, 2}});
    pass(200);
    tap(Point{150, 50});
    EXPECT_EQ(heard.take().size(), 1u);
    EXPECT_EQ(EquipComposeMrg::getInstance()._cp_target, 1003);
}

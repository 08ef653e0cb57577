/*
 * Shows the current task in its states, its reward window, and the level-up window with the rating
 * question that may follow it. Tasks are set either in the world's starting state before the login
 * or by records sent to the running session.
 */
#include "screens/Screen.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "engine/data/Value.h"
#include "home/task/TaskVo.h"
#include "net/records/login.h"
#include "net/records/tasks.h"
#include "practice/game/Session.h"
#include "practice/sampleTables.h"
#include "support/blemishes.h"

#include <gmock/gmock.h>

TEST_F(Screen, stageTask) {
    game.world.initialState.set("task", Value::Object{{"id", 14}, {"progress", 40}});
    login();
}

TEST_F(Screen, finishedTask) {
    game.world.initialState.set("task", Value::Object{{"id", 30}, {"progress", 10}});
    login();
}

TEST_F(Screen, everyTaskFitsItsBar) {
    login();
    // Takes each task of the table in turn and makes it the current one. It is shown one step
    // short of its goal and then at the goal: a count of 10 is tried with 9 and 10, so both
    // wordings have to fit.
    for (const TaskVo& task : sampleTables::kept<TaskVo>("BIN/LoadOnInit/task.xml")) {
        game.session().send(1700, SCMD1700{task.id});
        for (const int progress : {task.count - 1, task.count}) {
            game.session().send(1705, SCMD1705{{{task.id, progress}}});
            pass(100);
            EXPECT_TRUE(textOf("_N_label_tasktext").starts_with(task.des));
            EXPECT_THAT(blemishesOn(stage), testing::IsEmpty()) << textOf("_N_label_tasktext");
        }
    }
}

TEST_F(Screen, noTaskLeft) {
    login();
    // A record with nothing filled in stands for the end of the list.
    game.session().send(1703, SCMD1703{});
}

TEST_F(Screen, taskReward) {
    login();
    tap("_N_bitmapex_taskbg");
    waitFor("_N_btn_close_1");
}

TEST_F(Screen, levelUp) {
    timeToSettle = 250; // the effect is still playing
    login();
    game.session().send(103, SCMD103{19, 0, 100});
    waitFor("_N_Button_ok_1");
}

TEST_F(Screen, ratingInvitation) {
    reachStartPanel();
    // Set between the start panel and the login, so the rest of the session runs as on the App
    // Store, where the question is asked.
    ChannelFolders::PLATFORM_NAME = PlatformName::PLATFORM_APPSTORE;
    login();
    game.session().send(103, SCMD103{20, 0, 2800});
    // The question only comes up once the level-up window has been closed.
    tap("_N_Button_ok_1");
    waitFor("CANCEL");
}

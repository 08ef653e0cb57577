// The chain of tasks: one at a time, and the next as soon as it has been paid.
#include "practice/rules/tasks.h"

#include "home/task/TaskVo.h"
#include "net/records/tasks.h"
#include "practice/game/Rule.h"
#include "practice/game/Session.h"
#include "practice/rules/economy.h"
#include "practice/rules/levels.h"
#include "practice/rules/stages.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

constexpr int experiencePerTask = 600; // the second one takes the level-18 account to its next level

const TaskVo* rowWith(int TaskVo::*column, int value) {
    return sampleTables::find("BIN/LoadOnInit/task.xml", column, value);
}

const TaskVo* current(Session& session) {
    return rowWith(&TaskVo::id, session.state()["task"]["id"].toInt());
}

int progress(Session& session) {
    return session.state()["task"]["progress"].toInt();
}

void hold(Session& session, int taskId, int count) {
    session.state().set("task", Value::Object{{"id", taskId}, {"progress", count}});
}

void setProgress(Session& session, const TaskVo& task, int count) {
    hold(session, task.id, count);
    session.send(1705, SCMD1705{{SCMD1705Info{task.id, count}}});
}

void sendTasks(Session& session) {
    SCMD1703 state;
    if (const auto task = current(session))
        state.a_received.push_back({task->id, progress(session)});
    session.send(1703, state);
}

void pay(Session& session, const TaskVo& task) {
    for (const auto& [currency, amount] : {std::pair{Currency::gold, task.gold},
                                           {Currency::crystals, task.shuijing},
                                           {Currency::diamonds, task.zuanshi},
                                           {Currency::energy, task.tili}})
        if (amount > 0)
            purse::add(session, currency, amount);
    session.send(1701, SCMD1701{task.id});
    levels::gainExperience(session, experiencePerTask);
}

const Rule askTasks(1703, [](Session& session, const Request&) { sendTasks(session); });

const Rule takeReward(1701, [](Session& session, const Request& request) {
    const auto task = current(session);
    if (!task || task->id != request.as<CCMD1701>().a_taskId.value || progress(session) < task->count)
        return session.refuse("That task has no reward to take.");
    pay(session, *task);
    const auto next = rowWith(&TaskVo::frontId, task->id);
    hold(session, next ? next->id : 0, 0);
    if (!next)
        return sendTasks(session);
    session.send(1700, SCMD1700{next->id});
    tasks::countStage(session, next->targetId, stages::rateOf(session, next->targetId).value_or(0)); // he may be ahead
});

} // namespace

void tasks::advance(Session& session, int targetType, int steps) {
    const auto task = current(session);
    if (task && task->targetType == targetType && progress(session) < task->count)
        setProgress(session, *task, std::min(progress(session) + steps, task->count));
}

void tasks::countGear(Session& session, int quality) {
    if (const auto task = current(session); task && quality >= task->targetId)
        advance(session, TaskTarget::equipment);
}

void tasks::countStage(Session& session, int copyId, int rate) {
    if (const auto task = current(session); task && task->targetId == copyId && rate > progress(session))
        advance(session, TaskTarget::stage, rate - progress(session));
}

void tasks::finish(Session& session) {
    if (const auto task = current(session))
        setProgress(session, *task, task->count);
}

// The chain of tasks: one at a time, and the next as soon as it has been paid. The last one renews itself.
#include "practice/rules/tasks.h"

#include "battle/run/SceneType.h"
#include "home/task/TaskVo.h"
#include "net/records/tasks.h"
#include "practice/game/Rule.h"
#include "practice/game/Session.h"
#include "practice/rules/bossTrial.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/items.h"
#include "practice/rules/levels.h"
#include "practice/rules/stages.h"
#include "practice/rules/summons.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"

#include <algorithm>

namespace {

// TaskVo and TaskTerms are both read from this one table. The state holds just the current task's
// id and count, beside deed counters kept by target type. catchUp measures the current task and
// pushes a higher count, and takeReward pays it and moves on to the row whose frontId is the paid
// id.
constexpr const char* table = "BIN/LoadOnInit/task.xml";

// The server's own columns.
struct TaskTerms {
    int id = 0;
    int exp = 600;     // for the role's level
    // The default of -1 keeps rows that replace nothing from matching a held id of 0 or more.
    int replaces = -1; // a task that is gone: a lasting account that held it goes on here
};
// Boost.Describe shows only the members named here, so a new column has to join this list too.
BOOST_DESCRIBE_STRUCT(TaskTerms, (), (id, exp, replaces))

// Its experience comes with the stage's own, so that the level rises once. Only the first task, whose stage belongs to
// the tutorial, keeps it for later.
bool isTaughtByItsStage(const TaskVo& task) {
    // For other target types targetId is no stage, so it is not looked up as one.
    const CopyVo* copy = task.targetType == TaskTarget::stage ? stageTables::copy(task.targetId) : nullptr;
    return copy && copy->type == SceneType::COPY && task.frontId != 0;
}

int experienceOf(const TaskVo& task) {
    return sampleTables::find(table, &TaskTerms::id, task.id)->exp;
}

const TaskVo* rowWith(int TaskVo::*column, int value) {
    return sampleTables::find(table, column, value);
}

// A held id of 7 gives row 12 if that row replaces 7. This is a single step: an heir that has
// itself been replaced is not followed further. The result is null when no row fits.
const TaskVo* current(Session& session) {
    const int id = session.state()["task"]["id"].toInt();
    const TaskTerms* heir = sampleTables::find(table, &TaskTerms::replaces, id);
    return rowWith(&TaskVo::id, heir ? heir->id : id);
}

int progress(Session& session) {
    return session.state()["task"]["progress"].toInt();
}

void hold(Session& session, int taskId, int count) {
    session.state().set("task", Value::Object{{"id", taskId}, {"progress", count}});
}

// Storing task.id also moves an account from a replaced task to its heir. The count is not limited
// here; callers do that.
void setProgress(Session& session, const TaskVo& task, int count) {
    hold(session, task.id, count);
    session.send(1705, SCMD1705{{SCMD1705Info{task.id, count}}});
}

// Without this, a renewed task that counts deeds would be full again at the next catchUp.
void forgetDeeds(Session& session, int targetType) {
    session.state().edit("deeds").set(std::to_string(targetType), 0);
}

// Counts entries of the bag, not stack sizes, and passes over those without a row. With a least
// quality of 3, equipment of qualities 2, 3 and 4 gives 2.
int finePieces(const Value& bag, int leastQuality) {
    return static_cast<int>(std::ranges::count_if(bag.array(), [&](const Value& item) {
        const ItemCfg* row = bag::findRow(item["b_cfg_id"].toInt());
        return row && row->type_1 == ItemType::EQUIPMENT && row->quality >= leastQuality;
    }));
}

// Measured afresh from the state each time. The result may exceed task.count; catchUp caps it.
int doneSoFar(Session& session, const TaskVo& task) {
    switch (task.targetType) {
    case TaskTarget::stage:
        // A beaten boss trial fills the task at once; otherwise the stage's rate is measured
        // against task.count.
        return bossTrial::isBeaten(session, task.targetId) ? task.count
                                                           : stages::rateOf(session, task.targetId).value_or(0);
    case TaskTarget::equipment: return finePieces(session.state()["bag"], task.targetId);
    case TaskTarget::guild: return guilds::own(session) ? task.count : 0;
    default: return session.state()["deeds"][std::to_string(task.targetType)].toInt();
    }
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
    // experienceWithStage reports this same amount for the stage's clearing, so giving it here too
    // would pay it twice.
    if (!isTaughtByItsStage(task))
        levels::gainExperience(session, experienceOf(task));
}

const OnHeroSummoned countSummon([](Session& session, int) { tasks::countDeed(session, TaskTarget::summon); });

const OnSuccess followTheAccount([](Session& session, const Request&) {
    if (session.isPlaying())
        tasks::catchUp(session);
});

const Rule askTasks(1703, [](Session& session, const Request&) { sendTasks(session); });

const Rule takeReward(1701, [](Session& session, const Request& request) {
    const auto task = current(session);
    // A repeated claim fails here: the id has moved on, or a renewed task stands at 0 again.
    if (!task || task->id != request.as<CCMD1701>().a_taskId.value || progress(session) < task->count)
        return session.refuse("That task has no reward to claim.");
    pay(session, *task);
    // The chain is linked backwards: each row names its predecessor, so the next task is the one
    // that names this one.
    const TaskVo* next = rowWith(&TaskVo::frontId, task->id);
    if (!next) {
        forgetDeeds(session, task->targetType);
        next = task;
    }
    session.send(1700, SCMD1700{next->id});
    setProgress(session, *next, 0); // the client still has that of a task that comes again
});

} // namespace

// The counter rises even if the current task wants something else, so that a later task of this
// type finds it.
void tasks::countDeed(Session& session, int targetType) {
    const std::string type = std::to_string(targetType);
    Value& deeds = session.state().edit("deeds");
    deeds.set(type, deeds[type].toInt() + 1);
    catchUp(session);
}

// The progress never falls, though gear is sold and guilds are left.
void tasks::catchUp(Session& session) {
    const TaskVo* task = current(session);
    if (!task)
        return;
    // With a count of 5 and 3 stored, 7 done gives 5, while 2 done sends nothing.
    if (const int done = std::min(doneSoFar(session, *task), task->count); done > progress(session))
        setProgress(session, *task, done);
}

// Goes through all tasks, not just the current one, and gives 0 if none is taught by this stage.
int tasks::experienceWithStage(int copyId) {
    for (const TaskVo& task : sampleTables::kept<TaskVo>(table))
        if (task.targetId == copyId && isTaughtByItsStage(task))
            return experienceOf(task);
    return 0;
}

// Only the stored progress is filled; the reward still has to be claimed.
void tasks::finish(Session& session) {
    if (const auto task = current(session))
        setProgress(session, *task, task->count);
}

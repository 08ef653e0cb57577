#include "practice/rules/stages.h"

#include "battle/run/SceneType.h"
#include "net/records/stages.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/runs.h"
#include "practice/stageTables.h"

#include <algorithm>

namespace {

constexpr int stageFight = 1; // the result's fight type

struct Stage {
    SCMD2001Copy entry() const { return {id, rate, 0, 0}; }

    int id = 0, rate = 0;
    List<int> boxes{}; // opened
};
BOOST_DESCRIBE_STRUCT(Stage, (), (id, rate, boxes))

struct Progress {
    Stage* find(int copyId) {
        const auto found = std::ranges::find(open, copyId, &Stage::id);
        return found == open.end() ? nullptr : &*found;
    }

    List<Stage> open; // by rising id
};
BOOST_DESCRIBE_STRUCT(Progress, (), (open))

fight::RunPlan plan(Session& session, const CopyVo& copy) {
    fight::RunPlan usual = runs::usualPlan(session, copy);
    Kept<Progress> progress(session, "stages");
    if (const Stage* stage = progress.find(copy.id))
        usual.openedBoxes = stage->boxes;
    return usual;
}

bool admit(Session& session, const CopyVo& copy) {
    if (stages::rateOf(session, copy.id))
        return purse::pay(session, Currency::energy, copy.power);
    session.refuse("That stage is not open yet.");
    return false;
}

Result result(Session& session, const fight::Run& run) {
    Result usual = runs::usualResult(run, stageFight);
    usual.bestRate = std::max(run.rate, stages::rateOf(session, usual.copyId).value_or(0));
    return usual;
}

void keepProgress(Session& session, const Result& result) {
    Kept<Progress> progress(session, "stages");
    if (Stage* stage = progress.find(result.copyId)) {
        stage->boxes = result.openedBoxes;
        if (result.rate > stage->rate) {
            stage->rate = result.rate;
            session.send(2001, SCMD2001{{stage->entry()}});
        }
    }
}

const runs::Kind ordinaryStage(SceneType::COPY, {.plan = plan, .admit = admit, .result = result});

const OnAwardTaken advance([](Session& session, const Result& result) {
    if (result.fightType != stageFight)
        return;
    keepProgress(session, result);
    if (const int next = stageTables::termsOf(result.copyId).next; next != 0 && result.rate == 100)
        stages::open(session, next);
});

const Rule askStages(2001, [](Session& session, const Request&) {
    const Kept<Progress> progress(session, "stages");
    SCMD2001 list;
    std::ranges::transform(progress.open, std::back_inserter(list.a_copyList), &Stage::entry);
    session.send(2001, list);
});

} // namespace

std::optional<int> stages::rateOf(Session& session, int copyId) {
    Kept<Progress> progress(session, "stages");
    const Stage* stage = progress.find(copyId);
    return stage ? std::optional(stage->rate) : std::nullopt;
}

void stages::open(Session& session, int copyId) {
    Kept<Progress> progress(session, "stages");
    if (progress.find(copyId))
        return;
    const auto stage = progress.open.insert(std::ranges::upper_bound(progress.open, copyId, {}, &Stage::id), {copyId});
    session.send(2001, SCMD2001{{stage->entry()}});
}

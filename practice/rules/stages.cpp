/*
 * Keeps the stages that an account has opened and moves them on as runs end. The run rules at
 * searches ask admit to let a run in and charge it, plan to shape it, and keepProgress to write
 * its result. Once the award is paid, advance tells the change and opens what follows.
 * keepProgress leaves the former rate in the result for tellProgress to compare with, so it has to
 * come first. Gained levels and a request for the list open due stages as well.
 */
#include "practice/rules/stages.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/levels.h"
#include "practice/rules/runs.h"
#include "practice/rules/stageTries.h"
#include "practice/rules/tasks.h"
#include "practice/stageTables.h"

#include <algorithm>

namespace {

constexpr int stageFight = 1;       // the result's fight type
constexpr int strengthPerFloor = 8; // per cent of a key-maze's own
constexpr int mostSweeps = 5;

struct Stage {
    // Needs an id that the tables still have. openStages leaves out the others for this reason.
    const CopyVo& row() const { return *stageTables::copy(id); }
    bool isHidden() const { return row().areaId == 0; }
    bool isKeyMaze() const { return row().type == SceneType::YAOSHI; }

    int id = 0, rate = 0;
    int floorsCleared = 0;
    List<int> boxes{}; // opened
};
BOOST_DESCRIBE_STRUCT(Stage, (), (id, rate, floorsCleared, boxes))

struct Progress {
    Stage* find(int copyId) {
        const auto found = std::ranges::find(open, copyId, &Stage::id);
        return found == open.end() ? nullptr : &*found;
    }

    // A hidden stage shows as a part of the one that has led to it.
    SCMD2001Copy entryOf(const Stage& stage) {
        // Gives null while the stage that this one leads to is closed, so a hidden stage shows
        // only from its opening on.
        const Stage* led = find(stageTables::termsOf(stage.id).alsoOpens);
        const bool hasHidden = led && led->isHidden();
        return {stage.id, stage.rate, hasHidden ? led->rate : 0, hasHidden};
    }

    List<Stage> open; // by rising id
};
BOOST_DESCRIBE_STRUCT(Progress, (), (open))

// Without those that a lasting account has and the tables have lost.
List<Stage> openStages(Session& session) {
    const Kept<Progress> progress(session, "stages");
    List<Stage> open = progress.open;
    std::erase_if(open, [](const Stage& stage) { return !stageTables::copy(stage.id); });
    return open;
}

// Tells the floor that comes next: after two cleared floors it sends 3. For stages other than key
// mazes it does nothing.
void tellFloor(Session& session, const Stage& stage) {
    if (stage.isKeyMaze())
        session.send(2012, SCMD2012{{{stage.row().areaId, stage.id, stage.floorsCleared + 1, 0}}});
}

// An ordinary stage is told by its own entry. A hidden one is told by the entry of the stage whose
// alsoOpens names it, because entryOf puts the hidden rate there. If no open stage matches,
// nothing is sent.
void tellChange(Session& session, Progress& progress, const Stage& changed) {
    const auto showsIt = [&](const Stage& stage) {
        return changed.isHidden() ? stageTables::termsOf(stage.id).alsoOpens == changed.id : stage.id == changed.id;
    };
    if (const auto shown = std::ranges::find_if(progress.open, showsIt); shown != progress.open.end())
        session.send(2001, SCMD2001{{progress.entryOf(*shown)}});
}

// The closed ones that a cleared stage leads to.
std::vector<int> stagesReached(Session& session) {
    std::vector<int> reached;
    for (const Stage& stage : openStages(session)) {
        const stageTables::CopyTerms terms = stageTables::termsOf(stage.id);
        for (const int id : {terms.alsoOpens, terms.next})
            if (stage.rate == CopyVo::FULL_RATE && id != 0 && !stages::rateOf(session, id))
                reached.push_back(id);
    }
    return reached;
}

bool hasTheLevelFor(Session& session, int copyId) {
    return session.state()["role"]["c_level"].toInt() >= stageTables::termsOf(copyId).needsLevel;
}

// The ids are gathered before the first opening, so the loop does not walk a list that open is
// changing. A stage opened here starts at rate 0.
void openWhatIsDue(Session& session) {
    for (const int id : stagesReached(session))
        if (hasTheLevelFor(session, id))
            stages::open(session, id);
}

void tellLevelLimit(Session& session) {
    for (const int id : stagesReached(session))
        session.send(2011, SCMD2011{id, stageTables::termsOf(id).needsLevel});
}

fight::RunPlan plan(Session& session, const CopyVo& copy) {
    fight::RunPlan usual = runs::usualPlan(session, copy);
    Kept<Progress> progress(session, "stages");
    if (const Stage* stage = progress.find(copy.id)) {
        usual.openedBoxes = stage->boxes;
        // Each cleared floor adds 8 per cent of the usual strength, not compounded: 1000 after
        // five floors becomes 1000 + 1000 * 5 * 8 / 100 = 1400. Ordinary stages never count
        // floors, so theirs is unchanged.
        usual.strength += usual.strength * stage->floorsCleared * strengthPerFloor / 100;
        // The stories are told only until the stage is fully explored, and only while the
        // account's flag is on.
        if (stage->rate < CopyVo::FULL_RATE && session.state()["tellsStories"].toFlag()) {
            usual.openingStory = stageTables::termsOf(copy.id).openingStory;
            usual.bossStory = stageTables::termsOf(copy.id).bossStory;
        }
    }
    return usual;
}

// Tries are checked before energy is taken, and are used only after the payment. A refusal at
// either step therefore costs nothing.
bool charge(Session& session, const CopyVo& copy, int times) {
    if (!stageTries::areLeft(session, copy, times) || !purse::pay(session, Currency::energy, copy.power * times))
        return false;
    stageTries::use(session, copy, times);
    return true;
}

bool admit(Session& session, const CopyVo& copy) {
    // Asks whether there is a rate at all, not whether it is above 0: an open stage that has never
    // been won has a rate of 0 and is let in.
    if (stages::rateOf(session, copy.id))
        return charge(session, copy, 1);
    session.refuse(hasTheLevelFor(session, copy.id)
                       ? "That stage is not open yet."
                       : "That stage needs level " + std::to_string(stageTables::termsOf(copy.id).needsLevel) + ".");
    return false;
}

// True for an ordinary stage whose next one is missing or lies in another area. Hidden stages and
// key mazes never end an area.
bool endsItsArea(const CopyVo& copy) {
    const CopyVo* next = stageTables::copy(stageTables::termsOf(copy.id).next);
    return copy.type == SceneType::COPY && copy.areaId != 0 && (!next || next->areaId != copy.areaId);
}

void keepProgress(Session& session, const fight::Run&, Result& result) {
    Kept<Progress> progress(session, "stages");
    Stage* stage = progress.find(result.copyId);
    if (!stage)
        return;
    // Compares with the rate from before this run, so it must stand above the update. The run that
    // first reaches full rate still earns this experience, and later ones do not.
    if (result.won && stage->rate < CopyVo::FULL_RATE)
        gatherAwards(result.rewards, {{AwardType::teamExperience, 0, tasks::experienceWithStage(result.copyId)}});
    // Saved before the rate is raised, or tellProgress could not see that the run has improved it.
    result.bestRate = stage->rate;
    stage->rate = std::max(stage->rate, result.rate);
    // Replaces the list rather than adding to it. plan has handed the run the boxes opened
    // earlier.
    stage->boxes = result.openedBoxes;
    // A won key maze adds 1, anything else adds 0.
    stage->floorsCleared += result.won && stage->isKeyMaze();
}

// The next stages open, and are told, with the pay.
void tellProgress(Session& session, const Result& result) {
    Kept<Progress> progress(session, "stages");
    Stage* stage = progress.find(result.copyId);
    if (!stage)
        return;
    // A run that is no better than the best so far changes nothing in the stage's entry, so it is
    // not told.
    if (result.rate > result.bestRate)
        tellChange(session, progress, *stage);
    if (result.won)
        tellFloor(session, *stage);
}

// Stages and key mazes share one set of rules. Where they differ, isKeyMaze decides.
constexpr runs::Kind::Rules searches{.plan = plan, .admit = admit, .decided = keepProgress, .fightType = stageFight};
const runs::Kind ordinaryStage(SceneType::COPY, searches), keyMaze(SceneType::YAOSHI, searches);

// The area's last stage is looked up only for a won stage fight, as the other conditions stop the
// check before the table is read.
const OnResultOffered endTheArea([](Session& session, SCMD2003& result) {
    if (result.a_fightType.value == stageFight && result.b_isWin.value == 1 &&
        endsItsArea(*stageTables::copy(result.n_awardCopyId.value)))
        OnAreaCleared::run(session);
});

const OnAwardPaid advance([](Session& session, const Result& result) {
    if (result.fightType == stageFight)
        tellProgress(session, result);
    // Runs after every paid award, not only after a stage fight. Opening first matters: what
    // tellLevelLimit then finds is held back by its level alone.
    openWhatIsDue(session);
    tellLevelLimit(session);
});

// A stage that was reached earlier but needed a higher level opens here, without another run.
const OnLevelsGained openTheNext([](Session& session, int, int) { openWhatIsDue(session); });

const Rule askStages(2001, [](Session& session, const Request&) {
    openWhatIsDue(session); // the tables may ask for less than when a lasting account came so far
    // Taken after openWhatIsDue, so that entryOf also finds the stages just opened.
    Kept<Progress> progress(session, "stages");
    SCMD2001 list;
    // Hidden stages get no entry of their own in this list, since entryOf has joined them to the
    // stages that lead to them.
    for (const Stage& stage : openStages(session))
        if (!stage.isHidden())
            list.a_copyList.push_back(progress.entryOf(stage));
    session.send(2001, list);
    for (const Stage& stage : openStages(session))
        tellFloor(session, stage);
});

const Rule askLevelLimit(2011, [](Session& session, const Request&) { tellLevelLimit(session); });

// Lists the open hidden stages. Each counts as searched only at full rate.
const Rule askHiddenStages(2008, [](Session& session, const Request&) {
    SCMD2008 list{1, 0, {}};
    for (const Stage& stage : openStages(session))
        if (stage.isHidden())
            list.c_hideList.push_back(
                {stage.id, stage.rate < CopyVo::FULL_RATE ? HideVo::STATE_NOT_SEARCH : HideVo::STATE_SERCHED,
                 stageTables::termsOf(stage.id).discover});
    session.send(2008, list);
});

const Rule sweep(2009, [](Session& session, const Request& request) {
    const auto asked = request.as<CCMD2009>();
    const CopyVo* copy = stageTables::copy(asked.a_sceneId.value);
    // Keeps the client's number within 1 to 5: 0 becomes 1, and 9 becomes 5.
    const int times = std::clamp(asked.c_times.value, 1, mostSweeps);
    // charge asks about the tries again. Asking here as well lets a lack of tries be refused
    // before the rate is looked at.
    if (!copy || copy->type != SceneType::COPY || !stageTries::areLeft(session, *copy, times))
        return;
    // A closed stage has no rate, which also differs from the full one, so it is refused here too.
    if (stages::rateOf(session, copy->id) != CopyVo::FULL_RATE)
        return session.refuse("Explore all of this stage before you sweep it.");
    if (charge(session, *copy, times))
        results::sweep(session, *copy, times);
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
    // Inserts in the place that keeps the list sorted by id: 7 goes between 5 and 9. Only the id
    // is given, so rate, floors and boxes start empty.
    const auto stage = progress.open.insert(std::ranges::upper_bound(progress.open, copyId, {}, &Stage::id), {copyId});
    tellChange(session, progress, *stage);
}

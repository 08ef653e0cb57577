/*
 * Finds the tutorial row that is due for an event and keeps the state of each row. Init loads the
 * account's file, gives a first state to rows the file does not know and retires what the account
 * has outgrown. The lookups differ only in trigger and condition and go through firstAwake, which
 * takes the first match in table order. Later changes of state pass through ChgGuideStat, which
 * also saves them.
 */
#include "guide/tutorial/NewerGuideModel.h"

#include "core/config/AccountInfo.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/saturated.h"
#include "engine/files/files.h"

#include <algorithm>

using namespace MGEvents;

namespace {

// Makes a condition that compares one column of a row with a value. Both are captured by copy, so
// it does not depend on the caller's variables.
auto with(int GuideConfigVo::*column, int value) {
    return [=](const GuideConfigVo& row) { return row.*column == value; };
}

} // namespace

NewerGuideModel::NewerGuideModel() : rows(&GuideConfigVo::readAll) {
    GameDispatcher::addNotify(EVENT_GAME_LOGINED_IN, {this, &NewerGuideModel::Init});
}

// States from the file win over the table's isValid: if the file knows rows 1 and 2 and the table
// has 1 to 3, only row 3 gets its first state here. ChgGuideStat saves even for an empty list, so
// the added rows reach the file too.
void NewerGuideModel::Init() {
    readProgress();
    for (const GuideConfigVo& row : rows.orNone())
        if (!stateOf(row.id))
            progress.states.push_back(
                {row.id, row.isValid ? GuideStatVo::GUIDE_STAT_AWAKE : GuideStatVo::GUIDE_STAT_SLEEP});
    ChgGuideStat(rowsOutgrown(), GuideStatVo::GUIDE_STAT_DEAD);
}

void NewerGuideModel::readProgress() try {
    path = GuideProgress::pathOf(AccountInfo::id);
    // Cleared before the read, so that a missing or failing file leaves a fresh start and not the
    // progress of the account before.
    progress = {};
    if (files::exists(path))
        progress = GuideProgress::decode(files::read(path));
} catch (const FileError& error) {
    SLOG::ERROR(std::string("the tutorial's progress is not read: ") + error.what());
}

void NewerGuideModel::write() const try { files::write(path, progress.encode()); } catch (const FileError& error) {
    SLOG::ERROR(std::string("the tutorial's progress is not saved: ") + error.what());
}

// Rows with the level trigger serve here to close others: an awake one with the value 10 that
// lists 4 and 5 retires both at level 10 or above, and neither at level 9. It stays awake itself
// unless its own id is listed.
std::vector<int> NewerGuideModel::rowsOutgrown() {
    std::vector<int> ids;
    for (const GuideConfigVo& row : rows.orNone())
        if (isAwake(row, GUIDE_TRIGGER_LEVEL_UP) && row.birthTriggerV <= AccountInfo::level)
            ids.insert(ids.end(), row.InvalidWho.begin(), row.InvalidWho.end());
    return ids;
}

// A sleeping row counts as unfinished. With no states at all the answer is true, and the
// controller then starts nothing.
bool NewerGuideModel::IsNewGuideFinished() const {
    return std::ranges::all_of(
        progress.states, [](const GuideStatVo& state) { return state.GuideStat == GuideStatVo::GUIDE_STAT_DEAD; });
}

const GuideConfigVo* NewerGuideModel::GetNextGuideByPanelKey(int key) {
    return firstAwake(GUIDE_TRIGGER_PanelOpen, with(&GuideConfigVo::birthTriggerV, key));
}

const GuideConfigVo* NewerGuideModel::GetNextGuideByCPanelKey(int key) {
    return firstAwake(GUIDE_TRIGGER_PanelClose, with(&GuideConfigVo::birthTriggerV, key));
}

const GuideConfigVo* NewerGuideModel::GetNext_TrgedByCopyOpen(int copyId) {
    return firstAwake(GUIDE_TRIGGER_COPY_OPENED, with(&GuideConfigVo::birthTriggerV, copyId));
}

const GuideConfigVo* NewerGuideModel::GetNext_TrgedByEnterCopy() {
    return firstAwake(GUIDE_TRIGGER_GUIDE_ENTER_COPY, [](const GuideConfigVo&) { return true; });
}

const GuideConfigVo* NewerGuideModel::GetNext_TrgedByBegin(int lastId) {
    return firstAwake(GUIDE_TRIGGER_GUIDE_START, with(&GuideConfigVo::lastId, lastId));
}

const GuideConfigVo* NewerGuideModel::GetNext_TrgedByEnd(int lastId) {
    return firstAwake(GUIDE_TRIGGER_GUIDE_ENDED, with(&GuideConfigVo::lastId, lastId));
}

const GuideConfigVo* NewerGuideModel::GetNextTypeCopyEnd() {
    // The comparison is not for equality: a row for the third result that was still asleep then is
    // found at the fifth, if it has been woken by that time.
    return firstAwake(GUIDE_TRIGGER_EndACopy,
                      [this](const GuideConfigVo& row) { return row.birthTriggerV <= progress.passedCopies; });
}

// Ids without a state are logged and passed over, and the file is written once after the whole
// list.
void NewerGuideModel::ChgGuideStat(const std::vector<int>& ids, int state) {
    for (const int id : ids) {
        GuideStatVo* known = stateOf(id);
        if (!known)
            SLOG::DEBUG("Can not find the vo 2");
        else if (known->GuideStat != GuideStatVo::GUIDE_STAT_DEAD)
            known->GuideStat = state;
    }
    write();
}

void NewerGuideModel::IncrPassedCopy() {
    // The sum is made in 64 bits, where one more than the largest int does not overflow, and only
    // then brought back to int. The lookup below must see the new count.
    progress.passedCopies = saturated(std::int64_t{progress.passedCopies} + 1);
    write();
    if (const GuideConfigVo* due = GetNextTypeCopyEnd())
        GameDispatcher::sendNotify(GUIDE_TRIGGER_ENDnCOPY, due);
}

// Of two records with one id the later counts.
GuideStatVo* NewerGuideModel::stateOf(int id) {
    // The pointer leads into the vector and goes stale when Init replaces or extends the states,
    // so it must not be kept.
    const auto found = std::ranges::find(progress.states.rbegin(), progress.states.rend(), id, &GuideStatVo::Id);
    return found == progress.states.rend() ? nullptr : &*found;
}

bool NewerGuideModel::isAwake(const GuideConfigVo& row, std::string_view trigger) {
    const GuideStatVo* state = stateOf(row.id); // none, if the table could not be read at the login
    return row.birthTrigger == trigger && state && state->GuideStat == GuideStatVo::GUIDE_STAT_AWAKE;
}

const GuideConfigVo* NewerGuideModel::firstAwake(std::string_view trigger,
                                                 const std::function<bool(const GuideConfigVo&)>& isDue) {
    for (const GuideConfigVo& row : rows.orNone())
        if (isAwake(row, trigger) && isDue(row))
            return &row;
    return nullptr;
}

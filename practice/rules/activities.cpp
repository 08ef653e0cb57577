/*
 * Merges the timed events of a file with the account's own changes and tells the client about
 * them. Each question builds the merged list anew through current(), so times like "$now+600"
 * count from that moment. Changes are stored under "changedActivities" by id, where null means
 * that the file's entry holds again.
 */
#include "practice/rules/activities.h"

#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/game/World.h"

namespace {

using ById = std::map<int, SCMD42Activity>;

ById current(Session& session) {
    static const auto& file = forever(new Value(dataFiles::read("activities.json")));
    ById all;
    for (const SCMD42Activity& activity : fromValue<List<SCMD42Activity>>(worldClock::stamped(file)))
        all[activity.a_id.value] = activity;
    for (const auto& [id, changed] : session.state()["changedActivities"].object())
        if (!changed.isNull())
            all[std::stoi(id)] = fromValue<SCMD42Activity>(changed);
    return all;
}

// One that nobody has named is over.
SCMD42Activity current(Session& session, int id) {
    // try_emplace keeps a known event and otherwise adds one with end time 0, which isOpen() takes
    // as over.
    return current(session).try_emplace(id, SCMD42Activity{.a_id = id}).first->second;
}

void change(Session& session, int id, Value times) {
    // Stored before sending, so the push carries the merged result, also after a restore.
    session.state().edit("changedActivities").set(std::to_string(id), std::move(times));
    session.send(4201, current(session, id));
}

void sendAll(Session& session) {
    SCMD4200 list;
    for (const auto& [id, activity] : current(session))
        if (activity.b_endTime != 0)
            list.a_activities.push_back(activity);
    session.send(4200, list);
}

const Rule ask(4200, [](Session& session, const Request&) { sendAll(session); });

const OnNewDay renew(sendAll);

} // namespace

bool activities::isOpen(Session& session, int id) {
    return current(session, id).b_endTime > worldClock::now();
}

bool activities::isRunning(Session& session, int id) {
    // It runs from its prepare time, inclusive, to its end time, exclusive.
    return current(session, id).e_prepareTime <= worldClock::now() && isOpen(session, id);
}

int activities::packPricePercent(Session& session) {
    constexpr int packPrices = 1;
    for (const Value& reply : session.world.answers["4210"].array())
        for (const Value& factor : reply["4210"]["a_list"].array())
            if (factor["a_type"].toInt() == packPrices)
                return factor["b_value"].toInt();
    // No matching factor means the full price.
    return 100;
}

void activities::set(Session& session, const SCMD42Activity& activity) {
    change(session, activity.a_id.value, toValue(activity));
}

void activities::end(Session& session, int id) {
    set(session, {.a_id = id});
}

void activities::withdrawAll(Session& session) {
    // The loop runs over a separate merged map, so the state may be edited meanwhile. The blank
    // events have end time 0, which sendAll() leaves out.
    for (const auto& [id, activity] : current(session))
        session.state().edit("changedActivities").set(std::to_string(id), toValue(SCMD42Activity{.a_id = id}));
}

void activities::restore(Session& session, int id) {
    change(session, id, nullptr);
}

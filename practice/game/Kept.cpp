/*
 * Loads a member of the account's state into a struct and writes back the fields that have
 * changed. The copy in `written` is what changes are measured against. Writing happens in the
 * destructor, or earlier on request.
 */
#include "practice/game/Kept.h"

#include "practice/game/Session.h"
#include "practice/game/World.h"
#include "practice/game/recordValues.h"
#include "practice/game/worldClock.h"

#include <algorithm>

namespace {

// Looks into nested objects, so one emptied text or list deep inside is enough. A number that
// falls to 0 does not count.
bool wasEmptied(const Value& before, const Value& now) {
    if (before.kind() == Value::Kind::Object)
        return std::ranges::any_of(before.object(),
                                   [&](const auto& field) { return wasEmptied(field.second, now[field.first]); });
    return now != before && (now == Value("") || now == Value(Value::Array()));
}

} // namespace

// The state file is read strictly, so that slips show. The account may come from a build with other fields.
KeptFields::KeptFields(Session& session, std::string_view member, FieldRef record, const Statement& statement)
    : session(session), member(member), record(record), statement(statement),
      exceptionsAtFirst(std::uncaught_exceptions()) {
    const Value start = session.world.startOf(session.realm(), member);
    if (start.isNull())
        throw std::invalid_argument("no state file holds " + this->member);
    fillFrom(worldClock::stamped(start), record);
    // Laid over the values of the state file, so the account's own fields win and those it lacks
    // keep their starting values.
    assignValue(record, session.state()[member]);
    written = toValue(FieldView(record));
}

KeptFields::~KeptFields() {
    // Compared with the count at the start, not with zero, so that one made while another
    // exception unwinds still writes.
    if (std::uncaught_exceptions() == exceptionsAtFirst)
        write();
}

void KeptFields::write() {
    Value fields = toValue(FieldView(record));
    const bool isNameless = !statement.expired();
    for (const auto& [name, value] : fields.object())
        if (value != written[name] && !(isNameless && wasEmptied(written[name], value)))
            session.state().edit(member).set(name, value);
    // The next write then stores only what has changed since this one.
    written = std::move(fields);
}

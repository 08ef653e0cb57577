#include "practice/game/Kept.h"

#include "practice/game/Session.h"
#include "practice/game/World.h"
#include "practice/game/recordValues.h"
#include "practice/game/worldClock.h"

// The state file is read strictly, so that slips show. The account may come from a build with other fields.
KeptFields::KeptFields(Session& session, std::string_view member, FieldRef record)
    : session(session), member(member), record(record), exceptionsAtFirst(std::uncaught_exceptions()) {
    const Value start = session.world.startOf(session.realm(), member);
    if (start.isNull())
        throw std::invalid_argument("no state file holds " + this->member);
    fillFrom(worldClock::stamped(start), record);
    assignValue(record, session.state()[member]);
    written = toValue(FieldView(record));
}

KeptFields::~KeptFields() {
    if (std::uncaught_exceptions() == exceptionsAtFirst)
        write();
}

void KeptFields::write() {
    Value fields = toValue(FieldView(record));
    for (const auto& [name, value] : fields.object())
        if (value != written[name])
            session.state().edit(member).set(name, value);
    written = std::move(fields);
}

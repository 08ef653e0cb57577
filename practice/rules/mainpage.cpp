// The news of a title.
#include "practice/game/Rule.h"

namespace {

// An account hears of its title once, when it first asks for the titles' ranks.
const Rule announceTitle(4803, [](Session& session, const Request&) {
    if (session.state()["hasNewTitle"].toFlag())
        session.answer("newTitle");
    session.state().set("hasNewTitle", false);
});

} // namespace

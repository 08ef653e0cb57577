// An account that has reported its rating is not invited again.
#include "net/records/rating.h"

#include "practice/game/Rule.h"
#include "practice/game/Session.h"

namespace {

const Rule report(4205, [](Session& session, const Request& request) {
    if (request.as<CCMD4205>().a_type.value == CCMD4205::RATED)
        session.state().set("ratingAnswer", 0);
});

} // namespace

// The timed events. Those of activities.json are open whenever one plays, since their times count from the moment of
// asking ("$now+259200", "$midnight"). A rule or a test can give one other times for its account.
#pragma once

#include "net/records/welfare.h"

class Session;

namespace activities {

bool isOpen(Session& session, int id); // not over, begun or not
bool isRunning(Session& session, int id);
int packPricePercent(Session& session); // what VIP and market packs cost now, as the client has been told

// Each is pushed to the client, and holds until `restore` or the account's next day.
void set(Session& session, const SCMD42Activity& activity);
void end(Session& session, int id);
void restore(Session& session, int id); // to what the file says

void withdrawAll(Session& session); // unpushed: the next list is empty

} // namespace activities

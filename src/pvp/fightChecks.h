// The checks before a request to fight, to be chained with `&&`: the first that fails shows its warning.
#pragma once

bool holdsOrWarns(bool condition, int warningText);
bool hasTeamOrWarns();

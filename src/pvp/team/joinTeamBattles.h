// Enters the team battles into the start-up and into the requests after a reconnection.
#pragma once

void joinTeamBattles();

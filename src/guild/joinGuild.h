// Enters the guild and its battle into the start-up.
#pragma once

void joinGuild();

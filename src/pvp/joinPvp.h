// Gives the rob battles and the arena their places in the start of the main screen.
#pragma once

void joinPvp();

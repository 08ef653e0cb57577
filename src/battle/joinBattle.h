// Gives the stage battles their places in the start-up, and answers what lower floors ask about stages.
#pragma once

void joinBattle();

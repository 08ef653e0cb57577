// Gives the stage pages and the boss trial their places in the main screen's start.
#pragma once

void joinStages();

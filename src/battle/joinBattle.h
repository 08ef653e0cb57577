// Answers what lower floors ask about stages, and names the screen of a run.
// src/features.cpp calls it once, before the login.
#pragma once

void joinBattle();

// The main screen's own places in the start-up, and what the login asks of it.
// src/features.cpp calls it once, before the login.
#pragma once

void joinHome();

// Earlier still: going to the background obeys the settings from the moment the game starts to load.
void provideSettings();

// Answers what the login asks about the screens of the game.
// src/features.cpp calls it once, before the login.
#pragma once

void joinHome();

// Answers how the foes of the hero hall look.
// src/features.cpp calls it once, before the login.
#pragma once

void joinHeroHall();

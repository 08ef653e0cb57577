// Answers what hero growth asks about awakenings.
// src/features.cpp calls it once, before the login.
#pragma once

void joinTreasures();

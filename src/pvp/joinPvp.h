// Answers what other rooms ask about the arena.
// src/features.cpp calls it once, before the login.
#pragma once

void joinPvp();

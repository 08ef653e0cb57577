// Answers what lower floors ask about the classes of the main heroes.
// src/features.cpp calls it once, before the login.
#pragma once

void joinHeroes();

// Answers what other rooms ask about the summons.
// src/features.cpp calls it once, before the login.
#pragma once

void joinSummon();

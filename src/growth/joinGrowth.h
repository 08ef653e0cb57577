// Answers what the roster asks about starring a hero up.
// src/features.cpp calls it once, before the login.
#pragma once

void joinGrowth();

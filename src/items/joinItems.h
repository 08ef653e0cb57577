// Answers what other rooms ask about items, prizes and energy.
// src/features.cpp calls it once, before the login.
#pragma once

void joinItems();

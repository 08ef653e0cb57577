// Answers what other rooms ask about the activities.
// src/features.cpp calls it once, before the login.
#pragma once

void joinWelfare();

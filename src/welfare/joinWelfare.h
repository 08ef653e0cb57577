// The welfare centre's places in the start-up, and what the tab table asks of its activities.
// src/features.cpp calls it once, before the login.
#pragma once

void joinWelfare();

// The activity registry's places in the start-up, and what the tab table asks of it.
// src/features.cpp calls it once, before the login.
#pragma once

void joinWelfare();

// The main screen's own places in the start-up, and what the login asks of it.
// src/features.cpp calls it once, before the login.
#pragma once

void joinHome();

// The task line's places in the start-up.
// src/features.cpp calls it once, before the login.
#pragma once

void fillTaskSlots();

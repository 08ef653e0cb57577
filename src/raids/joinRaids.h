// Says how raids end, and what the client does when a treasure hunt is running already.
// src/features.cpp calls it once, before the login.
#pragma once

void joinRaids();

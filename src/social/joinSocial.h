// Answers what other rooms ask about the achievements.
// src/features.cpp calls it once, before the login.
#pragma once

void joinSocial();

// Answers what other rooms ask about the guild.
// src/features.cpp calls it once, before the login.
#pragma once

void joinGuild();

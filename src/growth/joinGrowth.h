// Joins the growth of heroes to the game's start-up. Called once, before the first login.
#pragma once

void joinGrowth();

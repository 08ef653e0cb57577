// Enters the wishing pool, the magic crystal, the activeness, the card draw and the sign-in into the start-up.
#pragma once

void joinDailyRewards();

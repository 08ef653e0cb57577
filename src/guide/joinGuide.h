// Enters the tutorial, the stories and the game guide into the start-up.
#pragma once

// Before every other feature: the tutorial must hear of a logout before the windows close.
void joinGuide();

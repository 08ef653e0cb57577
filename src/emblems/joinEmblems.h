// Enters the controllers of emblems and gems into the start-up.
#pragma once

void joinEmblems();

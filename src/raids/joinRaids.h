// Enters the boss raids, the treasure cave and the treasure hunt into the start-up slots.
#pragma once

void joinRaids();

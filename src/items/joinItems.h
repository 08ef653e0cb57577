// Fills the start-up slots of the bag and the currencies, and answers what earlier rooms ask about items and energy.
// The game calls it at its start; a second call changes nothing.
#pragma once

void joinItems();

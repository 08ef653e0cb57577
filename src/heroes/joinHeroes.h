// Fills the start-up slots of the hero roster.
// The game calls it at its start; a second call changes nothing.
#pragma once

void joinHeroes();

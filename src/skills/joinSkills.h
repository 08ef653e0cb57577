// Fills the start-up slots of the skill training and the talents.
// The game calls it at its start; a second call changes nothing.
#pragma once

void joinSkills();

// Enters the village into the start-up slots.
#pragma once

void joinVillage();

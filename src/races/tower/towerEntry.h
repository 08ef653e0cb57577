// The way into a floor's fight: the question about its price, if it has one, and the checks.
#pragma once

void enterTowerFloor(int floorId);

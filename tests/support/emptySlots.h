// For tests that do without the features: every slot of the start-up and of a reconnection is filled with nothing.
#pragma once

void fillSlotsWithNothing();

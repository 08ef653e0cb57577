// Makes every feature's controller, so that each listens before anything is shown. The main view's controller runs it
// once; the order stands in startUpSlots.h.
#pragma once

void runControllerRegistry();

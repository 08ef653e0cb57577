// The one place that knows all features. The game calls it at its start, and so do the practice server and the tools.
// (Named so because the C library has a features.h of its own.)
#pragma once

// Enters every feature's records into the command map. A second call changes nothing.
void addFeatureRecords();

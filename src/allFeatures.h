// What the practice server and the tests need of features.cpp, the one place that knows all features.
// (Named so because the C library has a features.h of its own.)
#pragma once

// Enters every feature's records into the command map. A second call changes nothing.
void addFeatureRecords();

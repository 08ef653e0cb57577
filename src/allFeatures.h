// The one place that knows all features. The game calls it at its start, and so do the practice server and the tools.
// (Named so because the C library has a features.h of its own.)
#pragma once

// Enters every feature's records into the command map. A second call changes nothing.
void addFeatureRecords();

// Makes the login, logout and message controllers and opens the login screens. Once, when the UI kit has loaded and
// before any feature's controller is made: the message hub must be the first to hear the server's errors.
void startLogin();

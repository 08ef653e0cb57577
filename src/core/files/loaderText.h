// The words of the loaders' log lines, from the language table.
// A table that cannot be read gives the bare number: a log line must not stop a download that may bring a good one.
#pragma once

#include <string>

enum class LoaderText { Downloaded = 1132, Read = 1133, BadLevel = 1134, Busy = 1135, Starting = 1136, Idle = 1137 };

std::string loaderText(LoaderText text);

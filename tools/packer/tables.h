// Turns the sample's tables into those that the client reads. Texts, system values and styles
// are each merged from a folder with one file a feature.
#pragma once

#include "Output.h"

void packTables(const std::string& sample, Output& output);

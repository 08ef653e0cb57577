// What one reward icon shows: an item or a hero template, and how many.
#pragma once

#include "net/records/run.h"

using IconEntry = IdAndCount;

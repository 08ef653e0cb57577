// The key under which the tutorial knows a window that opens or closes: each mode of the hero picker has its own.
#pragma once

struct Event;

int windowKeyOf(const Event& notification);

// The curves along which a tween moves.
// Each leads from 0 to 1; `easeInBack` first draws back a little.
#pragma once

enum class Easing { linear, easeIn, easeOut, easeInBack, easeOutIn };

double ease(Easing easing, double ratio);

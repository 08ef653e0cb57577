// What tips and reward pop-ups have in common on the screen.
#pragma once

#include "ui/view/centring.h"

class BaseView;

// The words of a tip come from anywhere and may be of any length: the view's labels make room by shrinking them.
void shrinkLongTexts(const BaseView& view);

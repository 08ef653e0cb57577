// The active combos of a line-up. Neighbouring buttons overlap by their clear margins.
#pragma once

#include "heroes/lineup/YLMateBtn.h"
#include "ui/virtual/QVList.h"

class YLMateBtnList : public QVList<const MercComboVo*, YLMateBtn> {
public:
    YLMateBtnList() : QVList({.ItemWidth = 167, .ItemHeight = 69, .PageSize = 7, .RowSpace = -8, .ColSpace = 0}) {}
};

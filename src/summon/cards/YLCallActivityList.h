// The prizes of a race, four in view.
#pragma once

#include "summon/cards/YLCallActivityItem.h"
#include "ui/virtual/QVList.h"

class YLCallActivityList : public QVList<Prize, YLCallActivityItem> {
public:
    YLCallActivityList() : QVList({.ItemWidth = 596, .ItemHeight = 110, .PageSize = 4, .RowSpace = 0}) {}
};

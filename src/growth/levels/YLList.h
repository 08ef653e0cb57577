// The column of cards beside the hero that grows: four in view.
#pragma once

#include "growth/levels/YLCard.h"
#include "ui/virtual/QVList.h"

class YLList : public QVList<MercBaseInfo, YLCard> {
public:
    static constexpr int cardsInView = 4;

    YLList() : QVList({.ItemWidth = 301, .ItemHeight = 126, .PageSize = cardsInView, .RowSpace = -3, .ColSpace = 0}) {}
};

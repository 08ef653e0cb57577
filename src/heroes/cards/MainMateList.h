// The pager that shows one team strip at a time; its items are its cells.
// Made by `make` in place of its placeholder.
#pragma once

#include "heroes/cards/TeamStrip.h"
#include "ui/lists/SimpleList.h"

class MainMateList : public SimpleList<Ref<TeamStrip>, TeamStrip> {
public:
    explicit MainMateList(Ref<DisplayObject> placeholder)
        : SimpleList({.grid = {.rowSide = 187, .colSide = 580, .colGap = 40},
                      .direction = ScrollDirection::horizontal,
                      .isTween = true,
                      .isShowScrollBar = false},
                     std::move(placeholder)) {}
};

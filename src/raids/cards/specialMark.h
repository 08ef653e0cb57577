// The mark of a special boss among the discovered ones.
#pragma once

#include "net/records/bossRaids.h"
#include "ui/widgets/BitmapEx.h"

inline void showSpecialMark(BitmapEx& mark, Int8 bossType) {
    mark.autoSearchTexture("mainpage_icon_tsboss", "main");
    mark.setVisible(bossType.value == SCMD2207Node::SPECIAL);
}

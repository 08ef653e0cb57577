/*
 * Packs a day's rewards without gaps and reads them by position from 1.
 */
#include "welfare/signIn/LoginAwardVo.h"

std::vector<DayPart> LoginAwardVo::parts() const {
    std::vector<DayPart> all{{goldId, goldNum}};
    if (diamondNum > 0)
        all.push_back({diamond, diamondNum});
    else if (crystalNum > 0)
        all.push_back({crystalItem, crystalNum});
    // With neither diamonds nor crystals the item moves up to position 2.
    if (goodsId != 0)
        all.push_back({goodsId, goodsNum});
    return all;
}

const DayPart* DWItemVo::partAt(int position) const {
    return position >= 1 && position <= std::ssize(goods) ? &goods[position - 1] : nullptr;
}

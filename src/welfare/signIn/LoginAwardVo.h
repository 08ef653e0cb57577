// One day of the sign-in: its row of "login_award.xml", and the record that the screens draw.
#pragma once

#include "core/fields/record.h"

#include <vector>

struct DayPart {
    int id = 0; // an item; the currencies have item rows too
    int num = 0;

    bool operator==(const DayPart&) const = default;
};

struct LoginAwardVo {
    static constexpr int crystalItem = 531, diamondItem = 532;

    std::vector<DayPart> parts() const; // gold; then diamonds or else crystals, if any; then the item, if any

    int turn = 0;
    int id = 0; // the day
    int goodsId = 0, goodsNum = 0;
    int goldId = 0, goldNum = 0;
    int diamond = 0, diamondNum = 0;
    int crystalNum = 0;
    int blick = 0; // its highlight ring, or 0
    int showDiamond = 0;
};
BOOST_DESCRIBE_STRUCT(LoginAwardVo, (),
                      (turn, id, goodsId, goodsNum, goldId, goldNum, diamond, diamondNum, crystalNum, blick,
                       showDiamond))

struct DWItemVo {
    const DayPart* partAt(int position) const; // from 1; null for one that the day lacks

    int dayTh = 0;
    bool isGone = false, canGet = false; // claimed, claimable; with neither it is still to come
    int blick = 0;
    bool showDiamond = false; // the calendar shows diamonds in the item's place
    std::vector<DayPart> goods;
};

// The eight tabs of the ranking race, in the order of the tab bar. A tab exists until its activity ends.
#pragma once

#include "core/display/PopKey.h"

struct RaceTab {
    enum class Rows {
        claimed,     // the player meets a row's condition and claims its prize
        leadToRanks, // the prizes go by a standing ranking
        nameLeaders, // the same, and the server tells who leads
    };

    int biaoQianId; // its number on the wire
    int activityId;
    int key;
    int captionText;
    Rows rows = Rows::claimed;
    int rankKey = 0; // the tab of that ranking
};

inline constexpr RaceTab raceTabs[] = {
    {1, 43, PopKey::CHONG_BANG_LV, 1193},
    {2, 43, PopKey::CHONG_BANG_FIGHT_POINT, 1194},
    {3, 43, PopKey::CHONG_BANG_ROB, 1293},
    {4, 43, PopKey::CHONG_BANG_COPY, 1195},
    {5, 75, PopKey::CHONG_BANG_LD, 1713, RaceTab::Rows::leadToRanks, PopKey::UI_RANK_PERSON},
    {6, 76, PopKey::CHONG_BANG_YL, 1714, RaceTab::Rows::leadToRanks, PopKey::UI_RANK_YL},
    {7, 74, PopKey::CHONG_BANG_ZL, 1715, RaceTab::Rows::leadToRanks, PopKey::UI_RANK_FP},
    {8, 77, PopKey::CHONG_BANG_GH, 1716, RaceTab::Rows::nameLeaders, PopKey::UI_RANK_GUILD},
};

// Some tables name gold, crystals and diamonds by their item rows.
#pragma once

#include "practice/rules/rewards.h"

inline Reward rewardOfItem(int itemId, int count) {
    switch (itemId) {
    case 530: return {AwardType::gold, 0, count};
    case 531: return {AwardType::crystals, 0, count};
    case 532: return {AwardType::diamonds, 0, count};
    default: return {AwardType::item, itemId, count};
    }
}

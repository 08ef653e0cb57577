/*
 * Picks the advice out of two tables: the shortcuts whose range holds the player's level, and one
 * tip by chance.
 */
#include "stages/result/StrongAwakeManager.h"

#include "core/config/AccountInfo.h"
#include "core/tables/optionalTable.h"
#include "engine/base/chance.h"

StrongAwakeManager::StrongAwakeManager()
    : buttons([] { return readOptionalTable<StrongAwakeBtnVo>("strong_awake_btn.xml"); }),
      tips([] { return readOptionalTable<StrongAwakeTipVo>("strong_awake_tips.xml"); }) {}

std::vector<StrongAwakeBtnVo> StrongAwakeManager::getBtnsDepenByLevel() const {
    // A copy, so the table keeps its rows. Both ends of a range count: a row for 10 to 20 stays at
    // level 20 and goes at 21.
    std::vector<StrongAwakeBtnVo> fitting = *buttons;
    std::erase_if(fitting, [](const StrongAwakeBtnVo& row) {
        return AccountInfo::level < row.minLv || AccountInfo::level > row.maxLv;
    });
    return fitting;
}

StrongAwakeTipVo StrongAwakeManager::getRandomTip() const {
    return tips->empty() ? StrongAwakeTipVo() : (*tips)[chance::below(tips->size())];
}

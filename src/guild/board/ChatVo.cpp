/*
 * Words a line's age, with one set of texts for the world chat and another for the board.
 */
#include "guild/board/ChatVo.h"

#include "core/time/TimeUtil.h"

namespace {

constexpr TimeUtil::AgeTexts boardAges{1159, 1160}, worldAges{782, 783};

} // namespace

std::string ChatVo::timeStr() const {
    return TimeUtil::getAge(time, isWorldLine ? worldAges : boardAges);
}

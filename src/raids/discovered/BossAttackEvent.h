// The notifications about the discovered bosses. None has a payload.
#pragma once

#include <string_view>

namespace BossAttackEvent {

constexpr std::string_view BOSS_ATTACK_LIST_CHANGE = "BOSSATTACKEVENT_BOSS_ATTACK_LIST_CHANGE";
constexpr std::string_view BOSS_ATTACK_CD_CHANGE = "BOSSATTACKEVENT_BOSS_ATTACK_CD_CHANGE";

} // namespace BossAttackEvent

// The codex's commands, the series of its combos, and the groups by which its filters sort a bonus.
#pragma once

#include <cstdint>
#include <string>

namespace TuJianCmd {

constexpr int getTuJianListCmd = 3000, updateTuJianItem = 3001, getBaseInfoCmd = 1504;

enum Series { XI_LIE_TYPE_ALL, XI_LIE_TYPE_JU_REN, XI_LIE_TYPE_YONG_ZHE, XI_LIE_TYPE_BEI_OU, XI_LIE_TYPE_DA_LUAN_DOU };
enum Group { everyBonus, attack, defence, health, otherBonus, groupCount };

constexpr std::uint32_t uncollectedColor = 0xAAAAAA;

// A number that is no series or group has an empty name, is white and holds nothing.
std::string getXiLieTypeStr(int series);
std::uint32_t getXiLieTypeColor(int series);
std::string getArrtiTypeDes(int group);
bool isInGroup(std::string_view attributeKey, int group);

} // namespace TuJianCmd

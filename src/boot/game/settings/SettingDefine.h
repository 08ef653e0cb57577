// The keys and values of the player's settings, and where their two files lie in the external storage folder.
// Constants; only SettingManager touches the files.
#pragma once

#include <array>
#include <string>

namespace SettingDefine {

constexpr std::string_view MUSIC = "v";
constexpr std::string_view SOUND_EFFECTS = "ve";
constexpr std::string_view REMINDERS = "t";
constexpr std::string_view SKILL_EFFECTS = "jn";
constexpr std::string_view ULTIMATE_SHOW = "ay";
constexpr std::string_view HALL_DIFFICULTY = "yld"; // 1 to 3
constexpr std::string_view HEAD_ID = "headId";

// A key's position is the offset of its byte in the device's file.
[[maybe_unused]] constexpr std::array K_VALUES{MUSIC,         SOUND_EFFECTS, REMINDERS,
                                               SKILL_EFFECTS, ULTIMATE_SHOW, HALL_DIFFICULTY};
[[maybe_unused]] constexpr std::array OBJECT_KEYS{HEAD_ID};

constexpr int STATE_SELECT = 1, STATE_UNSELECT = -1; // a reader takes anything above 0 as on

constexpr std::string_view SODIR = "settingData/";
constexpr std::string_view SOPATH = "settingData/set.d";
std::string SOBJPATH(); // of the account that is logged in

} // namespace SettingDefine

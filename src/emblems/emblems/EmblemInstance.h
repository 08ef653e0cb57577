// What the screens of emblems, fairies, treasures and runes share by name.
#pragma once

#include <string_view>

namespace EmblemInstance {

// The slot modes: under which key of `EmblemMgr::select_dic` a screen keeps its ticked item.
constexpr int EMBLEM_ITEM_WEAR = 1;
constexpr int EMBLEM_ITEM_STRONG = 2;
constexpr int EMBLEM_ITEM_ADVANCE = 3;
constexpr int EMBLEM_ITEM_UPSTAR = 4;
constexpr int EMBLEM_ITEM_FAIRY_WEAR = 5;
constexpr int EMBLEM_ITEM_FAIRY_UPLV = 6;
constexpr int EMBLEM_ITEM_TREASURE_WASH = 7;
constexpr int EMBLEM_ITEM_RUNE_WEAR = 8; // unused: both rune screens keep theirs under the next
constexpr int EMBLEM_ITEM_RUNE = 9;

// A notification with a `bool`, true for a success. It also ends the feeding and the washing of a treasure.
// `EmblemMgr::workedOn` is what it is about: the player may have chosen another meanwhile.
constexpr std::string_view EMBLEM_ITEM_ADVANCE_RESULT = "EMBLEM_ITEM_ADVANCE_RESULT";

} // namespace EmblemInstance

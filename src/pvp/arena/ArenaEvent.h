// What `ArenaManager` announces, on itself.
#pragma once

#include <string_view>

namespace ArenaEvent {

constexpr std::string_view ARENA_CHALLENGE_LIST_UPDATE = "arena_challenge_list_update";
constexpr std::string_view ARENA_PERSON_RANK_LIST_UPDATE = "arena_person_rank_list_update";
constexpr std::string_view ARENA_SERVER_RANK_LIST_UPDATE = "arena_server_rank_list_update";
constexpr std::string_view ARENA_RECORD_LIST_UPDATE = "arena_record_list_update";

// Another player's count of supports, which the person ranking holds by then.
constexpr std::string_view ARENA_PERSON_RANK_BEEN_SUPPORT_NUMS_UPDATE = "arena_person_rank_been_support_nums_update";

// My own figures: all of them, or one.
constexpr std::string_view ARENA_STANDING_UPDATE = "arena_standing_update";
constexpr std::string_view ARENA_BEEN_SUPPORT_NUMS_UPDATE = "arena_been_support_nums_update";
constexpr std::string_view ARENA_HAS_SUPPORT_NUMS_UPDATE = "arena_has_support_nums_update";
constexpr std::string_view ARENA_PERSON_RANK_UPDATE = "arena_person_rank_update";
constexpr std::string_view ARENA_SERVER_RANK_UPDATE = "arena_server_rank_update";

} // namespace ArenaEvent

// What holds for rooms of two players, in the team battles and in the hero hall alike.
// A `Room` is an entry of either's list; its id is `a_roomId`.
#pragma once

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <string>
#include <vector>

namespace roomRules {

constexpr int seats = 2;

std::string numberOf(int roomId);           // its last three digits
std::string doneToday(int done, int limit); // "2/5", and never beyond the limit
int countdownEnd(int lengthValue);          // from now, in server seconds; its length is that system value
int wholePercent(double share);             // cut, but not for the inexactness of a sum

template <class Room>
Room* find(std::vector<Room>& rooms, int id) {
    const auto found = std::ranges::find(rooms, id, &Room::a_roomId);
    return found == rooms.end() ? nullptr : &*found;
}

// A room that is held keeps its place; the others go to the end.
template <class Room>
void merge(std::vector<Room>& held, const std::vector<Room>& pushed) {
    for (const Room& room : pushed)
        if (Room* known = find(held, room.a_roomId))
            *known = room;
        else
            held.push_back(room);
}

template <class Room>
bool hasFreeSeat(const std::vector<Room>& rooms, int id, auto Room::*players) {
    const auto room = std::ranges::find(rooms, id, &Room::a_roomId);
    return room != rooms.end() && ((*room).*players).value < seats;
}

template <class Room>
void sortNewestFirst(std::vector<Room>& rooms) {
    std::ranges::stable_sort(rooms, std::greater{}, &Room::a_roomId);
}

template <class Room>
std::vector<Room> withCaptain(std::vector<Room> rooms, std::string Room::*captain, std::string_view partOfName) {
    std::erase_if(rooms, [&](const Room& room) { return (room.*captain).find(partOfName) == std::string::npos; });
    return rooms;
}

// The room with a free seat whose measure is nearest to `own`; of equals the later one. Null when all are full.
template <class Room>
const Room* nearestOpen(const std::vector<Room>& rooms, auto Room::*players, auto measureOf, std::int64_t own) {
    const auto distance = [&](const Room& room) { return std::abs(measureOf(room) - own); };
    const Room* nearest = nullptr;
    for (const Room& room : rooms)
        if ((room.*players).value < seats && (!nearest || distance(room) <= distance(*nearest)))
            nearest = &room;
    return nearest;
}

} // namespace roomRules

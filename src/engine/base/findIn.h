// The value that a map holds under a key, or null.
// The pointer lasts as long as the map keeps that entry.
#pragma once

template <class Map, class Key>
auto* findIn(Map& map, const Key& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

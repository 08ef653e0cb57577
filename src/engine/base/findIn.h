// What a map holds under a key.
#pragma once

// A pointer to it, or null. It lasts as long as the map keeps that entry.
template <class Map, class Key>
auto* findIn(Map& map, const Key& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

// A copy, or an empty value: null, 0.
template <class Map, class Key>
typename Map::mapped_type valueIn(const Map& map, const Key& key) {
    const auto* found = findIn(map, key);
    return found ? *found : typename Map::mapped_type();
}

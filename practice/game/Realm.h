// The three open servers of the list. Each starts its accounts at another point of the game.
#pragma once

// By their ids in web/servers.json. The client leads a first login to the highest id below 2000.
enum class Realm { level18 = 4, newPlayer = 5, veteran = 2001 };

// A server that is none of the three starts its accounts as the level-18 realm does.
constexpr Realm realmOf(int serverId) {
    const auto realm = static_cast<Realm>(serverId);
    return realm == Realm::newPlayer || realm == Realm::veteran ? realm : Realm::level18;
}

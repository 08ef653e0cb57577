// What the practice game server knows, and owns for its whole run: the answers, what an account starts with in each
// realm, and the accounts. The first two come from the files in answers/ and state/.
#pragma once

#include "engine/data/Value.h"
#include "practice/game/Realm.h"

#include <any>
#include <typeindex>

struct World {
    World();

    // An account's name is its server's id, a slash and the uid of its login.
    static Realm realmOfAccount(std::string_view account);
    Value& stateOf(const std::string& account); // its realm's start at first

    Value startOf(Realm realm) const;
    Value startOf(Realm realm, std::string_view member) const;
    void startWith(std::string_view member, Value value); // in every realm

    void renewDaily(Realm realm, Value& state) const; // sets what the files list under "@daily" back to its start

    Value answers;      // lists of replies, by command number or by name
    Value initialState; // of the level-18 realm, and of the others wherever their files say nothing else
    std::map<std::string, Value> accounts;
    std::map<std::string, std::map<std::type_index, std::any>> memories; // by account; no file keeps them

private:
    void addStateFile(const Value& file);

    std::map<Realm, Value> differences;
    std::vector<std::string> dailyPaths;
};

#include "practice/game/World.h"

#include "practice/dataFiles.h"

#include <algorithm>
#include <stdexcept>

World::World() {
    for (const Value& file : dataFiles::readFolder("answers"))
        for (const auto& [key, replies] : file.object())
            std::ranges::copy(replies.array(), std::back_inserter(answers.edit(key).editArray()));

    for (const Value& file : dataFiles::readFolder("state")) {
        for (const auto& [key, value] : file.object()) {
            if (initialState.find(key))
                throw std::invalid_argument("two state files hold " + key);
            initialState.set(key, value);
        }
    }
}

Value& World::stateOf(const std::string& account) {
    return accounts.try_emplace(account, initialState).first->second;
}

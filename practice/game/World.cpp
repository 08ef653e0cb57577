/*
 * Reads the answers and state files and derives the accounts' states from them. Each state file is
 * split into a common start, the differences of two realms and the paths of daily values.
 * startOf() lays a realm's differences over the common start. stateOf() creates an account from
 * that on first use, and renewDaily() copies the daily values from the same source, so both follow
 * a change made by startWith().
 */
#include "practice/game/World.h"

#include "practice/dataFiles.h"
#include "practice/game/valuePaths.h"
#include "practice/game/worldClock.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

namespace {

constexpr std::string_view dailyKey = "@daily";
constexpr std::pair<std::string_view, Realm> realmKeys[] = {{"@newPlayer", Realm::newPlayer},
                                                            {"@veteran", Realm::veteran}};

Value without(const Value& object, std::string_view key) {
    Value::Object members = object.object();
    std::erase_if(members, [&](const auto& member) { return member.first == key; });
    return members;
}

// Declared ahead because the two functions call each other: an element found by its key is itself
// patched.
Value patched(Value value, const Value& patch);

// Each entry changes the element that agrees with it in the key, or else is appended.
Value patchedBy(std::string_view key, Value::Array elements, const Value::Array& entries) {
    // With "@by" "id", the entry {"id": 2, "n": 5} turns {"id": 2, "n": 3} into n = 5 and leaves
    // id 1 alone; an entry with id 7 is appended. Later entries also see the elements appended
    // before them.
    for (const Value& entry : entries) {
        const auto same = std::ranges::find_if(elements, [&](const Value& other) { return other[key] == entry[key]; });
        if (same == elements.end())
            elements.push_back(entry);
        else
            *same = patched(*same, entry);
    }
    return elements;
}

// Objects merge member by member, where null takes a member away; anything else replaces.
Value patched(Value value, const Value& patch) {
    // Checked first, since such a patch is an object too and would otherwise replace the array.
    if (const Value* key = patch.find("@by"))
        return patchedBy(key->toText(), value.array(), patch["@entries"].array());
    if (value.kind() != Value::Kind::Object || patch.kind() != Value::Kind::Object)
        return patch;
    for (const auto& [key, member] : patch.object()) {
        if (member.isNull())
            value = without(value, key);
        else
            value.set(key, patched(value[key], member));
    }
    return value;
}

} // namespace

World::World() {
    // Files that share a key add to one list, in the order in which the folder is read.
    for (const Value& file : dataFiles::readFolder("answers"))
        for (const auto& [key, replies] : file.object())
            std::ranges::copy(replies.array(), std::back_inserter(answers.edit(key).editArray()));

    for (const Value& file : dataFiles::readFolder("state"))
        addStateFile(file);
}

void World::addStateFile(const Value& file) {
    // `common` loses the daily list and then each realm's part; what is left is the start that all
    // realms share.
    Value common = without(file, dailyKey);
    for (const auto& [realmKey, realm] : realmKeys) {
        common = without(common, realmKey);
        for (const auto& [key, value] : file[realmKey].object()) {
            // A realm may only change what the same file sets up, so a misspelt key shows at the
            // start of the program.
            if (!file.find(key))
                throw std::invalid_argument(std::string(realmKey) + " changes " + key + ", which its file lacks");
            differences[realm].set(key, value);
        }
    }
    for (const auto& [key, value] : common.object()) {
        // The known "@" keys are gone by now, so whatever still begins with "@" is a mistake.
        if (key.starts_with('@'))
            throw std::invalid_argument("a state file has no use for " + key);
        if (initialState.find(key))
            throw std::invalid_argument("two state files hold " + key);
        initialState.set(key, value);
    }
    for (const Value& path : file[dailyKey].array()) {
        // Checked against the common start; a realm may still take the member away, which
        // renewDaily() allows for.
        if (!memberAt(common, path.toText()))
            throw std::invalid_argument("@daily names " + path.toText() + ", which its file lacks");
        dailyPaths.push_back(path.toText());
    }
}

Realm World::realmOfAccount(std::string_view account) {
    int serverId = 0;
    // Reading stops at the slash: "5/812" gives 5, the new-player realm. A name without a leading
    // number leaves 0, which realmOf() turns into the level-18 realm.
    std::from_chars(account.data(), account.data() + account.size(), serverId);
    return realmOf(serverId);
}

// The reference stays good while other accounts are added, as a map does not move its entries.
// Only a new account is stamped here.
Value& World::stateOf(const std::string& account) {
    const auto [entry, isNew] = accounts.try_emplace(account);
    if (isNew)
        entry->second = worldClock::stamped(startOf(realmOfAccount(account)));
    return entry->second;
}

Value World::startOf(Realm realm) const {
    const auto found = differences.find(realm);
    return found == differences.end() ? initialState : patched(initialState, found->second);
}

// Patches the one member instead of the whole start. A member that the realm takes away comes back
// as null.
Value World::startOf(Realm realm, std::string_view member) const {
    const auto found = differences.find(realm);
    const Value* patch = found == differences.end() ? nullptr : found->second.find(member);
    return patch ? patched(initialState[member], *patch) : initialState[member];
}

void World::startWith(std::string_view member, Value value) {
    initialState.set(member, std::move(value));
    // Without this, a realm's old difference would still be laid over the new value. Accounts that
    // exist already keep their state.
    for (auto& [realm, patch] : differences)
        patch = without(patch, member);
}

void World::renewDaily(Realm realm, Value& state) const {
    // The start is kept unstamped, so each renewal stamps the daily values afresh.
    const Value start = startOf(realm);
    for (const std::string& path : dailyPaths)
        if (const Value* first = memberAt(start, path))
            editAt(state, path) = worldClock::stamped(*first);
}

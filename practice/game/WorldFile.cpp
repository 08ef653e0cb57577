/*
 * Loads the accounts when constructed, then compares them with the last saved copy at each turn of
 * a timer and writes the file when they differ. contents() and restore() are counterparts: one
 * leaves out members that equal the realm's start, the other lays the rest over that start.
 * `mayWrite` guards a file whose accounts were not taken over: it is false when the claim is
 * refused, the file cannot be read or a damaged one cannot be moved away.
 */
#include "practice/game/WorldFile.h"

#include "engine/files/files.h"
#include "practice/game/World.h"

#include <algorithm>
#include <cstdio>

namespace {

constexpr Millis betweenSaves = 500;

bool isObject(const Value& value) {
    return value.kind() == Value::Kind::Object;
}

bool isWorld(const Value& file) {
    const Value& accounts = file["accounts"];
    return isObject(accounts) && std::ranges::all_of(accounts.object(), isObject, &Value::Object::value_type::second);
}

// Tells only objects, arrays and all else apart: 3 and "3" have one shape, {} and [] do not.
bool haveOneShape(const Value& first, const Value& second) {
    const auto isArray = [](const Value& value) { return value.kind() == Value::Kind::Array; };
    return isObject(first) == isObject(second) && isArray(first) == isArray(second);
}

} // namespace

// The claim uses the member `path`, as the parameter has been moved from. The members' order of
// declaration matters here: path, claim, mayWrite.
WorldFile::WorldFile(World& world, std::string path, Handler<const std::string&> report)
    : world(world), path(std::move(path)), report(std::move(report)), claim(this->path + ".lock"),
      mayWrite(!claim.refused()) {
    if (!mayWrite)
        this->report("Another practice server keeps " + this->path + ". What is played here will not be saved.");
    load();
    // Copied after loading, so the first save finds no difference and leaves the file as it is
    // until something changes.
    saved = world.accounts;
    saveAndGoOn();
}

WorldFile::~WorldFile() {
    // Catches changes made since the timer's last turn.
    save();
}

void WorldFile::load() {
    if (!files::exists(path))
        return;
    const std::optional<Bytes> bytes = files::tryRead(path);
    if (!bytes) {
        // A write would replace accounts that may still be in the file.
        mayWrite = false;
        return report(path + " cannot be read. The world starts afresh and will not be saved.");
    }
    const std::optional<Value> file = Value::fromJson(asText(*bytes));
    if (!file || !isWorld(*file))
        return setAside();
    for (const auto& [account, changes] : (*file)["accounts"].object())
        restore(account, changes);
}

void WorldFile::restore(const std::string& account, const Value& changes) {
    // Creates the account with its realm's start, which the saved members then replace one by one.
    Value& state = world.stateOf(account);
    for (const auto& [key, value] : changes.object()) {
        if (!state.find(key) || haveOneShape(state[key], value))
            state.set(key, value);
        else
            report("\"" + key + "\" of " + account + " has another form than this build's, and starts afresh.");
    }
}

void WorldFile::setAside() {
    std::string aside = path + ".damaged";
    // Tries ".damaged", ".damaged2", ".damaged3" and so on, so that earlier copies stay.
    for (int number = 2; files::exists(aside); ++number)
        aside = path + ".damaged" + std::to_string(number);
    // Without the claim the rename is not even tried, for the file is another server's.
    mayWrite = mayWrite && std::rename(path.c_str(), aside.c_str()) == 0;
    report(path + " is damaged. The world starts afresh" +
           (mayWrite ? "; the old file is now " + aside + "." : " and will not be saved."));
}

void WorldFile::saveAndGoOn() {
    save();
    timer.start(betweenSaves, {this, &WorldFile::saveAndGoOn});
}

void WorldFile::save() {
    if (!mayWrite || world.accounts == saved)
        return;
    try {
        files::write(path, asBytes(contents().toJson(2) + "\n"));
        // Reached only after a successful write. A failed one leaves the old copy, so the next
        // turn tries again.
        saved = world.accounts;
        if (std::exchange(lastWriteFailed, false))
            report("The world is being saved again.");
    } catch (const FileError& error) {
        // The flag makes a run of failures report once, and its end once.
        if (!std::exchange(lastWriteFailed, true))
            report(std::string("The world cannot be saved for now: ") + error.what());
    }
}

Value WorldFile::contents() const {
    Value::Object accounts;
    for (const auto& [account, state] : world.accounts) {
        const Value start = world.startOf(World::realmOfAccount(account));
        Value::Object changes = state.object();
        // Compares whole members: one changed number inside an object saves the entire object. The
        // start is unstamped, so a value that stamping altered is saved too.
        std::erase_if(changes, [&](const auto& member) { return member.second == start[member.first]; });
        accounts.emplace_back(account, std::move(changes));
    }
    return Value::Object{{"accounts", std::move(accounts)}};
}

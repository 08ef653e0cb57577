/*
 * Finds the entry that a module path stands for and runs it. An entry linked into the program
 * comes first; otherwise the bytes must pass the check before `foreignCode` loads them. Linking
 * and loading meet in the name that `nameOf` makes, so an entry has to be linked in before the
 * load that should find it.
 */
#include "engine/modules/Modules.h"

#include "engine/base/singleton.h"
#include "engine/modules/foreignCode.h"

#include <filesystem>

namespace {

std::string nameOf(std::string_view path) {
    // "Assets/GameShell.so" and "GameShell" both give "GameShell".
    return std::filesystem::path(path).stem().string();
}

} // namespace

Modules& Modules::getInstance() {
    static auto& instance = forever(new Modules);
    return instance;
}

bool Modules::comeAsFiles() {
    return foreignCode::allowed;
}

void Modules::trust(ByteView publicKey) {
    trustedKey.assign(publicKey.begin(), publicKey.end());
}

bool Modules::check(ByteView bytes) const {
    return foreignCode::isSigned(bytes, trustedKey);
}

ModuleRoot Modules::load(std::string_view path, ByteView bytes, Scope scope) {
    const std::string name = nameOf(path);
    ModuleRoot root;
    // The bytes of a linked module are not looked at, so they may be empty.
    if (const auto linked = linkedIn.find(name); linked != linkedIn.end())
        linked->second(root);
    else if (check(bytes))
        foreignCode::load(name, bytes, scope)(root);
    else
        throw ModuleError("the signature of " + name + " does not match");
    return root;
}

void Modules::linkIn(std::string_view name, ModuleEntry entry) {
    linkedIn[nameOf(name)] = entry;
}

bool Modules::isLinkedIn(std::string_view path) const {
    return isModuleFile(path) && linkedIn.contains(nameOf(path));
}

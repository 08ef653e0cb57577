// Runs the code modules that an update can replace, and only those signed with the key that the loader hands in.
// One for the process. A module is never unloaded: callbacks and virtual tables outlive its objects.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/EventDispatcher.h"

#include <map>
#include <stdexcept>

// The module "Assets/GameShell.so" defines `extern "C" void enterGameShell(ModuleRoot& root)`, which runs at each
// load. It sets the root to the object that its loader talks to, if it has one.
using ModuleRoot = Ref<EventDispatcher>;
using ModuleEntry = void (*)(ModuleRoot& root);

struct ModuleError : std::runtime_error {
    using runtime_error::runtime_error;
};

class Modules {
public:
    // Later modules find the symbols of a global one. A module that may be replaced in this run has to stay local,
    // or its successor would run its code.
    enum class Scope { Local, Global };

    static constexpr const char* extension = ".so";

    static Modules& getInstance();
    static bool isModuleFile(std::string_view path) { return path.ends_with(extension); }
    static bool comeAsFiles(); // not on a system that forbids loading code: there, all are linked in

    void trust(ByteView publicKey); // until then no module passes
    bool check(ByteView bytes) const;

    // Checks the bytes, loads exactly those and runs the entry that the path's file name stands for.
    // Throws `ModuleError`, before any of its code has run when the check fails.
    ModuleRoot load(std::string_view path, ByteView bytes, Scope scope = Scope::Local);

    // For tests and for systems that forbid loading code: `load` runs this entry and ignores the bytes.
    void linkIn(std::string_view name, ModuleEntry entry); // "GameShell", or its path
    bool isLinkedIn(std::string_view path) const;

private:
    Modules() = default;

    Bytes trustedKey;
    std::map<std::string, ModuleEntry> linkedIn;
};

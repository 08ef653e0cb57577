#include "engine/modules/Modules.h"

#include "engine/base/singleton.h"
#include "engine/files/Descriptor.h"
#include "engine/modules/signature.h"

#include <dlfcn.h>
#include <fcntl.h>
#include <filesystem>
#include <list>
#include <sys/mman.h>

namespace {

std::string nameOf(std::string_view path) {
    return std::filesystem::path(path).stem();
}

// The bytes as a sealed file in memory, which nobody can change between the check and the load. It stays open,
// since the system would take a later file of the same name for the module that it has loaded already.
std::string sealedFile(const std::string& name, ByteView bytes) {
    static auto& openFiles = forever(new std::list<Descriptor>);
    try {
        Descriptor& file = openFiles.emplace_back(memfd_create(name.c_str(), MFD_CLOEXEC | MFD_ALLOW_SEALING), name);
        file.write(bytes);
        if (fcntl(file.number(), F_ADD_SEALS, F_SEAL_WRITE | F_SEAL_GROW | F_SEAL_SHRINK | F_SEAL_SEAL) != 0)
            throw FileError("cannot seal " + name);
        return "/proc/self/fd/" + std::to_string(file.number());
    } catch (const FileError& error) {
        throw ModuleError(error.what());
    }
}

void* openLibrary(const std::string& name, const std::string& file, int flags) {
    void* library = dlopen(file.c_str(), RTLD_NOW | RTLD_NODELETE | flags);
    if (!library)
        throw ModuleError("cannot load " + name + ": " + dlerror());
    return library;
}

ModuleEntry loadEntry(const std::string& name, ByteView code, Modules::Scope scope) {
    const std::string file = sealedFile(name, code);
    void* entry = dlsym(openLibrary(name, file, RTLD_LOCAL), ("enter" + name).c_str());
    if (!entry)
        throw ModuleError("the module has no entry for " + name);
    // Only now, so that the symbols of a refused module cannot shadow those of the one that takes its place.
    if (scope == Modules::Scope::Global)
        openLibrary(name, file, RTLD_NOLOAD | RTLD_GLOBAL);
    return reinterpret_cast<ModuleEntry>(entry);
}

} // namespace

Modules& Modules::getInstance() {
    static auto& instance = forever(new Modules);
    return instance;
}

void Modules::trust(ByteView publicKey) {
    trustedKey.assign(publicKey.begin(), publicKey.end());
}

bool Modules::check(ByteView bytes) const {
    return signature::verify(bytes, trustedKey);
}

ModuleRoot Modules::load(std::string_view path, ByteView bytes, Scope scope) {
    const std::string name = nameOf(path);
    ModuleRoot root;
    if (const auto linked = linkedIn.find(name); linked != linkedIn.end())
        linked->second(root);
    else if (check(bytes))
        loadEntry(name, bytes.first(bytes.size() - signature::size), scope)(root);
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

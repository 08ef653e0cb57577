#include "engine/modules/foreignCode.h"

#include "engine/base/singleton.h"
#include "engine/files/Descriptor.h"
#include "engine/modules/signature.h"

#include <dlfcn.h>
#include <fcntl.h>
#include <list>
#include <sys/mman.h>

namespace {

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

} // namespace

const bool foreignCode::allowed = true;

bool foreignCode::isSigned(ByteView bytes, ByteView publicKey) {
    return signature::verify(bytes, publicKey);
}

ModuleEntry foreignCode::load(const std::string& name, ByteView signedBytes, Modules::Scope scope) {
    const std::string file = sealedFile(name, signedBytes.first(signedBytes.size() - signature::size));
    void* entry = dlsym(openLibrary(name, file, RTLD_LOCAL), ("enter" + name).c_str());
    if (!entry)
        throw ModuleError("the module has no entry for " + name);
    // Only now, so that the symbols of a refused module cannot shadow those of the one that takes its place.
    if (scope == Modules::Scope::Global)
        openLibrary(name, file, RTLD_NOLOAD | RTLD_GLOBAL);
    return reinterpret_cast<ModuleEntry>(entry);
}

#include "support/probe.h"

#include "engine/files/files.h"
#include "engine/modules/Modules.h"
#include "engine/modules/signature.h"

#include <filesystem>

Bytes signedProbe(const std::string& edition) {
    static const signature::KeyPair keys = signature::generateKeys();
    Modules::getInstance().trust(keys.publicKey);
    const auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path();
    return signature::sign(files::read(folder / ("lib" + edition + "Probe.so")), keys.privateKey);
}

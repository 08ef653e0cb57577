/*
 * Signs the module's bytes with a key pair that is made on the first call and kept, so both
 * editions carry the same trusted key.
 */
#include "support/probe.h"

#include "engine/files/files.h"
#include "engine/modules/Modules.h"
#include "engine/modules/signature.h"
#include "support/scratch.h"

#include <filesystem>

Bytes signedProbe(const std::string& edition) {
    static const signature::KeyPair keys = signature::generateKeys();
    Modules::getInstance().trust(keys.publicKey);
    const auto folder = buildFolder() / "bin";
    return signature::sign(files::read(folder / ("lib" + edition + "Probe.so")), keys.privateKey);
}

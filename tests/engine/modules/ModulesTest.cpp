/*
 * Loads a small signed probe library through Modules and checks which bytes are allowed to run.
 * The probe reports through environment variables and an exported symbol, so the tests can tell
 * from outside whether its code ran and which edition it was. Modules is a single shared instance,
 * so trusted keys and linked-in modules set by one test stay in it.
 */
#include "engine/modules/Modules.h"
#include "engine/modules/signature.h"
#include "support/probe.h"

#include <gtest/gtest.h>

#include <dlfcn.h>

namespace {

constexpr const char* path = "Assets/ModuleBin/Probe.so";

Modules& modules() {
    return Modules::getInstance();
}

TEST(Modules, AModuleWithOneByteChangedIsNeverRun) {
    const Bytes module = signedProbe();
    // The signature is the tail of the file, so this is both the length of the code and the offset
    // of the first signature byte.
    const std::size_t code = module.size() - signature::size;
    // Covers the first, middle and last byte of the code and both ends of the signature.
    for (const std::size_t place : {std::size_t{0}, code / 2, code - 1, code, module.size() - 1}) {
        Bytes changed = module;
        changed[place] ^= 1;
        EXPECT_THROW(modules().load(path, changed), ModuleError) << place;
    }
    EXPECT_THROW(modules().load(path, ByteView(module).first(code)), ModuleError) << "unsigned";
    EXPECT_THROW(modules().load(path, {}), ModuleError);
    // This signature is valid in itself, but made with a fresh key that was not trusted.
    const Bytes foreign = signature::sign(ByteView(module).first(code), signature::generateKeys().privateKey);
    EXPECT_THROW(modules().load(path, foreign), ModuleError);
    // A refusal after loading would be too late, as a library's initialisers run while it is
    // opened.
    EXPECT_STREQ(getenv("PROBE_LOADED"), nullptr);

    EXPECT_TRUE(modules().load(path, module));
    EXPECT_STREQ(getenv("PROBE_LOADED"), "yes");

    modules().trust({});
    EXPECT_FALSE(modules().check(module));
}

// Both editions use one path. The system loader can hand back a library that is already open under
// a known path, in which case the second load would run the first edition again.
TEST(Modules, ASuccessorRunsItsOwnCode) {
    modules().load(path, signedProbe("first"));
    EXPECT_STREQ(getenv("PROBE_ENTERED"), "first");
    modules().load(path, signedProbe("second"));
    EXPECT_STREQ(getenv("PROBE_ENTERED"), "second");
}

TEST(Modules, OnlyAnAcceptedGlobalModuleLendsItsSymbols) {
    modules().load(path, signedProbe());
    EXPECT_THROW(modules().load("Assets/Other.so", signedProbe(), Modules::Scope::Global), ModuleError);
    // Has to be asked before the accepted global load, after which the symbol can be found.
    EXPECT_FALSE(dlsym(RTLD_DEFAULT, "probeEdition"));
    modules().load(path, signedProbe(), Modules::Scope::Global);
    EXPECT_TRUE(dlsym(RTLD_DEFAULT, "probeEdition"));
}

TEST(Modules, SignedBytesThatAreNoCodeFailCleanly) {
    const signature::KeyPair keys = signature::generateKeys();
    modules().trust(keys.publicKey);
    // Plain text with a good signature passes the check, so the error has to come from the loading
    // itself.
    const Bytes module = signature::sign(asBytes("built for another loader"), keys.privateKey);
    EXPECT_TRUE(modules().check(module));
    EXPECT_THROW(modules().load(path, module), ModuleError);
}

TEST(Modules, ALinkedInModuleRunsInPlaceOfTheBytes) {
    modules().linkIn("Probe", [](ModuleRoot& root) { root = make<EventDispatcher>(); });
    EXPECT_TRUE(modules().load(path, signedProbe()));
    EXPECT_STREQ(getenv("PROBE_LOADED"), nullptr);
}

} // namespace

#include "release.h"

#include "Output.h"
#include "archive.h"
#include "sources.h"

#include "boot/loader/GameLoader.h"
#include "boot/loader/versionFiles.h"
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "engine/files/files.h"
#include "engine/loop/Clock.h"
#include "engine/modules/Modules.h"
#include "engine/modules/signature.h"

#include <zlib.h>

#include <filesystem>

namespace {

constexpr const char* modulePaths[] = {"Assets/ModuleBin/UpdateLoading.so", "Assets/GameShell.so",
                                       "Assets/ModuleBin/MainViewShell.so"};

FileSet gather(const ReleaseSources& sources) {
    FileSet gathered;
    for (const std::string& name : filesBelow(sources.pack))
        if (!name.starts_with('.'))
            gathered[name] = files::read(sources.pack + '/' + name);
    const Bytes privateKey = files::read(sources.keyFile);
    for (const std::filesystem::path path : modulePaths)
        gathered[path.string()] =
            signature::sign(files::read((sources.modules / path.filename()).string()), privateKey);
    return gathered;
}

Bytes versionDictionary(const FileSet& contents) {
    VersionMgr::Dictionary versions;
    for (const auto& [name, bytes] : contents)
        versions.emplace(name, std::to_string(crc32_z(0, bytes.data(), bytes.size())));
    return versionFiles::encodeDictionary(versions);
}

// Seconds since 2020, so that a later build is the higher one even when it comes from a fresh build folder.
Bytes newVersionNumber() {
    constexpr Seconds year2020 = 1'577'836'800;
    return versionFiles::encodeNumber(static_cast<std::uint32_t>(SystemClock().wallTime() / 1000 - year2020));
}

void addVersionFiles(FileSet& contents, const std::string& earlierStore) {
    const Bytes dictionary = versionDictionary(contents);
    const auto earlierNumber = files::tryRead(earlierStore + ConfigManager::MAX_VER_FILE_NAME);
    const bool unchanged = earlierNumber && files::tryRead(earlierStore + ConfigManager::VER_FILE_NAME) == dictionary;
    contents[ConfigManager::MAX_VER_FILE_NAME] = unchanged ? *earlierNumber : newVersionNumber();
    contents[ConfigManager::VER_FILE_NAME] = dictionary;
}

void writeAll(const FileSet& contents, const std::string& folder) {
    Output output(folder);
    for (const auto& [name, bytes] : contents)
        output.write(name, bytes);
    output.finish();
}

// The update screen looks for its successor in the channel's folder. The modules built here are the desktop's.
FileSet withSelfUpdate(FileSet contents) {
    ConfigManager::OSType = OS_WINDOWS;
    contents[ChannelFolders::toOSAssetsFilePath(GameLoader::UPDATE_FILE_NAME)] =
        contents.at(GameLoader::UPDATE_FILE_NAME);
    return contents;
}

// Modules stay out of the archive: unpacked, they would be run in place of those of a later installation.
Bytes firstRunArchive(FileSet contents) {
    std::erase_if(contents, [](const auto& file) { return Modules::isModuleFile(file.first); });
    return zipArchive(contents);
}

} // namespace

void packRelease(const ReleaseSources& sources, const std::string& folder) {
    FileSet contents = gather(sources);
    // Only the installation has the services' addresses, since a copy in storage would win over it.
    auto configuration = contents.extract(ConfigManager::CONFIG_FILE_PATH);
    addVersionFiles(contents, folder + "/store/");
    writeAll(withSelfUpdate(contents), folder + "/store");

    Bytes archive = firstRunArchive(contents);
    contents["Assets.zip"] = std::move(archive);
    contents.insert(std::move(configuration));
    writeAll(contents, folder + "/client");
}

void writePublicKey(const std::string& keyFile, const std::string& sourceFile) {
    if (!files::exists(keyFile))
        files::write(keyFile, signature::generateKeys().privateKey, files::Access::OwnerOnly);
    std::string source = "#include \"engine/base/Bytes.h\"\n\nconstexpr std::uint8_t key[] = {";
    for (const std::uint8_t byte : signature::publicKeyOf(files::read(keyFile)))
        source += std::to_string(byte) + ", ";
    files::write(sourceFile, asBytes(source + "};\nextern const ByteView moduleKey = key;\n"));
}

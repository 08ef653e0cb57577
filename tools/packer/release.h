// What is shipped: the pack with its signed code modules, the archive that a first start unpacks, and the version
// files. The same files make the installation and the resource store.
#pragma once

#include <string>

struct ReleaseSources {
    std::string pack, modules; // folders
    std::string keyFile;
};

// Fills client/ and store/ below the folder. The version number rises whenever a file has changed.
void packRelease(const ReleaseSources& sources, const std::string& folder);

// Writes the source file that defines the loader's `moduleKey`. Makes the private key when there is none.
void writePublicKey(const std::string& keyFile, const std::string& sourceFile);

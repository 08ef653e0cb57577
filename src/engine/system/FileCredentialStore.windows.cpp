/*
 * Leaves the encryption and its key to Windows. `set` seals a secret and writes the sealed bytes
 * to the entry's file; `get` reads and unseals them, and treats a refusal as an absent entry. Both
 * give the name as extra entropy, which must be the same for the entry to open.
 */
#include "engine/system/FileCredentialStore.h"

#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/http/url.h"

#include <stdexcept>
#include <windows.h>

#include <wincrypt.h>

namespace {

std::string entryFile(const std::string& name) {
    return Folders::getInstance().secrets + url::encode(name) + ".secret";
}

// Points at the bytes without copying them, so they must outlive the blob. The cast is for the
// struct, which has no const pointer; these blobs serve as input.
DATA_BLOB blobOf(ByteView bytes) {
    return {static_cast<DWORD>(bytes.size()), const_cast<BYTE*>(bytes.data())};
}

// For blobs that Windows has allocated, which the caller must free. They are wiped first, since
// one may hold an open secret.
Bytes takeBytes(const DATA_BLOB& blob) {
    Bytes bytes(blob.pbData, blob.pbData + blob.cbData);
    SecureZeroMemory(blob.pbData, blob.cbData);
    LocalFree(blob.pbData);
    return bytes;
}

} // namespace

// Windows seals each entry under a key of the user's. The name is mixed in, so that one entry's file cannot stand in
// for another's.
std::optional<std::string> FileCredentialStore::get(const std::string& name) {
    const std::optional<Bytes> entry = files::tryRead(entryFile(name));
    if (!entry)
        return std::nullopt;
    DATA_BLOB sealed = blobOf(*entry), entropy = blobOf(asBytes(name)), secret{};
    // Windows fails here rather than show the user a dialog.
    if (!CryptUnprotectData(&sealed, nullptr, &entropy, nullptr, nullptr, CRYPTPROTECT_UI_FORBIDDEN, &secret))
        return std::nullopt;
    // The temporary bytes last until the string has copied them.
    return std::string(asText(takeBytes(secret)));
}

void FileCredentialStore::set(const std::string& name, std::string_view secret) {
    DATA_BLOB open = blobOf(asBytes(secret)), entropy = blobOf(asBytes(name)), sealed{};
    if (!CryptProtectData(&open, nullptr, &entropy, nullptr, nullptr, CRYPTPROTECT_UI_FORBIDDEN, &sealed))
        throw std::runtime_error("Windows does not seal the credential");
    files::write(entryFile(name), takeBytes(sealed), files::Access::OwnerOnly);
}

void FileCredentialStore::remove(const std::string& name) {
    files::remove(entryFile(name));
}

/*
 * Seals secrets with OpenSSL, one file for each name, under a key in a file beside them. `set`
 * makes that key when there is none, whereas `get` finds nothing without it. Both start the cipher
 * with the entry's nonce and name, run the secret through it and handle the tag: writing takes it
 * out after the run, reading puts it in before. A cipher call that fails throws, but a tag that
 * does not match gives an absent entry.
 */
#include "engine/system/FileCredentialStore.h"

#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/http/url.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

namespace {

// An entry's file holds the nonce, the encrypted secret and the tag, in this order.
constexpr std::size_t keySize = 32, nonceSize = 12, tagSize = 16;

using Cipher = std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)>;

void requireDone(bool done) {
    if (!done)
        throw std::runtime_error("the credential store's cipher failed");
}

std::string keyFile() {
    return Folders::getInstance().secrets + "key";
}

std::string entryFile(const std::string& name) {
    return Folders::getInstance().secrets + url::encode(name) + ".secret";
}

Bytes randomBytes(std::size_t count) {
    Bytes bytes(count);
    requireDone(RAND_bytes(bytes.data(), static_cast<int>(count)) == 1);
    return bytes;
}

// A file of the wrong size counts as no key. `storedOrNewKey` then writes a new one, under which
// older entries do not open.
std::optional<Bytes> storedKey() {
    const std::optional<Bytes> key = files::tryRead(keyFile());
    return key && key->size() == keySize ? key : std::nullopt;
}

Bytes storedOrNewKey() {
    if (const std::optional<Bytes> key = storedKey())
        return *key;
    const Bytes key = randomBytes(keySize);
    files::write(keyFile(), key, files::Access::OwnerOnly);
    return key;
}

// The name is authenticated with the secret, so that one entry's file cannot stand in for another's.
Cipher startCipher(bool encrypts, ByteView key, ByteView nonce, const std::string& name) {
    // The key must have 32 bytes and the nonce 12, GCM's default length, as OpenSSL gets bare
    // pointers without sizes.
    Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int count = 0;
    requireDone(cipher &&
                EVP_CipherInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, key.data(), nonce.data(), encrypts));
    // Without an output the input is only authenticated, not encrypted. This has to come before
    // the secret.
    requireDone(EVP_CipherUpdate(cipher.get(), nullptr, &count, asBytes(name).data(), static_cast<int>(name.size())));
    return cipher;
}

// False when the tag does not match.
bool runCipher(const Cipher& cipher, ByteView input, std::uint8_t* output) {
    // GCM's output is as long as its input, so both may be the same memory. An empty secret skips
    // the update, and the final call still makes or checks the tag.
    int count = 0;
    if (!input.empty())
        requireDone(EVP_CipherUpdate(cipher.get(), output, &count, input.data(), static_cast<int>(input.size())));
    return EVP_CipherFinal_ex(cipher.get(), output + count, &count) == 1;
}

} // namespace

std::optional<std::string> FileCredentialStore::get(const std::string& name) {
    const std::optional<Bytes> key = storedKey();
    std::optional<Bytes> entry = files::tryRead(entryFile(name));
    // 28 bytes is the least: a nonce and a tag around an empty secret.
    if (!key || !entry || entry->size() < nonceSize + tagSize)
        return std::nullopt;

    const std::span sealed(*entry);
    const Cipher cipher = startCipher(false, *key, sealed.first(nonceSize), name);
    requireDone(EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, tagSize, sealed.last(tagSize).data()));
    const std::span secret = sealed.subspan(nonceSize, sealed.size() - nonceSize - tagSize);
    // Decrypts in place. The text is there before the tag is checked, so it must not be used when
    // this is false.
    if (!runCipher(cipher, secret, secret.data()))
        return std::nullopt;
    return std::string(asText(secret));
}

void FileCredentialStore::set(const std::string& name, std::string_view secret) {
    // New at every write, even for the same name: GCM must not use a nonce twice under one key.
    Bytes entry = randomBytes(nonceSize);
    const Cipher cipher = startCipher(true, storedOrNewKey(), entry, name);
    // A secret of 20 bytes makes an entry of 48. The cipher has its own copy of the nonce by now,
    // so the bytes may move.
    entry.resize(nonceSize + secret.size() + tagSize);
    requireDone(runCipher(cipher, asBytes(secret), entry.data() + nonceSize));
    // The tag exists only after the final call in `runCipher`.
    requireDone(
        EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_GET_TAG, tagSize, std::span(entry).last(tagSize).data()));
    files::write(entryFile(name), entry, files::Access::OwnerOnly);
}

void FileCredentialStore::remove(const std::string& name) {
    files::remove(entryFile(name));
}

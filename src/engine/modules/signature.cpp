/*
 * Makes and checks Ed25519 signatures through OpenSSL. `sign` puts the signature behind the
 * message and `verify` takes the same layout apart, so the two must change together. `Key` and
 * `Context` free their OpenSSL objects on each way out, also when something throws. A failure to
 * make a key or to sign throws, while `verify` answers false.
 */
#include "engine/modules/signature.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <stdexcept>

namespace signature {

namespace {

constexpr std::size_t keySize = 32;

using Key = std::unique_ptr<EVP_PKEY, void (*)(EVP_PKEY*)>;
using Context = std::unique_ptr<EVP_MD_CTX, void (*)(EVP_MD_CTX*)>;

Key openPrivateKey(ByteView bytes) {
    Key key(EVP_PKEY_new_raw_private_key(EVP_PKEY_ED25519, nullptr, bytes.data(), bytes.size()), EVP_PKEY_free);
    // OpenSSL gives null for a raw key of the wrong length, so this one test covers both callers.
    if (!key)
        throw std::invalid_argument("a private key has 32 bytes");
    return key;
}

} // namespace

KeyPair generateKeys() {
    Bytes privateKey(keySize);
    if (RAND_priv_bytes(privateKey.data(), keySize) != 1)
        throw std::runtime_error("no random bytes for a key");
    return {privateKey, publicKeyOf(privateKey)};
}

Bytes publicKeyOf(ByteView privateKey) {
    Bytes publicKey(keySize);
    std::size_t length = keySize;
    // The temporary key lives until the whole condition is evaluated, so the pointer from `get`
    // stays good during the call.
    if (EVP_PKEY_get_raw_public_key(openPrivateKey(privateKey).get(), publicKey.data(), &length) != 1)
        throw std::runtime_error("cannot derive the public key");
    return publicKey;
}

Bytes sign(ByteView bytes, ByteView privateKey) {
    const Key key = openPrivateKey(privateKey);
    const Context context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    Bytes signedBytes(bytes.begin(), bytes.end());
    signedBytes.resize(bytes.size() + size);
    std::size_t length = size;
    // Ed25519 does its own hashing, so no digest is named and the message goes in with a single
    // call. The signature is written into the room behind the message.
    if (!context || EVP_DigestSignInit(context.get(), nullptr, nullptr, nullptr, key.get()) != 1 ||
        EVP_DigestSign(context.get(), &signedBytes[bytes.size()], &length, signedBytes.data(), bytes.size()) != 1)
        throw std::runtime_error("cannot sign");
    return signedBytes;
}

bool verify(ByteView signedBytes, ByteView publicKey) {
    // Without the first test the subtraction below would wrap around for short input. An empty key
    // ends here too.
    if (signedBytes.size() < size || publicKey.size() != keySize)
        return false;
    const Key key(EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, publicKey.data(), keySize), EVP_PKEY_free);
    const Context context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    return key && context && EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
           EVP_DigestVerify(context.get(), signedBytes.last(size).data(), size, signedBytes.data(),
                            signedBytes.size() - size) == 1;
}

} // namespace signature

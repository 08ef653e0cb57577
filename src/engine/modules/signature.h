// The Ed25519 signature that ends every code module, over all the bytes before it.
// The packer signs; the client only ever has the public key.
#pragma once

#include "engine/base/Bytes.h"

namespace signature {

constexpr std::size_t size = 64;

// Each key is 32 raw bytes.
struct KeyPair {
    Bytes privateKey, publicKey;
};

KeyPair generateKeys();

// Both throw for a key of the wrong size.
Bytes publicKeyOf(ByteView privateKey);
Bytes sign(ByteView bytes, ByteView privateKey); // the bytes with their signature behind them

bool verify(ByteView signedBytes, ByteView publicKey);

} // namespace signature

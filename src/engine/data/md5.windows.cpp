/*
 * Hashes the text in one call of the Windows cryptography library and spells the 16 bytes in
 * hexadecimal, high half first.
 */
#include "engine/data/md5.h"

#include <stdexcept>
#include <windows.h>

#include <bcrypt.h>

std::string md5Hex(std::string_view text) {
    unsigned char digest[16];
    BCRYPT_ALG_HANDLE md5 = nullptr;
    const auto* bytes = reinterpret_cast<const unsigned char*>(text.data());
    const bool done = BCryptOpenAlgorithmProvider(&md5, BCRYPT_MD5_ALGORITHM, nullptr, 0) == 0 &&
                      BCryptHash(md5, nullptr, 0, const_cast<unsigned char*>(bytes), static_cast<ULONG>(text.size()),
                                 digest, sizeof digest) == 0;
    // Closed before the throw below, since nothing else would release it. The handle is still null
    // when opening failed.
    if (md5)
        BCryptCloseAlgorithmProvider(md5, 0);
    if (!done)
        throw std::runtime_error("this system offers no MD5");
    constexpr std::string_view digits = "0123456789abcdef";
    std::string hex;
    for (const unsigned char byte : digest)
        hex += {digits[byte >> 4], digits[byte & 15]};
    return hex;
}

/*
 * Hashes the text in one call of OpenSSL and spells the 16 bytes in hexadecimal, high half first:
 * 0x0A gives 0a.
 */
#include "engine/data/md5.h"

#include <openssl/evp.h>

#include <stdexcept>

std::string md5Hex(std::string_view text) {
    unsigned char digest[16];
    if (!EVP_Digest(text.data(), text.size(), digest, nullptr, EVP_md5(), nullptr))
        throw std::runtime_error("this system offers no MD5");
    constexpr std::string_view digits = "0123456789abcdef";
    std::string hex;
    for (const unsigned char byte : digest)
        hex += {digits[byte >> 4], digits[byte & 15]};
    return hex;
}

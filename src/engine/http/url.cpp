/*
 * Encodes texts byte by byte and recognises addresses by their scheme. The encoders share one loop
 * and differ only in the test for the bytes that stay. Nothing is decoded or checked beyond that.
 */
#include "engine/http/url.h"

#include <algorithm>
#include <cctype>

namespace url {

namespace {

std::string encodeAllBut(std::string_view text, bool (*stays)(unsigned char)) {
    constexpr std::string_view digits = "0123456789ABCDEF";
    std::string encoded;
    for (const unsigned char byte : text) {
        if (stays(byte))
            encoded += static_cast<char>(byte);
        else
            encoded += {'%', digits[byte >> 4], digits[byte & 15]};
    }
    return encoded;
}

bool isPrintable(unsigned char byte) {
    // Holds for 33 to 126. The percent sign is among them, so `printable` leaves an address alone
    // that is already encoded.
    return byte > ' ' && byte <= '~';
}

bool isUnreserved(unsigned char byte) {
    // The first test keeps bytes above 126 out, which `isalnum` may take for letters in some
    // locales.
    return isPrintable(byte) && (std::isalnum(byte) || byte == '-' || byte == '.' || byte == '_' || byte == '~');
}

bool isHarmlessInAValue(unsigned char byte) {
    return isPrintable(byte) &&
           std::string_view("%&#+\"<>[\\]^`{|}").find(static_cast<char>(byte)) == std::string_view::npos;
}

bool hasSchemeAmong(std::initializer_list<std::string_view> schemes, std::string_view address) {
    const std::string_view given = address.substr(0, std::min(address.find("://"), address.size()));
    const auto isGiven = [given](std::string_view scheme) {
        // Only the given letters are lowered, so the schemes in the lists have to be in lower
        // case.
        return std::ranges::equal(given, scheme,
                                  [](unsigned char letter, char wanted) { return std::tolower(letter) == wanted; });
    };
    return given.size() < address.size() && std::ranges::any_of(schemes, isGiven);
}

} // namespace

bool isWebAddress(std::string_view text) {
    return hasSchemeAmong({"http", "https"}, text);
}

// Each is named, since a system may have schemes whose program runs what an address says.
bool isStoreAddress(std::string_view text) {
    return hasSchemeAmong(
        {"market", "appmarket", "itms", "itms-apps", "itms-appss", "itms-services", "ms-windows-store"}, text);
}

std::string encode(std::string_view text) {
    return encodeAllBut(text, isUnreserved);
}

std::string encodeSparingly(std::string_view text) {
    return encodeAllBut(text, isHarmlessInAValue);
}

std::string query(std::initializer_list<std::pair<std::string_view, std::string_view>> fields) {
    std::string text;
    for (const auto& [name, value] : fields)
        text += (text.empty() ? "" : "&") + encode(name) + "=" + encode(value);
    return text;
}

std::string printable(std::string_view address) {
    return encodeAllBut(address, isPrintable);
}

} // namespace url

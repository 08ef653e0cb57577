/*
 * Converts texts with iconv, piece by piece through a small buffer on the stack. Decoding and
 * encoding share one function and differ in its direction.
 */
#include "engine/data/charset.h"

#include <cerrno>
#include <iconv.h>
#include <stdexcept>

namespace charset {

namespace {

std::string convert(std::string input, const std::string& from, const std::string& to) {
    if (from == to)
        return input;
    const iconv_t converter = iconv_open(to.c_str(), from.c_str());
    if (converter == iconv_t(-1))
        throw std::runtime_error("no conversion from " + from + " to " + to);
    const std::unique_ptr<void, int (*)(iconv_t)> closing(converter, iconv_close);

    std::string output;
    char* unread = input.data();
    for (std::size_t left = input.size(); left > 0;) {
        char piece[1024];
        char* end = piece;
        std::size_t room = sizeof piece;
        // A full piece is no failure: iconv has moved the input on, and the next round continues
        // there. 3000 ASCII letters take six rounds to UTF-16LE, 512 letters in a full one. A
        // character cut off at the end does throw.
        if (iconv(converter, &unread, &left, &end, &room) == std::size_t(-1) && errno != E2BIG)
            throw std::runtime_error("the text cannot be converted from " + from + " to " + to);
        output.append(piece, end);
    }
    return output;
}

} // namespace

std::string decode(ByteView bytes, const std::string& name) {
    constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
    std::string text = convert(std::string(asText(bytes)), name, "UTF-8");
    // The mark is looked for after the conversion, so one test serves other sets too: FF FE in
    // UTF-16LE has become EF BB BF by now.
    return text.starts_with(byteOrderMark) ? text.substr(byteOrderMark.size()) : text;
}

Bytes encode(std::string_view text, const std::string& name) {
    const std::string encoded = convert(std::string(text), "UTF-8", name);
    return {encoded.begin(), encoded.end()};
}

} // namespace charset

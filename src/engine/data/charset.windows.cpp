/*
 * Converts texts with the code page functions of Windows, by way of UTF-16: decoding widens the
 * bytes and narrows them to UTF-8, encoding goes the other way. UTF-16LE has no code page here;
 * its bytes are the wide characters themselves and are copied. Unknown names and characters that
 * do not fit end in an exception.
 */
#include "engine/data/charset.h"

#include <stdexcept>
#include <windows.h>

namespace charset {

namespace {

constexpr std::string_view utf16 = "UTF-16LE";

constexpr struct {
    std::string_view name;
    unsigned page;
} codePages[] = {{"UTF-8", CP_UTF8}, {"GBK", 936}, {"BIG5", 950}, {"SHIFT_JIS", 932}, {"ISO-8859-1", 28591}};

// Names must match exactly: gbk in small letters throws.
unsigned codePageOf(const std::string& name) {
    for (const auto& known : codePages)
        if (known.name == name)
            return known.page;
    throw std::runtime_error("no conversion for " + name);
}

[[noreturn]] void fail(const std::string& name) {
    throw std::runtime_error("the text cannot be converted from or to " + name);
}

std::wstring toWide(std::string_view text, const std::string& name) {
    const unsigned page = codePageOf(name);
    const int size = static_cast<int>(text.size());
    std::wstring wide(MultiByteToWideChar(page, MB_ERR_INVALID_CHARS, text.data(), size, nullptr, 0), L'\0');
    // The first call only measures. It gives 0 for a failure and for an empty text alike, so the
    // length of the input decides.
    if (wide.empty() && size > 0)
        fail(name);
    MultiByteToWideChar(page, MB_ERR_INVALID_CHARS, text.data(), size, wide.data(), static_cast<int>(wide.size()));
    return wide;
}

std::string fromWide(std::wstring_view wide, const std::string& name) {
    const unsigned page = codePageOf(name);
    // Without its flag a code page may put a similar letter for one it lacks. With it the default
    // character is put instead, which sets replaced. For UTF-8 that pointer must be null, or the
    // call fails.
    const DWORD flags = page == CP_UTF8 ? WC_ERR_INVALID_CHARS : WC_NO_BEST_FIT_CHARS;
    BOOL replaced = FALSE, *noted = page == CP_UTF8 ? nullptr : &replaced; // UTF-8 holds everything
    const int size = static_cast<int>(wide.size());
    std::string text(WideCharToMultiByte(page, flags, wide.data(), size, nullptr, 0, nullptr, noted), '\0');
    if ((text.empty() && size > 0) || replaced)
        fail(name);
    WideCharToMultiByte(page, flags, wide.data(), size, text.data(), static_cast<int>(text.size()), nullptr, nullptr);
    return text;
}

} // namespace

std::string decode(ByteView bytes, const std::string& name) {
    constexpr std::wstring_view byteOrderMark = L"\xFEFF";
    std::wstring wide;
    if (name != utf16)
        wide = toWide(asText(bytes), name);
    else if (bytes.size() % 2 == 0)
        wide.assign(reinterpret_cast<const wchar_t*>(bytes.data()), bytes.size() / 2);
    else
        fail(name);
    // Copied UTF-16LE has not been checked so far; a lone surrogate in it fails here.
    return fromWide(wide.starts_with(byteOrderMark) ? wide.substr(1) : wide, "UTF-8");
}

Bytes encode(std::string_view text, const std::string& name) {
    const std::wstring wide = toWide(text, "UTF-8");
    if (name == utf16)
        return {reinterpret_cast<const std::uint8_t*>(wide.data()),
                reinterpret_cast<const std::uint8_t*>(wide.data() + wide.size())};
    const std::string encoded = fromWide(wide, name);
    return {encoded.begin(), encoded.end()};
}

} // namespace charset

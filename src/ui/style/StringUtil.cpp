/*
 * Splits text and reads rectangles from it, shortens amounts of money, raises a first letter and
 * checks the form of an e-mail address. The rectangle reader builds on split, and the e-mail check
 * runs isJoinedWords over both sides of the "@". The unit words for money come from
 * LanguageConfig, and the capital letter follows the device's locale.
 */
#include "ui/style/StringUtil.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "engine/text/ascii.h"
#include "engine/text/utf.h"

#include <locale>

namespace {

using ascii::isLetterOrDigit;

bool isWordCharacter(char c) {
    return isLetterOrDigit(c) || c == '_';
}

// One or more words, joined by single dots or hyphens.
bool isJoinedWords(std::string_view text, bool (*inWord)(char)) {
    bool afterWord = false;
    for (const char c : text) {
        // A joint is allowed only straight after a word character: "a.b" passes, while ".a" and
        // "a..b" fail here.
        if (!inWord(c) && !(afterWord && (c == '.' || c == '-')))
            return false;
        afterWord = inWord(c);
    }
    // False for an empty text and for one that ends in a joint, such as "a.".
    return afterWord;
}

std::locale deviceLocale() {
    try {
        return std::locale("");
    } catch (const std::runtime_error&) { // the device names one that is not installed
        return std::locale::classic();
    }
}

} // namespace

std::vector<std::string_view> StringUtil::split(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> pieces;
    // An empty separator would be found at position 0 without end, so it is ruled out first and
    // the text comes back as one piece. Empty pieces are kept: "a,,b" gives "a", "" and "b".
    for (std::size_t end; !separator.empty() && (end = text.find(separator)) != text.npos;) {
        pieces.push_back(text.substr(0, end));
        text.remove_prefix(end + separator.size());
    }
    pieces.push_back(text);
    return pieces;
}

Rect StringUtil::parseFormatString(std::string_view text, std::string_view separator) {
    const std::vector<std::string_view> pieces = split(text, separator);
    // A separator at the end adds an empty piece, so "1,2,3,4," has five and gives the empty
    // rectangle.
    if (pieces.size() != 4)
        return {};
    const auto whole = [&](int index) -> double { return toInt32(parseNumber(pieces[index])); };
    return {whole(0), whole(1), whole(2), whole(3)};
}

std::string StringUtil::formatMoney(int amount) {
    // The larger unit has to come first, since the first one that fits is used. The division drops
    // the remainder: 19,999 becomes 1 with word 1172, and 9,999 stays in digits.
    constexpr struct { int size, word; } units[] = {{100'000'000, 1171}, {10'000, 1172}};
    for (const auto& unit : units)
        if (amount >= unit.size)
            return std::to_string(amount / unit.size) + LanguageConfig::Get(unit.word);
    return std::to_string(amount);
}

std::string StringUtil::firstUpCase(std::string_view text) {
    if (text.empty())
        return {};
    std::size_t rest = 0;
    const char32_t first = utf::next(text, rest);
    // A first character of more than one unit goes back unchanged with its text. Only a single
    // unit reaches the cast to wchar_t below.
    if (utf::unitsOf(first) > 1)
        return std::string(text);
    const auto upper = static_cast<char32_t>(std::toupper(static_cast<wchar_t>(first), deviceLocale()));
    return utf::encode({&upper, 1}).append(text.substr(rest));
}

bool StringUtil::isEmail(std::string_view text) {
    const std::size_t at = text.find('@');
    if (at == text.npos)
        return false;
    const std::string_view domain = text.substr(at + 1);
    // The last joint of the domain must be a dot: "my-host.com" passes, while "mail.my-host" and a
    // domain without a joint fail. A second "@" falls into the domain, where isJoinedWords refuses
    // it.
    const std::size_t lastJoint = domain.find_last_of(".-");
    return isJoinedWords(text.substr(0, at), isWordCharacter) && isJoinedWords(domain, isLetterOrDigit) &&
           lastJoint != domain.npos && domain[lastJoint] == '.';
}

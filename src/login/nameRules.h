// What becomes of the text in the name field.
// Plain functions; whether a name is allowed is for the server to say.
#pragma once

#include <string>

namespace nameRules {

constexpr std::size_t mostTyped = 7;

std::string nickname(std::string typed); // without blanks, tabs, line ends and form feeds

// Some keyboards hand in the whole text again with a new letter: "abc" becomes "abcabcd", which means "abcd".
std::string withoutEcho(std::string_view before, std::string_view now);

} // namespace nameRules

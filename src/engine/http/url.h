// Telling web addresses from paths, and putting texts into them.
// Plain functions over UTF-8.
#pragma once

#include <initializer_list>
#include <string>
#include <utility>

namespace url {

bool isWebAddress(std::string_view text);   // begins with http:// or https://, in either case
bool isStoreAddress(std::string_view text); // likewise with the scheme of an app store

// For one name or value: all but letters, digits and -._~ becomes %XX.
std::string encode(std::string_view text);

// For a value that is to stay as it is wherever it can: only %, &, #, + and what no address may hold become %XX.
std::string encodeSparingly(std::string_view text);

// "a=1&b=x%20y", in the order given.
std::string query(std::initializer_list<std::pair<std::string_view, std::string_view>> fields);

// A whole address with only its blanks, control characters and non-ASCII bytes encoded.
std::string printable(std::string_view address);

} // namespace url

/*
 * Tidies typed names by dropping blanks and a keyboard's repetition of the earlier text.
 */
#include "login/nameRules.h"

#include "engine/text/utf.h"

std::string nameRules::nickname(std::string typed) {
    std::erase_if(typed, [](char c) { return std::string_view(" \t\n\r\f").find(c) != std::string_view::npos; });
    return typed;
}

std::string nameRules::withoutEcho(std::string_view before, std::string_view now) {
    const std::string_view added = utf::after(now, utf::length(before));
    // For "abc" and then "abcabcd", `added` is "abcd" and holds "abc", so it replaces the whole.
    // The minimum of two lets a doubled letter stand: "a" and then "aa" stays "aa".
    const bool echoes = utf::length(added) >= 2 && added.find(before) != added.npos;
    return std::string(echoes ? added : now);
}

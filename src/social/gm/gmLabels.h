// What a GM button does follows from its label: a prefix of two characters, a sign, and a number or a word.
// Plain functions. The prefixes and words are language texts, so the table decides what the panel offers.
#pragma once

#include <optional>
#include <string_view>

struct Cheat {
    int type = 0;
    int value = 0;

    bool operator==(const Cheat&) const = default;
};

namespace gmLabels {

std::optional<Cheat> cheatOf(std::string_view label);
std::optional<std::string_view> checkedWord(std::string_view label); // of a label that asks for a check
bool opensWelfare(std::string_view label);

} // namespace gmLabels

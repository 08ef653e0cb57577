// The texts that the player reads, by number. The table is read at the first request and kept for the run;
// a request fails while it cannot be read.
#pragma once

#include "engine/base/numbers.h"

#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

class LanguageConfig {
public:
    static const std::string& Get(int id); // one space for a number that the table lacks

    // Fills "{0}", "{1}" and so on, wherever they stand, with texts or numbers. A value may hold later places.
    template <class... Values>
    static std::string substitute(int id, const Values&... values) {
        return substitute(id, std::vector<std::string>{argument(values)...});
    }
    static std::string substitute(int id, const std::vector<std::string>& values);

    // A text that stands in the code, in the pack's own words if it has some. What fills its places stays as it is:
    // it may be a player's name.
    template <class... Values>
    static std::string phrase(std::string_view text, const Values&... values) {
        return fill(wordingOf(text), {argument(values)...});
    }

    // A text cut at its places: words, and the number of the value behind them.
    struct Part {
        std::string words;
        std::optional<std::size_t> value;
    };
    static std::vector<Part> partsOf(const std::string& text, std::size_t values);

    // Reads the table now, the updated copy unless that is damaged, else the installed one.
    // Texts handed out earlier stay valid.
    static void Init();

private:
    static std::string wordingOf(std::string_view text);
    static std::string fill(const std::string& text, const std::vector<std::string>& values);

    template <class T>
    static std::string argument(const T& value) {
        if constexpr (std::is_convertible_v<const T&, double>)
            return numberText(static_cast<double>(value));
        else
            return std::string(value);
    }
};

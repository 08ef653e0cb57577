/*
 * Fills the "${...}" places of a text from left to right. A parameter's name gives its text;
 * anything else is worked out by a small recursive parser, in which sums are made of products and
 * products of factors. A malformed sum travels up as not-a-number until fill throws, while an
 * unknown name throws at once.
 */
#include "Parameters.h"

#include "engine/base/numbers.h"

#include <cctype>
#include <cmath>
#include <stdexcept>

namespace {

class Calculation {
public:
    Calculation(std::string_view text, const Parameters& parameters) : rest(text), parameters(parameters) {}

    // Not-a-number for a text that is no sum.
    double result() {
        const double value = sum();
        // Text left over means that the parse stopped early: "2 3" yields 2 with "3" remaining, so
        // it is no sum.
        return rest.empty() ? value : NAN;
    }

private:
    double sum() {
        // Taking terms in a loop groups them from the left: 7-2-1 is 5-1, not 7-1.
        for (double value = product();;) {
            if (take('+'))
                value += product();
            else if (take('-'))
                value -= product();
            else
                return value;
        }
    }

    double product() {
        for (double value = factor();;) {
            if (take('*'))
                value *= factor();
            else if (take('/'))
                value /= factor();
            else
                return value;
        }
    }

    double factor() {
        if (take('-'))
            return -factor();
        if (take('(')) {
            const double value = sum();
            return take(')') ? value : NAN;
        }
        // The calls of take above have already skipped the spaces, so an empty word means that a
        // sign or the end stands where a value should.
        const std::string_view word = rest.substr(0, rest.find_first_of(" +-*/()"));
        rest.remove_prefix(word.size());
        if (word.empty())
            return NAN;
        return parseNumber(std::isdigit(static_cast<unsigned char>(word[0])) ? word : parameters.get(word));
    }

    bool take(char sign) {
        while (rest.starts_with(' '))
            rest.remove_prefix(1);
        const bool there = rest.starts_with(sign);
        rest.remove_prefix(there);
        return there;
    }

    std::string_view rest;
    const Parameters& parameters;
};

} // namespace

const std::string& Parameters::get(std::string_view name) const {
    const auto found = values.find(name);
    if (found == values.end())
        throw std::runtime_error("no parameter is called \"" + std::string(name) + '"');
    return found->second;
}

std::string Parameters::fill(std::string_view text) const {
    const auto open = text.find("${");
    if (open == text.npos)
        return std::string(text);
    const auto close = text.find('}', open);
    if (close == text.npos)
        throw std::runtime_error("the brace in \"" + std::string(text) + "\" is never closed");

    const std::string before(text.substr(0, open));
    const std::string_view inside = text.substr(open + 2, close - open - 2);
    // Looked up whole before any calculation, so text that is no number can be put in too. Only
    // what follows the brace is filled again; a "${" inside a parameter's text stays as it is.
    if (values.contains(inside))
        return before + get(inside) + fill(text.substr(close + 1));
    const double result = Calculation(inside, *this).result();
    // Also catches a division by zero, which gives infinity or not-a-number.
    if (!std::isfinite(result))
        throw std::runtime_error('"' + std::string(inside) + "\" gives no number");
    return before + numberText(result) + fill(text.substr(close + 1));
}

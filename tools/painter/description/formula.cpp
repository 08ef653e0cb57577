#include "description/formula.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <numbers>
#include <stdexcept>

namespace {

constexpr double radiansPerDegree = std::numbers::pi / 180;

// The same number from 0 to 1 for the same seed, on every machine.
double scatter(double seed) {
    auto bits = static_cast<std::uint32_t>(std::llround(seed * 1000)) + 0x9E3779B9u;
    bits = (bits ^ bits >> 16) * 0x85EBCA6Bu;
    bits = (bits ^ bits >> 13) * 0xC2B2AE35u;
    return (bits ^ bits >> 16) / 4294967296.0;
}

class Reader {
public:
    Reader(const std::string& formula, const Variables& variables)
        : formula(formula), rest(formula), variables(variables) {}

    double whole() {
        const double value = comparison();
        if (next() != 0 || !std::isfinite(value))
            fail("can't be worked out");
        return value;
    }

private:
    double comparison() {
        const double left = sum();
        if (take('>'))
            return take('=') ? left >= sum() : left > sum();
        return take('=') ? left == sum() : left;
    }

    double sum() {
        double value = product();
        while (next() == '+' || next() == '-')
            value += product();
        return value;
    }

    double product() {
        for (double value = factor();;) {
            if (take('*') || std::isalpha(next()))
                value *= factor();
            else if (take('/'))
                value /= factor();
            else if (take('%'))
                value = std::fmod(value, factor());
            else
                return value;
        }
    }

    double factor() {
        if (take('-'))
            return -factor();
        if (take('+'))
            return factor();
        const double base = term();
        return take('^') ? std::pow(base, factor()) : base;
    }

    double term() {
        if (take('('))
            return closed(comparison());
        if (std::isalpha(next()))
            return named();
        double value = 0;
        const auto [end, error] = std::from_chars(rest.begin(), rest.end(), value);
        if (error != std::errc{})
            fail("lacks a number");
        rest = {end, rest.end()};
        return value;
    }

    double named() {
        std::string name;
        for (; !rest.empty() && std::isalnum(static_cast<unsigned char>(rest.front())); rest.remove_prefix(1))
            name += rest.front();
        if (take('('))
            return closed(call(name));
        const auto value = variables ? variables(name) : std::nullopt;
        if (!value)
            fail("uses the unknown name " + name);
        return *value;
    }

    double call(const std::string& function) {
        const double argument = comparison();
        if (function == "min" && take(','))
            return std::min(argument, comparison());
        if (function == "max" && take(','))
            return std::max(argument, comparison());
        if (function == "sin")
            return std::sin(argument * radiansPerDegree);
        if (function == "cos")
            return std::cos(argument * radiansPerDegree);
        if (function == "abs")
            return std::abs(argument);
        if (function == "floor")
            return std::floor(argument);
        if (function == "random")
            return scatter(argument);
        fail("uses the unknown function " + function);
    }

    double closed(double value) {
        if (!take(')'))
            fail("lacks a closing bracket");
        return value;
    }

    unsigned char next() {
        while (rest.starts_with(' '))
            rest.remove_prefix(1);
        return rest.empty() ? 0 : rest.front();
    }

    bool take(char wanted) {
        const bool found = next() == wanted;
        rest.remove_prefix(found ? 1 : 0);
        return found;
    }

    [[noreturn]] void fail(const std::string& fault) const { throw std::runtime_error('"' + formula + "\" " + fault); }

    const std::string& formula;
    std::string_view rest;
    const Variables& variables;
};

} // namespace

double evaluate(const std::string& formula, const Variables& variables) {
    return Reader(formula, variables).whole();
}

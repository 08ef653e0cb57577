// Arithmetic in attributes: numbers, names, + - * / % ^, comparisons, brackets and a few functions.
// "0.5w" is short for "0.5*w". A text that is no formula throws.
#pragma once

#include <functional>
#include <optional>
#include <string>

using Variables = std::function<std::optional<double>(const std::string& name)>;

double evaluate(const std::string& formula, const Variables& variables = {});
